import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { Card, colors, layout, spacing } from '@/kit';

type UnreadProps = {
  read: Pick<UseQueryResult, 'data' | 'error' | 'refetch'>;
  errorTitle?: TextKey;
  /** In place of the spinner. */
  children?: ReactNode;
};

/** Stands for records that are still being read, or couldn't be. Draws nothing once there is an answer. */
export function Unread({ read, errorTitle = 'common.error', children }: UnreadProps) {
  const { t } = useTexts();
  if (read.data !== undefined) return null;
  if (read.error) return <FailedCard title={t(errorTitle)} error={read.error} onRetry={() => read.refetch()} />;
  return (
    <Card style={layout.stack}>
      {children ?? <ActivityIndicator color={colors.accentPurple} style={{ padding: spacing.xl }} />}
    </Card>
  );
}
