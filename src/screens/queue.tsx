/*
 * Lists what waits in the offline queue and lets the user retry one item, retry them all or remove
 * one. One hook supplies both the items and the actions, and rows act by item id. The list does
 * its own scrolling, so the sheet's is off. With no items, the retry button goes and a card says
 * that the queue is empty.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { List } from '@/core/screen/List';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, CheckCircle2, ContentSheet, colors, EmptyState, Screen, spacing, useBins } from '@/kit';
import { QueueRow } from '@/outbox/QueueRow';
import { useOfflineQueue } from '@/outbox/useOfflineQueue';

export default function QueueScreen() {
  const { t } = useTexts();
  const { items, retry, retryAll, remove } = useOfflineQueue();
  // Removal goes through tapBin, which receives the removal as a callback, whereas a retry runs
  // straight from the tap. The hook is given the current number of items, so it gets a new number
  // when one leaves.
  const tapBin = useBins(items.length);
  return (
    <Screen>
      <AppHeader title={t('offline.queueTitle')} onBack={useCloseScreen()} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
        <List
          topInset={0}
          data={items}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <QueueRow item={item} onRetry={() => retry(item.id)} onRemove={() => tapBin(() => remove(item.id))} />
          )}
          ListHeaderComponent={
            items.length > 0 ? (
              <Button
                variant="secondary"
                label={t('offline.retryAll')}
                onPress={retryAll}
                style={{ marginBottom: spacing.md }}
              />
            ) : null
          }
          ListEmptyComponent={
            <Card>
              <EmptyState icon={<CheckCircle2 size={24} color={colors.success} />} title={t('offline.queueEmpty')} />
            </Card>
          }
        />
      </ContentSheet>
    </Screen>
  );
}
