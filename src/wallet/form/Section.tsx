/*
 * Frames one titled part of the form, with a heading above its children, in a `Card` when `raised`
 * is set and a plain `View` otherwise.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText, Card, layout } from '@/kit';

type SectionProps = { title: string; raised?: boolean; children: ReactNode };

export function Section({ title, raised = false, children }: SectionProps) {
  const Frame = raised ? Card : View;
  return (
    <Frame style={layout.stack}>
      <AppText variant="micro" role="heading" aria-level={2}>
        {title}
      </AppText>
      {children}
    </Frame>
  );
}
