import { Stack, useRouter, useSegments } from 'expo-router';
import { useDeferredValue, useEffect, useState } from 'react';
import { View } from 'react-native';
import { beginAnew } from '@/core/api/repeatKeys';
import { BiometricLock } from '@/core/lock/BiometricLock';
import { useBiometric } from '@/core/lock/biometric';
import { useSession } from '@/core/session/useSession';
import { layout } from '@/kit';
import { BrandSplash } from './BrandSplash';
import { whereTo } from './guard';
import { presentationOf } from './presentation';
import { boundedScreen } from './ScreenBoundary';

/** The stack of all screens, and the guard that moves the user where the session's status calls for. */
export function RootNavigator() {
  const { status, mode, onboardingSeen } = useSession();
  const { settled, enabled, locked } = useBiometric();
  // The router's own: the guard moves the user whatever is in view.
  const router = useRouter();
  const route = useSegments().join('/');

  // No screen asks the server for anything before it is known who is signed in. After that the splash
  // only covers the screens: what was typed into them is still there when it goes.
  const loading = status === 'loading';
  const [started, setStarted] = useState(false);
  if (!started && !loading) setStarted(true);
  // A phone names the link that opened the app late: until the stack is drawn, every start looks like one without.
  const isPlaced = useDeferredValue(started, false);

  useEffect(() => {
    if (!isPlaced) return;
    const target = whereTo({ status, mode, onboardingSeen, route });
    if (!target) return;
    // Nothing of the last user's stays behind the sign-in screen.
    if (status === 'signed-out' && router.canDismiss()) router.dismissAll();
    router.replace(target);
  }, [isPlaced, status, mode, onboardingSeen, route, router]);

  return (
    <View style={layout.fill}>
      {started ? (
        <Stack
          screenLayout={boundedScreen}
          screenListeners={{ state: beginAnew }}
          screenOptions={({ route }) => ({ headerShown: false, presentation: presentationOf(route.name) })}
        />
      ) : null}
      {!loading && enabled && locked && status !== 'signed-out' ? <BiometricLock /> : null}
      {loading || !settled ? <BrandSplash /> : null}
    </View>
  );
}
