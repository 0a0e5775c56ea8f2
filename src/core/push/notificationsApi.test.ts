/*
 * Covers what happens to notification records between the server's answer and the list: missing
 * fields are filled in, a link is worked out, and an answer without its `data` field is refused.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { fetchNotifications, normaliseNotification, notificationLink } from './notificationsApi';

const network = fakeNetwork();

const at = '2026-03-01T10:00:00Z';

test('records of an older server get the fields that the list draws with', () => {
  // There is no `read_at`, so the flag decides, and `created_at` serves as the time of reading.
  const old = normaliseNotification({ id: 'N1', type: 'load_assigned', created_at: at, read: true });
  expect(old).toMatchObject({ ulid: 'N1', read_at: at, data: { type: 'load_assigned' } });
  // A time that is there wins over the flag, also when it says "unread".
  expect(normaliseNotification({ ulid: 'N2', created_at: at, read: true, read_at: null }).read_at).toBeNull();
  expect(normaliseNotification({ ulid: 'N3' })).toMatchObject({ read_at: null, data: null });
});

test('an entry leads where its data says, and never to its own id', () => {
  const linkOf = (record: object) => notificationLink(normaliseNotification({ ulid: 'N1', ...record }));
  expect(linkOf({ type: 'generic', data: { type: 'load_updated', ulid: 'L1' } })).toBe('/loads/L1');
  // The normaliser gives it data with the type alone, so the route has no id to use; 'N1' must not
  // turn up as '/loads/N1'.
  expect(linkOf({ type: 'load_updated' })).toBe('/loads');
  expect(linkOf({ type: 'load_updated', link: 'tarvelo://a', data: { link: 'tarvelo://b' } })).toBe('/a');
  expect(linkOf({ type: 'load_updated', data: { link: 'tarvelo://b' } })).toBe('/b');
});

test('an answer without a list is a failure, not an empty list', async () => {
  // The two bodies answer the two calls in turn: a missing `data` rejects, while null counts as an
  // empty list.
  network.answer('GET /api/v1/me/notifications', { body: {} }, { body: { data: null } });
  await expect(fetchNotifications()).rejects.toMatchObject({ kind: 'server' });
  expect(await fetchNotifications()).toEqual({ data: [] });
});
