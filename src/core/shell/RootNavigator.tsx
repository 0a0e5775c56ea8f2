import { Stack, useNavigation, useRootNavigationState, useRouter, useSegments } from 'expo-router';
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { beginAnew } from '@/core/api/repeatKeys';
import { BiometricLock } from '@/core/lock/BiometricLock';
import { useBiometric } from '@/core/lock/biometric';
import { useSession } from '@/core/session/useSession';
import { layout } from '@/kit';
import { inStack } from '@/platform/ui/controls';
import { BrandSplash } from './BrandSplash';
import { GuardedScreen } from './GuardedScreen';
import { whereTo } from './guard';
import { presentationOf } from './presentation';
import { fileOf, stateAt } from './routeState';

/** The stack of all screens, and the guard that moves the user where the session's status calls for. */
export function RootNavigator() {
  const { status, mode, onboardingSeen } = useSession();
  const { settled, enabled, locked } = useBiometric();
  // The router's own: the guard moves the user whatever is in view.
  const router = useRouter();
  const container = useNavigation<NavigationProp<ParamListBase>>();
  // Draws this again when another screen opens. Which one, the state knows earlier: a start on a phone, say, has no
  // segments until the stack is drawn.
  useSegments();
  const { routes } = useRootNavigationState();
  const target = whereTo({ status, mode, onboardingSeen, route: routes[0] ? fileOf(routes[0]) : '' });

  // No screen is drawn or asks the server for anything before it is known who is signed in. After that the splash only
  // covers the screens: what was typed into them is still there when it goes.
  const loading = status === 'loading';
  const [started, setStarted] = useState(false);
  if (!started && !loading && !target) setStarted(true);

  useEffect(() => {
    if (!target) return;
    if (started) {
      // Nothing of the last user's stays behind the sign-in screen.
      if (status === 'signed-out' && router.canDismiss()) router.dismissAll();
      router.replace(target);
    } else {
      container.reset({ routes: routes.map(({ key, name }) => ({ key, name, state: stateAt(target) })) });
      setStarted(true);
    }
  }, [started, status, target, router, container, routes]);

  return (
    <View style={layout.fill}>
      {started ? (
        <Stack
          screenLayout={({ route, children }) => <GuardedScreen name={route.name}>{children}</GuardedScreen>}
          screenListeners={{ state: beginAnew }}
          screenOptions={({ route, navigation }) => ({
            headerShown: false,
            ...inStack(presentationOf(route.name), navigation.getState().routes.at(-1)?.key !== route.key),
          })}
        />
      ) : null}
      {!loading && enabled && locked && status !== 'signed-out' ? <BiometricLock /> : null}
      {loading || !started || !settled ? <BrandSplash /> : null}
    </View>
  );
}
