/*
 * Renders the title as a heading and stacks the children below it with a uniform gap, so samples
 * need no margins of their own.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText, spacing } from '@/kit';

/** One titled part of the playground. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <AppText variant="micro" role="heading">
        {title}
      </AppText>
      <View style={{ marginTop: spacing.sm, gap: spacing.md }}>{children}</View>
    </View>
  );
}
