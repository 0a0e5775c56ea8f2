/*
 * Walks the accident form forwards and back from a pinned bar, and sends the report from the last
 * step. The step, the moves and the sending all come from the form it is handed, so it keeps no
 * entries of its own.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, layout, PinnedBar, spacing, useFirstSecond } from '@/kit';
import type { AccidentForm } from './useAccidentReport';

export function StepButtons({ form }: { form: AccidentForm }) {
  const { t } = useTexts();
  const { step, move, send, isPreparing } = form;
  // On the review, Send appears where Next was, and a hasty second tap would send the report
  // unread. Send is therefore disabled for the first second.
  const isNew = useFirstSecond(step === 'review');
  return (
    <PinnedBar style={styles.bar}>
      {step === 'safety' ? null : (
        <Button
          variant="secondary"
          label={t('accident.back')}
          onPress={() => move(-1)}
          style={layout.fill}
          testID="accident-back"
        />
      )}
      {step === 'review' ? (
        <Button
          label={t('accident.send')}
          onPress={send}
          disabled={isNew}
          loading={isPreparing}
          style={styles.next}
          testID="accident-send"
        />
      ) : (
        <Button label={t('accident.next')} onPress={() => move(1)} style={styles.next} testID="accident-next" />
      )}
    </PinnedBar>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: spacing.md },
  next: { flex: 2 },
});
