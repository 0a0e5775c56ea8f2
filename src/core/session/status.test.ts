/*
 * Checks how the token, the user's record and the chosen view become a status and a standing, on
 * plain objects without an app or a network. Two helpers build a membership and a record, and each
 * case states only the fields that matter to it.
 */
import { activeMembership, sessionStatus, standingOf } from './status';
import type { SessionUser } from './user';

const member = (ulid: string, ...roles: string[]) => ({ ulid, name: ulid, role: roles[0] ?? '', roles });
/**
 * Without changes this record has no company and no verification field, which is enough for
 * "ready".
 */
const user = (changes: Partial<SessionUser>): SessionUser => ({
  id: 1,
  name: 'Dana',
  nickname: null,
  email: 'dana@tarvelo.example',
  phone: null,
  gender: null,
  dob: null,
  avatar_url: null,
  user_type: 'driver',
  locale: 'en',
  companies: [],
  ...changes,
});

// The first case has both flags set, because verification must win over approval. Two companies
// without an active one need a choice; one alone does not.
test.each([
  ['needs-verification', { email_verified: false, pending_approval: true }],
  ['pending-approval', { pending_approval: true, companies: [member('a', 'driver')] }],
  ['ready', {}],
  ['needs-company', { companies: [member('a', 'driver'), member('b', 'driver')] }],
  ['ready', { companies: [member('a', 'driver'), member('b', 'viewer')], active_company: member('a', 'driver') }],
  ['ready', { companies: [member('a', 'accountant')] }],
  ['no-role', { companies: [member('a', 'safety_manager')] }],
])('%s for %j', (status, changes) => {
  // The fetch counts as failed in every case: a record that is there still decides.
  expect(sessionStatus('present', user(changes), true)).toBe(status);
});

test('without a record the token and the fetching decide', () => {
  expect(sessionStatus('absent', user({}), false)).toBe('signed-out');
  expect(sessionStatus('present', null, false)).toBe('loading');
  expect(sessionStatus('present', null, true)).toBe('signed-out');
});

// A dispatcher who doesn't drive gets the office even with the driver view, and has nothing to
// switch to.
test.each([
  [['dispatcher'], 'driver', { mode: 'personal', officeAccess: true, officeView: true, canSwitchView: false }],
  [['driver', 'admin'], 'office', { mode: 'company', officeAccess: true, officeView: true, canSwitchView: true }],
  [['driver', 'admin'], 'driver', { mode: 'company', officeAccess: true, officeView: false, canSwitchView: true }],
  [['driver'], 'office', { mode: 'company', officeAccess: false, officeView: false, canSwitchView: false }],
] as const)('a member who is %j with the %s view', (roles, view, standing) => {
  expect(standingOf(user({ companies: [member('a', ...roles)] }), view)).toMatchObject(standing);
});

test('a membership without a list of roles has its main one, and the only company is the active one', () => {
  const only = { ulid: 'a', name: 'a', role: 'driver' };
  expect(activeMembership(user({ companies: [only] }))).toBe(only);
  expect(standingOf(user({ companies: [only] }), 'driver').mode).toBe('company');
});
