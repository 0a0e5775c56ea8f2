/*
 * Answers one GET route with the numbers behind a person's badges, worked out anew on each
 * request. The notices come from the same list that the notification routes change, so reading one
 * lowers the counts on the next call.
 */
import type { FastifyInstance } from 'fastify';
import type { Person } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { type Notice, noticesOf } from './notices';

/**
 * Unread notices of types outside this list and 'statement_ready' raise only the total, so loads
 * plus statements can be less than unread.
 */
const ABOUT_LOADS = ['load_assigned', 'load_updated', 'trip_reminder'];

function badges(person: Person, notices: Notice[]) {
  const unread = notices.filter((notice) => !notice.read_at);
  const missing = { name: person.name, phone: person.phone, dob: person.dob, photo: person.avatar };
  // A falsy value counts as missing, so an empty string is listed just like null. With only phone
  // and dob unset the result is ['phone', 'dob'], and attention turns true.
  const profile = Object.entries(missing).flatMap(([field, value]) => (value ? [] : [field]));
  return {
    app_badge: unread.length,
    notifications: {
      unread: unread.length,
      loads: unread.filter(({ type }) => ABOUT_LOADS.includes(type)).length,
      statements: unread.filter(({ type }) => type === 'statement_ready').length,
    },
    account: {
      attention: profile.length > 0,
      profile_missing: profile,
      documents_missing: [],
      documents_expired: [],
    },
  };
}

/** The counts behind the tab badges and the account's red dot. */
export function badgeRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/me/badges', async (request) => {
    const person = signedIn(state, request);
    return badges(person, noticesOf(state, person));
  });
}
