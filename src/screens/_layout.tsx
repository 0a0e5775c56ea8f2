import '@/i18n/polyfills';
import '@/i18n/i18n';
import { QueryClientProvider } from '@tanstack/react-query';
import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { createQueryClient } from '@/core/api/queryClient';
import { SessionProvider } from '@/core/session/SessionProvider';
import { RootNavigator } from '@/core/shell/RootNavigator';
import { fontAssets } from '@/kit';
import { DialogHost } from '@/kit/DialogHost';
import { hideSplash, holdSplash } from '@/platform/splash';

holdSplash();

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
    <GestureHandlerRootView>
      <SafeAreaProvider>
        <QueryClientProvider client={queryClient}>
          <SessionProvider>
            <StatusBar barStyle="light-content" />
            <RootNavigator />
            <DialogHost />
          </SessionProvider>
        </QueryClientProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
