/*
 * Tells what has happened to a report in the outbox and offers the way on. It starts at waiting,
 * and the queue's outcome listener moves it from there; the outcome then picks icon, colour, texts
 * and buttons. Only a conflict brings up the button for correcting the report.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, CheckCircle2, CloudUpload, colors, spacing, TriangleAlert } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useIsStored } from '@/outbox/useOfflineQueue';

/**
 * The keys are the outcome types that the listener passes to setOutcome, so each type the queue
 * can report needs an entry here.
 */
const SAYS = {
  waiting: {
    icon: CloudUpload,
    color: colors.warning,
    title: 'accident.waitingTitle',
    body: 'accident.waitingBody',
  },
  success: { icon: CheckCircle2, color: colors.success, title: 'accident.sentTitle', body: 'accident.sentBody' },
  conflict: {
    icon: TriangleAlert,
    color: colors.danger,
    title: 'offline.conflictTitle',
    body: 'accident.refusedBody',
  },
} as const;

type SentReportProps = { itemId: string; onCorrect: () => void; onDone: () => void };

/** What has become of the report: nobody at the office knows of it before it has left the phone. */
export function SentReport({ itemId, onCorrect, onDone }: SentReportProps) {
  const { t } = useTexts();
  const [outcome, setOutcome] = useState<keyof typeof SAYS>('waiting');
  useEffect(
    () =>
      offlineQueue.addOutcomeListener(({ type, item }) => {
        // An outcome of another item must not change what is said of this report.
        if (item.id === itemId) setOutcome(type);
      }),
    [itemId],
  );
  // The hook call has to stay first: behind the outcome check it would be skipped once the outcome
  // changes, and React needs the same hooks in the same order at each render. The lack of room is
  // mentioned only while the report is waiting.
  const lacksRoom = !useIsStored() && outcome === 'waiting';
  const { icon: Icon, color, title, body } = SAYS[outcome];
  return (
    <>
      <Card style={styles.card} role="status" testID={`accident-${outcome}`}>
        <Icon size={48} color={color} />
        <AppText variant="h2" align="center">
          {t(lacksRoom ? 'offline.noRoomTitle' : title)}
        </AppText>
        {lacksRoom ? <AppText align="center">{t('offline.noRoomBody')}</AppText> : null}
        <AppText align="center">{t(body)}</AppText>
      </Card>
      {outcome === 'conflict' ? (
        <Button label={t('accident.correct')} onPress={onCorrect} testID="accident-correct" />
      ) : null}
      <Button
        variant={outcome === 'conflict' ? 'secondary' : 'primary'}
        label={t('common.done')}
        onPress={onDone}
        testID="accident-done"
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
});
