/*
 * Checks where a session's status sends the user from a given route: `whereTo` answers with an
 * address, or with null when the user may stay. The table covers users with a company, the last
 * test those without one.
 */
import { whereTo } from './guard';

type Case = [status: Parameters<typeof whereTo>[0]['status'], route: string, target: string | null];

const company: Case[] = [
  ['loading', '(auth)/sign-up', null],
  ['signed-out', '', '/(auth)/sign-in'],
  ['signed-out', '(tabs)/home', '/(auth)/sign-in'],
  ['signed-out', '(auth)/sign-up', null],
  ['signed-out', '(auth)/recovery', null],
  ['signed-out', 'i/[code]', null],
  // "Sign out" on these screens has to lead somewhere.
  ['signed-out', '(auth)/verify-email', '/(auth)/sign-in'],
  ['signed-out', '(auth)/pending-approval', '/(auth)/sign-in'],
  ['needs-verification', '(auth)/sign-in', '/(auth)/verify-email'],
  ['needs-verification', '(auth)/verify-email', null],
  ['pending-approval', 'loads/[ulid]', '/(auth)/pending-approval'],
  ['needs-company', '', '/(auth)/select-company'],
  ['no-role', '(auth)/no-access', null],
  ['ready', '', '/(tabs)/home'],
  ['ready', '(auth)/sign-in', '/(tabs)/home'],
  ['ready', 'onboarding', '/(tabs)/home'],
  ['ready', 'loads/[ulid]', null],
];

test.each(company)('%s at "%s" goes to %s', (status, route, target) => {
  // The onboarding is unseen in each of these cases, yet "ready" leads home: with a company it
  // isn't asked for.
  expect(whereTo({ status, route, mode: 'company', onboardingSeen: false })).toBe(target);
});

test('somebody without a company sees the onboarding once, even when a link opened the app', () => {
  const person = { status: 'ready', mode: 'personal' } as const;
  // The same route lets a user with a company stay; here the onboarding comes first.
  expect(whereTo({ ...person, onboardingSeen: false, route: 'loads/[ulid]' })).toBe('/onboarding');
  expect(whereTo({ ...person, onboardingSeen: false, route: 'onboarding' })).toBeNull();
  expect(whereTo({ ...person, onboardingSeen: true, route: 'onboarding' })).toBe('/(tabs)/home');
});
