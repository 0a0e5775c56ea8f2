/*
 * Starts the app and mounts the providers that its screens stand on. The bare imports are here for
 * what they do when loaded, and they run in the order written, so the polyfills come before the
 * translations. The session core is opened as the module runs, ahead of the first render, and the
 * root layout then takes it over. Its query client serves both the early request for loads and the
 * provider, so the answer lands in the cache that the screens read.
 */
import '@/i18n/polyfills';
import '@/i18n/i18n';
import '@/core/shell/followPhone';
import '@/features/road/accident/accountData';
import '@/features/loads/accountData';
import '@/features/road/parking/accountData';
import '@/outbox/accountData';
import { QueryClientProvider } from '@tanstack/react-query';
import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { createQueryClient } from '@/core/api/queryClient';
import { recoverPhotos } from '@/core/form/recoveredPhotos';
import { outsideAddress } from '@/core/links/outsideAddress';
import { BiometricProvider } from '@/core/lock/BiometricProvider';
import { PushController } from '@/core/push/PushController';
import { PushRegistration } from '@/core/push/PushRegistration';
import { SessionProvider } from '@/core/session/SessionProvider';
import type { SessionCore } from '@/core/session/sessionCore';
import { expectsDriver, openSession } from '@/core/session/start';
import { AtLeisure } from '@/core/shell/AtLeisure';
import { RootNavigator } from '@/core/shell/RootNavigator';
import { OtaUpdater } from '@/core/updates/OtaUpdater';
import { askForLoads } from '@/features/loads/queries';
import { LocalTripReminders } from '@/features/loads/reminders/LocalTripReminders';
import { DialogHost, fontAssets } from '@/kit';
import { OfflineQueueProvider } from '@/outbox/OfflineQueueProvider';
import { hideSplash, holdSplash } from '@/platform/device/splash';
import { allowEmojiInAddress, checkOpenedAddress } from '@/platform/ui/addressBar';
import { ignoreStrayClicks, letSpacePress } from '@/platform/ui/controls';
import { GestureRoot } from '@/platform/ui/GestureRoot';
import { WalletSync } from '@/wallet/WalletSync';

// These calls run once, when the module is evaluated and before any component renders. The splash
// is held first, and the effect in `RootLayout` lets it go.
holdSplash();
letSpacePress();
ignoreStrayClicks();
allowEmojiInAddress();
checkOpenedAddress(outsideAddress);
recoverPhotos();

/** What the first screen shows is on its way before that is drawn, or even most of the app's modules have run. */
function openApp() {
  const core = openSession(createQueryClient());
  // Loads are asked for only when the session expects a driver.
  if (expectsDriver(core)) askForLoads(core.queryClient);
  return core;
}

/**
 * Holds the early core until the first mount takes it, and null from then on.
 */
let opened: SessionCore | null = openApp();

/** A layout that is mounted anew opens the app anew. */
function takeOpened() {
  const core = opened ?? openApp();
  // Clearing it keeps a later mount from reusing the core of an earlier one.
  opened = null;
  return core;
}

export default function RootLayout() {
  // The function itself is passed, not its result, so it runs on mount and not on each render.
  // Calling it here would open another core every time the layout renders.
  const [core] = useState(takeOpened);
  const [loaded, failure] = useFonts(fontAssets);
  // The system's own face stands in for fonts that fail to load.
  const ready = loaded || failure !== null;

  // Runs after the render in which `ready` turned true has been committed, so the splash gives way
  // to the tree and not to the null returned until then.
  useEffect(() => {
    if (ready) hideSplash();
  }, [ready]);

  if (!ready) return null;
  return (
    <GestureRoot>
      <SafeAreaProvider>
        <QueryClientProvider client={core.queryClient}>
          <SessionProvider core={core}>
            <BiometricProvider>
              <OfflineQueueProvider>
                <StatusBar barStyle="light-content" />
                <OtaUpdater />
                <RootNavigator />
                <PushController />
                <AtLeisure>
                  <Chores />
                </AtLeisure>
                <DialogHost />
              </OfflineQueueProvider>
            </BiometricProvider>
          </SessionProvider>
        </QueryClientProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

/**
 * Grouped so that one `AtLeisure` can govern them, apart from the navigator and dialogs, which are
 * mounted directly.
 */
function Chores() {
  return (
    <>
      <PushRegistration />
      <LocalTripReminders />
      <WalletSync />
    </>
  );
}
