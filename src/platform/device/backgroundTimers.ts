import { requireOptionalNativeModule } from 'expo';
import { AppRegistry } from 'react-native';

const TASK = 'BackgroundTimers';

const holds = new Set<Promise<void>>();

AppRegistry.registerHeadlessTask(TASK, () => async () => {
  await Promise.all(holds);
});

/**
 * React Native stops every timer while the app is not in front, unless a headless task is running. This runs one
 * (`modules/background-timers`) until the returned function is called.
 */
export function keepTimersRunning(): () => void {
  let release = () => {};
  const hold = new Promise<void>((resolve) => {
    release = resolve;
  });
  holds.add(hold);
  requireOptionalNativeModule<{ startTask(name: string): Promise<number> }>('BackgroundTimers')
    ?.startTask(TASK)
    .catch(() => {});
  return () => {
    holds.delete(hold);
    release();
  };
}
