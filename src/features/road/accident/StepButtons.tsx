import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, spacing } from '@/kit';
import type { AccidentForm } from './useAccidentReport';

export function StepButtons({ form }: { form: AccidentForm }) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const { step, move, send, isPreparing } = form;
  return (
    <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
      {step === 'safety' ? null : (
        <Button
          variant="secondary"
          label={t('accident.back')}
          onPress={() => move(-1)}
          style={styles.back}
          testID="accident-back"
        />
      )}
      {step === 'review' ? (
        <Button
          label={t('accident.send')}
          onPress={send}
          loading={isPreparing}
          style={styles.next}
          testID="accident-send"
        />
      ) : (
        <Button label={t('accident.next')} onPress={() => move(1)} style={styles.next} testID="accident-next" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.screen,
    paddingTop: spacing.md,
    backgroundColor: colors.surface,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
  back: { flex: 1 },
  next: { flex: 2 },
});
