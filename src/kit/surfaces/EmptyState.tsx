import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, spacing } from '../theme/tokens';
import { IconTile } from './IconTile';

export type EmptyStateProps = {
  icon?: ReactNode;
  title: string;
  message?: string | undefined;
  /** Usually a `Button`, such as a retry. */
  action?: ReactNode;
};

/** What stands in place of an empty list, or of one that could not be loaded. */
export function EmptyState({ icon, title, message, action }: EmptyStateProps) {
  return (
    <View style={styles.block}>
      {icon ? (
        <IconTile size={56} background={colors.chipBg}>
          {icon}
        </IconTile>
      ) : null}
      <AppText variant="h3" align="center">
        {title}
      </AppText>
      {message ? (
        <AppText variant="caption" align="center" color={colors.muted}>
          {message}
        </AppText>
      ) : null}
      {action ? <View style={styles.action}>{action}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    paddingVertical: spacing.xxl,
    paddingHorizontal: spacing.xl,
  },
  action: { marginTop: spacing.sm },
});
