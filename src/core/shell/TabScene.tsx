import { type ReactNode, useDeferredValue, useSyncExternalStore } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { Screen } from '@/kit';
import { timeZoneName } from '@/platform/device/device';
import { onForegroundChange } from '@/platform/device/foreground';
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
  // A tab stays open for days. Beyond a time-zone border it is made anew, or its times would be those of the old zone.
  const zone = useSyncExternalStore(onForegroundChange, timeZoneName);
  if (isDue) return <ScreenBoundary key={zone}>{children}</ScreenBoundary>;
  return (
    <Screen>
      <AppHeader title={title} />
    </Screen>
  );
}
