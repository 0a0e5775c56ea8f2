import type { ReactNode } from 'react';
import type { DimensionValue } from 'react-native';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { Card, ContentSheet, GradientHeader, layout, PullToRefresh, Screen, Skeleton } from '@/kit';

/** The frame of the three office tabs. */
export function OfficePage({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Screen>
      <GradientHeader title={title} />
      <ContentSheet underTabBar contentStyle={layout.stack} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        {children}
      </ContentSheet>
    </Screen>
  );
}

type Bar = [width: DimensionValue, height: number];

const TWO_LINES: Bar[] = [
  ['50%', 16],
  ['80%', 12],
];

export const LoadingCard = ({ bars = TWO_LINES, testID }: { bars?: Bar[]; testID?: string }) => (
  <Card style={layout.stack} testID={testID}>
    {bars.map(([width, height]) => (
      <Skeleton key={String(width)} width={width} height={height} />
    ))}
  </Card>
);
