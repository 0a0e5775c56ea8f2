import { type ReactNode, useDeferredValue } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { Screen } from '@/kit';
import { ScreenBoundary } from './ScreenBoundary';

type TabSceneProps = {
  title: string | undefined;
  /** The screen that the app opens with. */
  isFirst: boolean;
  children: ReactNode;
};

/**
 * The screen of a tab. The first time it comes a moment after its header: so a press shows at once, however much there
 * is to draw.
 */
export function TabScene({ title, isFirst, children }: TabSceneProps) {
  const isDue = useDeferredValue(true, isFirst);
  if (isDue) return <ScreenBoundary>{children}</ScreenBoundary>;
  return (
    <Screen>
      <AppHeader title={title} />
    </Screen>
  );
}
