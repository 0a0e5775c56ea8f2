/*
 * Shows how far the driver has come: a bar with one segment per step, filled up to the present
 * one, above a line with the position and the step's name.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, spacing } from '@/kit';
import { ACCIDENT_STEPS, type AccidentStep } from './records';

export function StepProgress({ step }: { step: AccidentStep }) {
  const { t } = useTexts();
  // Counts from zero, hence the plus one below: 'photos' is index 2, so the text gets 3 of 7 and
  // segments 0 to 2 are filled.
  const current = ACCIDENT_STEPS.indexOf(step);
  const position = t('accident.stepOf', { n: current + 1, total: ACCIDENT_STEPS.length });
  return (
    <Card style={styles.card}>
      <View style={styles.bar}>
        {ACCIDENT_STEPS.map((one, index) => (
          <View key={one} style={[styles.segment, index <= current && styles.done]} />
        ))}
      </View>
      <AppText variant="micro" aria-live="polite">{`${position} · ${t(`accident.step.${step}`)}`}</AppText>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, marginBottom: spacing.sm, paddingVertical: spacing.md },
  bar: { flexDirection: 'row', gap: spacing.xs },
  segment: { flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.hairline3 },
  done: { backgroundColor: colors.accentPurple },
});
