import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { Card, colors, spacing } from '@/kit';
import { FailedCard } from './FailedCard';
import type { Read } from './FailedLine';
import { FailedRead } from './FailedRead';

type UnreadProps = {
  read: Pick<Read, 'data' | 'error' | 'refetch'>;
  /** Says what could not be read. */
  title?: TextKey;
  /** For what is read into a card that is there already. */
  isInCard?: boolean;
  /** Stands in while the answer is on its way; a spinner where it is left out. */
  children?: ReactNode;
};

/**
 * In place of records that aren't there: they are on their way, or couldn't be read and can be asked for again. Draws
 * nothing once there is an answer, whatever has failed since.
 */
export function Unread({ read: { data, error, refetch }, title, isInCard = false, children }: UnreadProps) {
  const { t } = useTexts();
  if (data !== undefined) return null;
  if (error) {
    const Failed = isInCard ? FailedRead : FailedCard;
    return <Failed title={title && t(title)} error={error} onRetry={() => refetch()} />;
  }
  if (children !== undefined) return children;
  const spinner = <ActivityIndicator color={colors.accentPurple} style={{ padding: spacing.xl }} />;
  return isInCard ? spinner : <Card>{spinner}</Card>;
}
