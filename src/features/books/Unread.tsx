import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { reasonFor } from '@/core/form/failures';
import { FailedRead } from '@/core/screen/FailedRead';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { Card, colors, spacing } from '@/kit';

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
  return (
    <Card style={{ gap: spacing.md }}>
      {read.error ? (
        <FailedRead title={t(errorTitle)} message={reasonFor(read.error, t)} onRetry={() => read.refetch()} />
      ) : (
        (children ?? <ActivityIndicator color={colors.accentPurple} style={{ padding: spacing.xl }} />)
      )}
    </Card>
  );
}
