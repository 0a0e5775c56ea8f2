/*
 * Checks how normaliseMe brings the server's two shapes, one with memberships under `data` and one
 * flat, to a single user record, and what it refuses to take for a user. The cases spread the same
 * person and vary only what surrounds it.
 */
import { sessionStatus } from './status';
import { normaliseMe } from './user';

const person = { id: 7, name: 'Dana', email: 'dana@tarvelo.example', locale: 'es' };

test('the record with memberships lists the active ones only', () => {
  const memberships = [
    { status: 'active', role: 'driver', company: { ulid: 'a', name: 'A' } },
    { status: 'invited', role: 'driver', company: { ulid: 'b', name: 'B' } },
    { status: 'active', role: 'admin', roles: ['admin', 'driver'], company: { ulid: 'c', name: 'C' } },
  ];
  // Company "b" is only an invitation, so it is missing from the companies and can't be found as
  // the current one either: active_company becomes null. `secret` is dropped because this shape is
  // copied field by field.
  const user = normaliseMe({ data: { ...person, memberships, current_company: { ulid: 'b' }, secret: 1 } });
  expect(user).toEqual({
    ...person,
    nickname: null,
    phone: null,
    gender: null,
    dob: null,
    avatar_url: null,
    user_type: 'driver',
    user_type_source: 'self',
    owns_equipment: false,
    timezone: null,
    pending_approval: false,
    active_company: null,
    companies: [
      { ulid: 'a', name: 'A', role: 'driver', roles: ['driver'] },
      { ulid: 'c', name: 'C', role: 'admin', roles: ['admin', 'driver'] },
    ],
  });
  // "c" is an active membership, so here the current company is found.
  const chosen = {
    data: { ...person, memberships, current_company: { ulid: 'c' }, push_preferences: { loads: false } },
  };
  expect(normaliseMe(chosen)).toMatchObject({ active_company: { ulid: 'c' }, push_preferences: { loads: false } });
});

test('a membership without a company is none', () => {
  const memberships = [{ status: 'active', role: 'driver', company: null }];
  const user = normaliseMe({ data: { ...person, memberships } });
  expect(user).toMatchObject({ companies: [], active_company: null });
  expect(sessionStatus('present', user, false)).toBe('ready');
});

test('the flat record keeps every field that it has', () => {
  const user = normaliseMe({ ...person, ulid: 'u', phone: null, push_preferences: { loads: true } });
  expect(user).toMatchObject({
    ...person,
    ulid: 'u',
    user_type: 'driver',
    dob: null,
    push_preferences: { loads: true },
  });
  // Only the shape with memberships gets a default for this field; the flat one leaves it out.
  expect(user).not.toHaveProperty('owns_equipment');
  expect(user.companies).toEqual([]);
});

test('a company that could not be shown is left out', () => {
  const company = { ulid: 'a', name: 'A', role: 'driver' };
  // Null is no record, a name of {} is no text, and an active company of {} has no ulid: each
  // fails the same check, and only the whole company stays.
  const user = normaliseMe({ ...person, companies: [null, { ...company, name: {} }, company], active_company: {} });
  expect(user).toMatchObject({ companies: [company], active_company: null });
});

// The last case passes for the shape with memberships and fails only because it has no id; the
// others are read as flat records and end at the same check.
test.each([[undefined], [null], ['<html>'], [[]], [{ data: [] }], [{ data: { memberships: [] } }]])(
  '%j is no user',
  (answer) => {
    expect(() => normaliseMe(answer)).toThrow(TypeError);
  },
);
