/*
 * Lists the periods in a bottom sheet and marks the current one. Both its visibility and the
 * choice belong to the parent, and a press on a row only reports the option. Rows follow the order
 * of HISTORY_PERIODS, and a period added there also needs a text under loads.period.options.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Check, colors, layout, spacing, Touchable } from '@/kit';
import { HISTORY_PERIODS, type HistoryPeriod } from './periods';

type PeriodSheetProps = {
  visible: boolean;
  period: HistoryPeriod;
  /**
   * Doesn't close the sheet; the parent has to set visible to false. Also called when the current
   * period is pressed again.
   */
  onChoose: (period: HistoryPeriod) => void;
  onClose: () => void;
};

export function PeriodSheet({ visible, period, onChoose, onClose }: PeriodSheetProps) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')} testID="period-sheet">
      <AppText variant="h2" role="heading" style={styles.title}>
        {t('loads.period.settings')}
      </AppText>
      {HISTORY_PERIODS.map((option) => {
        // Besides aria-checked, it sets the text style, the color and the check mark, so the
        // choice doesn't rest on color alone.
        const isChosen = option === period;
        return (
          <Touchable
            key={option}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(option)}
            testID={`period-${option}`}
            style={styles.row}
          >
            <AppText
              variant={isChosen ? 'cardTitle' : 'body'}
              color={isChosen ? colors.accentPurple : undefined}
              style={layout.fill}
            >
              {t(`loads.period.options.${option}`)}
            </AppText>
            {isChosen ? <Check size={18} color={colors.accentPurple} strokeWidth={2.5} /> : null}
          </Touchable>
        );
      })}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.sm },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
