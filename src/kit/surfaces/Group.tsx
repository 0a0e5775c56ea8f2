/*
 * Stacks a heading line, a `Card` with the rows and an optional footnote. The title is drawn in
 * capitals and marked as a level 2 heading for screen readers. An empty `aside` or `footnote`
 * takes no room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { layout } from '../theme/layout';
import { colors, spacing } from '../theme/tokens';
import { Card } from './Card';

type GroupProps = {
  title: string;
  /** A short text at the end of the title line. */
  aside?: string | undefined;
  footnote?: string | undefined;
  /**
   * The aside gets this with "-aside" added, and no id at all when it is left out.
   */
  testID?: string | undefined;
  children?: ReactNode;
};

/** A titled section of rows. */
export function Group({ title, aside, footnote, testID, children }: GroupProps) {
  return (
    <View style={layout.stackSm} testID={testID}>
      <View style={layout.rowSm}>
        <AppText variant="micro" color={colors.muted} style={layout.fill} role="heading" aria-level={2}>
          {title.toUpperCase()}
        </AppText>
        {aside ? (
          <AppText variant="caption" color={colors.muted} testID={testID && `${testID}-aside`}>
            {aside}
          </AppText>
        ) : null}
      </View>
      <Card padded={false} style={styles.card}>
        {children}
      </Card>
      {footnote ? (
        <AppText variant="caption" color={colors.muted3}>
          {footnote}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The card's own padding is off, so the sides are set here. Above and below, the rows bring their
 * own, as `ListRow` does, and so the first and last row sit like the others.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen },
});
