import { Fragment, type ReactNode, useDeferredValue, useState, useSyncExternalStore } from 'react';
import { useHoldsUnsavedWork } from '@/core/api/heldWork';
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
  if (!isDue) {
    return (
      <Screen>
        <AppHeader title={title} />
      </Screen>
    );
  }
  return (
    <ScreenBoundary>
      <InZone>{children}</InZone>
    </ScreenBoundary>
  );
}

/**
 * A tab stays open for days. Beyond a time-zone border it is made anew, or its times would be those of the old zone: as
 * soon as nothing would be lost with it.
 */
function InZone({ children }: { children: ReactNode }) {
  const zone = useSyncExternalStore(onForegroundChange, timeZoneName);
  const isHeld = useHoldsUnsavedWork();
  const [drawnZone, setDrawnZone] = useState(zone);
  if (drawnZone !== zone && !isHeld) setDrawnZone(zone);
  return <Fragment key={drawnZone}>{children}</Fragment>;
}
