/*
 * Shows the exception kinds as a wrapping row of chips that act as one radio group. It keeps no
 * state: the chosen kind comes in as a prop and a press only reports another, so the highlight
 * moves once the parent passes the new value back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, radius, spacing } from '@/kit';
import { EXCEPTION_KINDS, type ExceptionKind } from './exceptionReport';

type KindChipsProps = { value: ExceptionKind; onChange: (kind: ExceptionKind) => void };

export function KindChips({ value, onChange }: KindChipsProps) {
  const { t } = useTexts();
  return (
    <View style={styles.row} role="radiogroup" aria-label={t('exception.what')}>
      {EXCEPTION_KINDS.map((kind) => {
        // Decides the fill, the text color and aria-checked together, so the look and what a
        // screen reader says can't drift apart. Pressing the chosen chip reports its kind once
        // more.
        const isChosen = kind === value;
        return (
          <Pressable
            key={kind}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(kind)}
            testID={`exception-${kind}`}
            style={[styles.chip, isChosen && styles.chosen]}
          >
            <AppText variant="label" color={isChosen ? colors.onDark : colors.ink}>
              {t(`exception.kind.${kind}`)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.danger, backgroundColor: colors.danger },
});
