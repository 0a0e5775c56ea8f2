import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, TriangleAlert } from '@/kit';
import { reasonFor } from './failures';

type FailedCardProps = { error: Error; onRetry: () => unknown };

/** In place of records that could not be read, so that it doesn't look as if there were none. */
export function FailedCard({ error, onRetry }: FailedCardProps) {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState
        icon={<TriangleAlert size={24} color={colors.danger} />}
        title={t('common.error')}
        message={reasonFor(error, t)}
        action={<Button variant="secondary" label={t('common.retry')} onPress={onRetry} />}
      />
    </Card>
  );
}
