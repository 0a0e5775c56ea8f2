import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, Card, spacing } from '@/kit';

type SectionProps = { title: string; raised?: boolean; children: ReactNode };

export function Section({ title, raised = false, children }: SectionProps) {
  const Frame = raised ? Card : View;
  return (
    <Frame style={styles.section}>
      <AppText variant="micro" role="heading" aria-level={2}>
        {title}
      </AppText>
      {children}
    </Frame>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md } });
