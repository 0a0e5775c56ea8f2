import type { SessionMode, SessionStatus } from './status';

type Whereabouts = {
  status: SessionStatus;
  mode: SessionMode;
  onboardingSeen: boolean;
  /** The current route's file under `src/screens`, groups included: `(auth)/sign-in`; empty for the index. */
  route: string;
};

/** Where somebody without an account may be, besides the landing page of an invite link. */
const OPEN_TO_ALL = ['(auth)/sign-in', '(auth)/sign-up', '(auth)/recovery'];

/** The one screen for each status in which the app can't be used yet. */
const WAITING_ROOM = {
  'needs-verification': '/(auth)/verify-email',
  'pending-approval': '/(auth)/pending-approval',
  'needs-company': '/(auth)/select-company',
  'no-role': '/(auth)/no-access',
} as const;

/** Where nobody stays who is ready to use the app. */
const isEntrance = (folder: string | undefined) => ['', '(auth)', 'onboarding'].includes(folder ?? '');

/** The route that has to replace the current one, or null when the user may stay. */
export function whereTo({ status, mode, onboardingSeen, route }: Whereabouts) {
  const folder = route.split('/')[0];
  switch (status) {
    case 'loading':
      return null;
    case 'signed-out':
      return folder === 'i' || OPEN_TO_ALL.includes(route) ? null : '/(auth)/sign-in';
    case 'ready':
      if (mode === 'personal' && !onboardingSeen) return folder === 'onboarding' ? null : '/onboarding';
      return isEntrance(folder) ? '/(tabs)/home' : null;
    default:
      return `/${route}` === WAITING_ROOM[status] ? null : WAITING_ROOM[status];
  }
}

/** Whether the user is inside the app, so that other screens can be opened from here. */
export const isPastGuard = (whereabouts: Whereabouts): boolean =>
  whereabouts.status === 'ready' && !isEntrance(whereabouts.route.split('/')[0]) && whereTo(whereabouts) === null;

/** Whether a screen of the root stack may be drawn: the user may stay there, or it is one that leads into the app. */
export const mayOpen = (whereabouts: Whereabouts): boolean =>
  isEntrance(whereabouts.route) || whereTo(whereabouts) === null;
