import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { Card, colors, spacing } from '@/kit';

type UnreadProps = { read: Pick<UseQueryResult, 'error' | 'refetch'>; title?: TextKey };

/** In place of records that are not there yet: a spinner, or why they didn't come and "Retry". */
export function Unread({ read: { error, refetch }, title = 'common.error' }: UnreadProps) {
  const { t } = useTexts();
  if (error) return <FailedCard title={t(title)} error={error} onRetry={() => refetch()} />;
  return (
    <Card>
      <ActivityIndicator size="large" color={colors.accentPurple} style={styles.spinner} />
    </Card>
  );
}

const styles = StyleSheet.create({ spinner: { marginVertical: spacing.xxl } });
