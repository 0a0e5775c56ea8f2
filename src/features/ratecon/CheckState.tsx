import { ActivityIndicator } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, TriangleAlert } from '@/kit';

type CheckStateProps = { isFetching: boolean; onRetry: () => unknown };

/** In place of checks that have not been read: still at it, or failed. */
export function CheckState({ isFetching, onRetry }: CheckStateProps) {
  const { t } = useTexts();
  if (isFetching) return <ActivityIndicator size="large" color={colors.accentPurple} />;
  return (
    <Card>
      <EmptyState
        icon={<TriangleAlert size={24} color={colors.danger} />}
        title={t('ratecon.error')}
        action={<Button variant="secondary" label={t('common.retry')} onPress={onRetry} />}
      />
    </Card>
  );
}
