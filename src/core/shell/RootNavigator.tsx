import { Stack, useNavigation, useRootNavigationState, useRouter, useSegments } from 'expo-router';
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { beginAnew } from '@/core/api/repeatKeys';
import { BiometricLock } from '@/core/lock/BiometricLock';
import { useBiometric } from '@/core/lock/biometric';
import { whereTo } from '@/core/session/guard';
import { useSession } from '@/core/session/useSession';
import { layout } from '@/kit';
import { inStack } from '@/platform/ui/controls';
import { BrandSplash } from './BrandSplash';
import { GuardedScreen } from './GuardedScreen';
import { presentationOf } from './presentation';
import { fileOf, lastOf, stateAt } from './routeState';

/** The stack of all screens, and the guard that moves the user where the session's status calls for. */
export function RootNavigator() {
  const { status, mode, onboardingSeen, user, companyChanges } = useSession();
  const { settled, enabled, locked } = useBiometric();
  // The router's own: the guard moves the user whatever is in view.
  const router = useRouter();
  const container = useNavigation<NavigationProp<ParamListBase>>();
  // Only draws this again when another screen opens. Which one is read from the state: a start on a phone has no
  // segments until the stack is drawn.
  useSegments();
  const { routes } = useRootNavigationState();
  const route = routes[0] ? fileOf(routes[0]) : '';

  // Whose the stack of screens is. A company that is gained or lost makes no difference, or a form would close because one
  // answer came late. Null until it is known who is signed in.
  const owner = status === 'loading' ? null : status === 'signed-out' ? '' : `${user?.id} ${companyChanges}`;
  const [stack, setStack] = useState<{ owner: string; key: number } | null>(null);
  const isAnothers = stack !== null && stack.owner !== owner;
  // Of what somebody else had open, only an invite is for everybody.
  const from = isAnothers && !route.startsWith('i/') ? '' : route;
  const target = whereTo({ status, mode, onboardingSeen, route: from });

  // No screen is drawn or asks the server for anything before it is known who is signed in. After that the splash only
  // covers the screens: what was typed into them is still there when it goes.
  if (!stack && owner !== null && !target) setStack({ owner, key: 0 });

  useEffect(() => {
    if (owner === null || (!target && !isAnothers)) return;
    if (target && stack && !isAnothers && status !== 'signed-out') return router.replace(target);
    // A new stack takes the old one's place: nothing of the last user's stays behind the first screen of the next.
    const state = (root: (typeof routes)[number]) => (target ? stateAt(target) : lastOf(root));
    container.reset({ routes: routes.map((root) => ({ key: root.key, name: root.name, state: state(root) })) });
    setStack({ owner, key: (stack?.key ?? 0) + 1 });
  }, [owner, stack, isAnothers, status, target, router, container, routes]);

  const loading = status === 'loading';
  return (
    <View style={layout.fill}>
      {stack ? (
        <Stack
          key={stack.key}
          screenLayout={({ route, children }) => <GuardedScreen name={route.name}>{children}</GuardedScreen>}
          screenListeners={{ state: beginAnew }}
          screenOptions={({ route, navigation }) => ({
            headerShown: false,
            ...inStack(presentationOf(route.name), navigation.getState().routes.at(-1)?.key !== route.key),
          })}
        />
      ) : null}
      {!loading && enabled && locked && status !== 'signed-out' ? <BiometricLock /> : null}
      {loading || !stack || !settled ? <BrandSplash /> : null}
    </View>
  );
}
