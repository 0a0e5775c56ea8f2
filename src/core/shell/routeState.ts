import type { NavigationState, PartialState } from 'expo-router/react-navigation';

type State = PartialState<NavigationState>;
type Route = { name: string; params?: object | undefined; state?: NavigationState | State | undefined };

/** What is open inside a route, named by its file as `useSegments` does it, but also before it is drawn. */
export function fileOf(route: Route): string {
  const inner = innerOf(route);
  if (!inner) return '';
  return [inner.name, fileOf(inner)].filter((name) => name && name !== 'index').join('/');
}

/** A link that came before the route was drawn is in its parameters, and counts more than where the app was to open. */
function innerOf({ params = {}, state }: Route): Route | undefined {
  const asked: { screen?: string; params?: object } = params;
  if (asked.screen && state?.stale !== false) return { name: asked.screen, params: asked.params };
  return state?.routes[state.index ?? 0];
}

/** The state in which `/(auth)/sign-in`, say, is open. */
export function stateAt(address: string): State {
  const [name = '', ...inner] = address.split('/').filter(Boolean);
  return { routes: [inner.length > 0 ? { name, state: stateAt(inner.join('/')) } : { name }] };
}

/** The state in which only the route's last screen is still open. */
export const lastOf = ({ state }: Route): State => ({
  routes: (state?.routes ?? []).slice(-1).map(({ key, name, params }) => ({ key, name, params }) as { name: string }),
});
