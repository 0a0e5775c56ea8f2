import '@/i18n/polyfills';
import '@/i18n/i18n';
import '@/core/session/keptAnswersAtSignOut';
import '@/core/push/atSignOut';
import '@/core/shell/followPhone';
import '@/features/road/accident/accountData';
import '@/features/loads/accountData';
import '@/features/money/accountData';
import '@/features/home/places';
import '@/features/chats/accountData';
import '@/features/academy/accountData';
import '@/features/community/reviews/accountData';
import '@/features/road/parking/accountData';
import '@/features/market/selling/accountData';
import '@/features/market/location/accountData';
import '@/features/careers/jobs/accountData';
import '@/wallet/accountData';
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
import { SessionProvider } from '@/core/session/SessionProvider';
import { RootNavigator } from '@/core/shell/RootNavigator';
import { OtaUpdater } from '@/core/updates/OtaUpdater';
import { LocalTripReminders } from '@/features/loads/reminders/LocalTripReminders';
import { DialogHost, fontAssets } from '@/kit';
import { OfflineQueueProvider } from '@/outbox/OfflineQueueProvider';
import { hideSplash, holdSplash } from '@/platform/device/splash';
import { allowEmojiInAddress, checkOpenedAddress } from '@/platform/ui/addressBar';
import { ignoreStrayClicks, letSpacePress } from '@/platform/ui/controls';
import { GestureRoot } from '@/platform/ui/GestureRoot';
import { WalletSync } from '@/wallet/WalletSync';

holdSplash();
letSpacePress();
ignoreStrayClicks();
allowEmojiInAddress();
checkOpenedAddress(outsideAddress);
recoverPhotos();

export default function RootLayout() {
  const [queryClient] = useState(createQueryClient);
  const [loaded, failure] = useFonts(fontAssets);
  // The system's own face stands in for fonts that fail to load.
  const ready = loaded || failure !== null;

  useEffect(() => {
    if (ready) hideSplash();
  }, [ready]);

  if (!ready) return null;
  return (
    <GestureRoot>
      <SafeAreaProvider>
        <QueryClientProvider client={queryClient}>
          <SessionProvider>
            <BiometricProvider>
              <OfflineQueueProvider>
                <StatusBar barStyle="light-content" />
                <OtaUpdater />
                <RootNavigator />
                <PushController />
                <LocalTripReminders />
                <WalletSync />
                <DialogHost />
              </OfflineQueueProvider>
            </BiometricProvider>
          </SessionProvider>
        </QueryClientProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}
