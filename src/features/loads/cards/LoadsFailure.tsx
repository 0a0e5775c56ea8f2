import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, TriangleAlert } from '@/kit';

/** Stands in for the loads when they can't be read. */
export function LoadsFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState
        icon={<TriangleAlert size={24} color={colors.danger} />}
        title={t('loads.error')}
        action={<Button variant="secondary" label={t('common.retry')} onPress={onRetry} />}
      />
    </Card>
  );
}
