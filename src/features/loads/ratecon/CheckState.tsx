import { ActivityIndicator } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { colors } from '@/kit';

type CheckStateProps = { read: { isLoading: boolean; error: unknown; refetch: () => unknown } };

/** In place of checks that have not been read: still at it, or failed. */
export function CheckState({ read: { isLoading, error, refetch } }: CheckStateProps) {
  const { t } = useTexts();
  if (isLoading) return <ActivityIndicator size="large" color={colors.accentPurple} />;
  return <FailedCard title={t('ratecon.error')} error={error} onRetry={refetch} />;
}
