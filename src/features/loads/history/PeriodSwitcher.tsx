/*
 * Names the shown period between two arrows and opens the sheet to choose another. The period and
 * the offset belong to the parent and change through the callbacks; only whether the sheet is open
 * is kept here. The arrows exist for weeks alone, and the one to the right is disabled from offset
 * 0 on, which keeps the weeks from running into the future.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronLeft, ChevronRight, colors, IconButton, SlidersHorizontal, spacing } from '@/kit';
import { PeriodSheet } from './PeriodSheet';
import { type HistoryPeriod, isSteppable } from './periods';

type PeriodSwitcherProps = {
  period: HistoryPeriod;
  onChangePeriod: (period: HistoryPeriod) => void;
  /** Weeks from the current one: 0 or less. */
  weekOffset: number;
  /**
   * Gets the new offset, not the step: from 0 the left arrow reports -1.
   */
  onChangeWeekOffset: (offset: number) => void;
  /** The period in words. */
  label: string;
  /** Dark on a dark card. */
  tone?: 'light' | 'dark';
};

/** What the history shows, and the ways to something else. */
export function PeriodSwitcher({
  period,
  onChangePeriod,
  weekOffset,
  onChangeWeekOffset,
  label,
  tone = 'light',
}: PeriodSwitcherProps) {
  const { t } = useTexts();
  const color = tone === 'dark' ? colors.onDark : colors.ink;
  const [isChoosing, setIsChoosing] = useState(false);
  // Without the arrows the label, which fills the free space, grows into their place.
  const canStep = isSteppable(period);
  // Choosing weeks leads back to the current one, even if weeks were already shown. Other periods
  // leave the offset alone: from week -1, 'year' keeps -1, and 'week' chosen after that starts at
  // 0 again. The parent gets both changes within one press.
  const choose = (chosen: HistoryPeriod) => {
    setIsChoosing(false);
    if (isSteppable(chosen)) onChangeWeekOffset(0);
    onChangePeriod(chosen);
  };
  return (
    <View style={styles.bar}>
      {canStep ? (
        <IconButton
          icon={ChevronLeft}
          label={t('loads.week.previous')}
          color={color}
          onPress={() => onChangeWeekOffset(weekOffset - 1)}
          testID="week-previous"
        />
      ) : null}
      <AppText
        variant="label"
        color={color}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.label}
        testID="period-label"
      >
        {label}
      </AppText>
      {canStep ? (
        <IconButton
          icon={ChevronRight}
          label={t('loads.week.next')}
          color={color}
          onPress={() => onChangeWeekOffset(weekOffset + 1)}
          disabled={weekOffset >= 0}
          testID="week-next"
        />
      ) : null}
      <IconButton
        icon={SlidersHorizontal}
        label={t('loads.period.settings')}
        color={color}
        onPress={() => setIsChoosing(true)}
        testID="period-settings"
      />
      <PeriodSheet visible={isChoosing} period={period} onChoose={choose} onClose={() => setIsChoosing(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingBottom: spacing.xs },
  label: { flex: 1, textAlign: 'center' },
});
