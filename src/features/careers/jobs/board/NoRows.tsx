import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { FailedRead } from '@/core/screen/FailedRead';
import { Card, colors, EmptyState, type LucideIcon, spacing } from '@/kit';

type NoRowsProps = { read: UseQueryResult; failed: string; icon: LucideIcon; title: string; hint?: string };

/** What a list of the board shows without rows: that they could not be read, are on their way, or that there are none. */
export function NoRows({ read, failed, icon: Icon, title, hint }: NoRowsProps) {
  if (read.isPending) return <ActivityIndicator color={colors.accentPurple} style={styles.spinner} />;
  return (
    <Card>
      {read.isError ? (
        <FailedRead title={failed} error={read.error} onRetry={read.refetch} />
      ) : (
        <EmptyState icon={<Icon size={24} color={colors.muted} />} title={title} message={hint} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ spinner: { marginVertical: spacing.xxl } });
