import { ActivityIndicator } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { useTexts } from '@/i18n/i18n';
import { Card, colors } from '@/kit';

type CheckStateProps = { isFetching: boolean; onRetry: () => unknown };

/** In place of checks that have not been read: still at it, or failed. */
export function CheckState({ isFetching, onRetry }: CheckStateProps) {
  const { t } = useTexts();
  if (isFetching) return <ActivityIndicator size="large" color={colors.accentPurple} />;
  return (
    <Card>
      <FailedRead title={t('ratecon.error')} onRetry={onRetry} />
    </Card>
  );
}
