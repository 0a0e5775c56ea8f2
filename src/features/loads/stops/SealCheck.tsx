/*
 * Draws one checklist row in which the driver confirms or denies that the expected seal is still
 * on the trailer. The row has two looks, chosen by `recorded` alone: without a recorded seal it
 * shows a lock and two answer buttons, with one it shows a check mark and the recorded number. It
 * holds no state of its own, so an answer changes the row only once the parent passes a new
 * `recorded`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Check, colors, Lock, layout, radius, spacing, Touchable } from '@/kit';

type SealCheckProps = {
  /** The seal that was put on at an earlier stop. */
  expected: string;
  /**
   * Null or an empty string means unanswered and keeps the two buttons on screen.
   */
  recorded: string | null;
  /**
   * The answers are only reported; saving the seal or opening a problem report is up to the
   * caller.
   */
  onMatch: () => void;
  onMismatch: () => void;
  /**
   * Keeps the test ids of the row and its answers distinct between stops.
   */
  sequence: number;
};

/** Asks whether the trailer still wears its seal. */
export function SealCheck({ expected, recorded, onMatch, onMismatch, sequence }: SealCheckProps) {
  // The label shows `expected` in both looks and the line below shows `recorded`; the two are not
  // compared here.
  const { t } = useTexts();
  return (
    <View style={styles.row} testID={`checklist-seal-check-${sequence}`}>
      <View style={layout.rowSm}>
        {recorded ? (
          <Check size={18} color={colors.success} strokeWidth={2.4} />
        ) : (
          <Lock size={18} color={colors.muted3} strokeWidth={2} />
        )}
        <AppText variant="label" style={layout.fill}>
          {t('checklist.checkSeal', { seal: expected })}
        </AppText>
      </View>
      {recorded ? (
        <AppText variant="caption" color={colors.success}>
          {t('checklist.sealOk', { seal: recorded })}
        </AppText>
      ) : (
        <View style={styles.answers}>
          <Answer
            label={t('checklist.sealMatches')}
            color={colors.success}
            background={colors.successBg}
            onPress={onMatch}
            testID={`checklist-seal-match-${sequence}`}
          />
          <Answer
            label={t('checklist.sealMismatch')}
            color={colors.danger}
            background={colors.dangerBg}
            onPress={onMismatch}
            testID={`checklist-seal-mismatch-${sequence}`}
          />
        </View>
      )}
    </View>
  );
}

type AnswerProps = { label: string; color: string; background: string; onPress: () => void; testID: string };

/**
 * The background arrives as a prop and is layered over the shared style, whose flex of 1 gives
 * both answers an equal width.
 */
function Answer({ label, color, background, onPress, testID }: AnswerProps) {
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.answer, { backgroundColor: background }]}>
      <AppText variant="label" color={color}>
        {label}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: spacing.sm,
    paddingVertical: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline3,
  },
  answers: { flexDirection: 'row', gap: spacing.sm },
  answer: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.button },
});
