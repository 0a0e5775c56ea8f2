import type { ReactNode } from 'react';
import type { DimensionValue } from 'react-native';
import { Place, Places } from '@/core/screen/Place';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { Card, ContentSheet, GradientHeader, layout, PullToRefresh, Screen, Skeleton } from '@/kit';

type OfficePageProps = {
  title: string;
  /** Its cards come and go by themselves: a decision must not hit the one that has just come under the finger. */
  isQueue?: boolean;
  children: ReactNode;
};

/** The frame of the three office tabs. */
export function OfficePage({ title, isQueue = false, children }: OfficePageProps) {
  return (
    <Screen>
      <GradientHeader title={title} />
      <ContentSheet underTabBar contentStyle={layout.stack} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        {isQueue ? (
          <Places>
            <Place>{children}</Place>
          </Places>
        ) : (
          children
        )}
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
