/*
 * Plays the network routes through with several signed-in users: first from phone look-up to
 * connection, chat and recommendation, then the crediting of invites.
 */
import { signInSeveral } from '../../testing/several';

const CONNECTIONS = 'driver/connections';

test('two drivers find each other by phone, connect, share one chat, and one recommends the other', async () => {
  const as = await signInSeveral('driver', 'two', 'owner');
  const lookUp = async () =>
    (await as('driver', 'POST driver/invites/lookup', { phones: ['+19015550163', '1'] })).body.data;
  const [marco, nobody] = await lookUp();
  expect([marco.status, nobody.status]).toEqual(['joined', 'invite']);
  const recommend = (text: string) =>
    as('driver', `PUT ${CONNECTIONS}/${marco.user_ulid}/recommendation`, { relation: 'other', text });

  await as('driver', `POST ${CONNECTIONS}/request`, { user: marco.user_ulid });
  expect((await lookUp())[0].status).toBe('requested');
  // Twenty characters meet the minimum, so the 404 comes from the request still being open.
  expect((await recommend('x'.repeat(20))).status).toBe(404);
  const [request] = (await as('two', `GET ${CONNECTIONS}/requests`)).body.data;
  // The sender cannot accept their own request, as requestsTo lists what was sent to the caller.
  expect((await as('driver', `POST ${CONNECTIONS}/${request.ulid}/accept`)).status).toBe(404);
  await as('two', `POST ${CONNECTIONS}/${request.ulid}/accept`);

  const [dana] = (await as('two', `GET ${CONNECTIONS}`)).body.data;
  // Opened from both sides, the chat must have one conversation ulid.
  expect((await as('two', `POST ${CONNECTIONS}/${dana.ulid}/chat`)).body).toEqual(
    (await as('driver', `POST ${CONNECTIONS}/${marco.user_ulid}/chat`)).body,
  );

  expect((await recommend('short')).status).toBe(422);
  await recommend('x'.repeat(20));
  await recommend('y'.repeat(20));
  const received = (await as('two', 'GET personal/recommendations')).body.data;
  // Two accepted writes leave one recommendation, with the second text.
  expect(received).toMatchObject([{ author: 'Dana Rivers', text: 'y'.repeat(20), hidden: false }]);
  // Somebody the recommendation is not about cannot find it, even with the right ulid.
  expect(
    (await as('owner', `POST personal/recommendations/${received[0].ulid}/visibility`, { hidden: true })).status,
  ).toBe(404);
});

test('an invite is credited once, at sign-up or later, and never to its owner', async () => {
  const as = await signInSeveral('two', 'owner');
  const { code } = (await as('two', 'GET me/invite-code')).body.data;
  const accept = async (name: string) =>
    (await as(name, `POST me/invites/${code.toLowerCase()}/accept`)).body.data.attributed;
  // The lower-case code still resolves. The first try is by the code's owner, the second is
  // credited, and the third finds the credit already there.
  expect([await accept('two'), await accept('owner'), await accept('owner')]).toEqual([false, true, false]);
  const password = 'long-enough';
  const newcomer = {
    name: 'Nell',
    email: 'nell@example.com',
    password,
    password_confirmation: password,
    device_name: 'Phone',
  };
  // Sign-up credits the invite by itself, without a call to accept.
  await as('nobody', 'POST auth/register', { ...newcomer, invite_code: code });
  expect((await as('two', 'GET me/invites')).body.data).toMatchObject([{ name: 'Owen Marsh' }, { name: 'Nell' }]);
});
