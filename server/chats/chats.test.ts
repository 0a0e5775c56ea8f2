/*
 * Tests team chats and marketplace chats through their routes, with several people signed in so
 * that what one of them does shows in the answers to another. The steps of a test build on each
 * other, and their order matters, since some of the calls change what counts as read.
 */
import { signInSeveral } from '../testing/several';

/**
 * A team chat is addressed by the contact at its other end, so one thread has two paths: the
 * office uses this one, and the driver uses the next.
 */
const DRIVER = 'driver/chats/CT1';
const DISPATCHER = 'driver/chats/CT3';

test('a team message reaches its reader alone, and counts as unread until the read call', async () => {
  const as = await signInSeveral('driver', 'office', 'boss', 'owner');
  await as('driver', `POST ${DISPATCHER}/messages`, { body: 'Running late' });
  expect((await as('office', 'GET driver/chats')).body.data).toMatchObject([
    { ulid: 'CT1', last_message: 'Running late', unread_count: 1 },
  ]);
  // Fetching a team thread leaves it unread, and it takes the separate read call to change that.
  expect((await as('office', `GET ${DRIVER}/messages`)).body.data.at(-1)).toMatchObject({ mine: false, read: false });

  await as('office', `POST ${DRIVER}/read`, {});
  expect((await as('driver', `GET ${DISPATCHER}/messages`)).body.data.at(-1)).toMatchObject({ mine: true, read: true });
  // The boss has the driver as a contact but no messages with him, hence an empty list. For the
  // owner CT3 is no contact at all, hence 404.
  expect((await as('boss', `GET ${DRIVER}/messages`)).body.data).toEqual([]);
  expect((await as('owner', `GET ${DISPATCHER}/messages`)).status).toBe(404);
  expect((await as('driver', `POST ${DISPATCHER}/messages`, { body: '  ' })).status).toBe(422);
});

test('a buyer’s messages about a listing make one conversation, which a block closes for both', async () => {
  const as = await signInSeveral('driver', 'owner', 'office');
  const ask = (message: string) => as('driver', 'POST marketplace/listings/DML1/leads', { type: 'message', message });
  await ask('Still for sale?');
  await ask('I pay cash.');
  const [chat] = (await as('owner', 'GET marketplace/chats')).body.data;
  expect(chat).toMatchObject({ role: 'seller', counterpart: 'Dana Rivers', item_ulid: 'DML1', unread_count: 2 });

  const thread = `marketplace/chats/${chat.ulid}`;
  expect((await as('office', `GET ${thread}/messages`)).status).toBe(404);
  // In the marketplace the fetch itself marks the messages as read, before the count is taken.
  expect((await as('owner', `GET ${thread}/messages`)).body.chat.unread_count).toBe(0);
  await as('owner', `POST ${thread}/messages`, { body: 'Yes' });
  expect((await as('driver', 'GET marketplace/chats')).body.unread).toBe(1);

  await as('owner', `POST ${thread}/block`);
  // The thread is gone from the driver's list, so its path is not found, while a new lead about
  // the listing is refused as forbidden.
  expect((await as('driver', `POST ${thread}/messages`, { body: 'Hello?' })).status).toBe(404);
  expect((await ask('Hello?')).status).toBe(403);
  expect((await as('driver', 'GET marketplace/chats')).body.unread).toBe(0);
});

test.each(['driver', 'owner'])('the sample conversations of %s show listings as the market has them', async (name) => {
  const as = await signInSeveral(name);
  const chats = (await as(name, 'GET marketplace/chats')).body.data;
  // Sample titles and pictures are written apart from the market's listings, so this notices when
  // the two no longer agree.
  const { item_ulid, title, cover_url } = chats.find(({ kind }: { kind: string }) => kind === 'listing');
  expect((await as(name, `GET marketplace/listings/${item_ulid}`)).body.data).toMatchObject({
    title,
    photos: expect.arrayContaining([expect.objectContaining({ url: cover_url })]),
  });
});
