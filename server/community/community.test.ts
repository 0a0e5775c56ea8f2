/*
 * Tests the forum, reviews, facility notes, reports, voice roulette and blocks through their
 * routes. Each test calls `start` for a server of its own with three people signed in, so that no
 * post, vote or block carries over from one test to the next.
 */
import { startServer } from '../testing/startServer';

const C = '/api/v1/community';

/**
 * Gives each person a function that sends requests with their token. The bare `call` is handed out
 * too, for requests without one.
 */
async function start() {
  const { call, signIn } = startServer();
  const as = async (name: string) => {
    const token = await signIn(name);
    return (request: string, json?: unknown) => call(request, { token, json });
  };
  return { call, dana: await as('driver'), owen: await as('owner'), marco: await as('two') };
}

test('a post is its author’s alone to delete, and a vote counts once', async () => {
  const { dana, owen } = await start();
  const { body: post } = await dana(`POST ${C}/forum/posts`, { topic_slug: 'life', title: 'Hi', body: 'There' });
  expect(post.author.user_ulid).toBe((await dana('GET /api/v1/me')).body.data.ulid);
  const path = `${C}/forum/posts/${post.ulid}`;
  await owen(`PUT ${path}/vote`, { value: 1 });
  // The same vote sent twice leaves the score at 1, because the call sets the voter's vote instead
  // of adding to the score.
  expect((await owen(`PUT ${path}/vote`, { value: 1 })).body).toEqual({ my_vote: 1, score: 1 });
  await owen(`POST ${path}/comments`, { body: 'Hello' });
  // Dana follows her own post without asking to. Her `my_vote` stays 0, since the vote was Owen's.
  expect((await dana(`GET ${C}/forum/following`)).body.data[0]).toMatchObject({ my_vote: 0, unread_comments: 1 });
  expect((await owen(`DELETE ${path}`)).status).toBe(403);
  expect((await dana(`DELETE ${path}`)).status).toBe(204);
  expect((await owen(`GET ${path}`)).status).toBe(404);
});

// The two reports differ in type alone: `FP1` is a post, so reporting it as a note finds nothing.
// The roulette row is refused because Dana has no partner to block.
test.each([
  [`POST ${C}/forum/posts`, { topic_slug: 'none', title: 'A', body: 'B' }, 422],
  [`POST ${C}/forum/posts/FP1/comments`, { body: '  ' }, 422],
  [`POST ${C}/reviews`, { subject_type: 'place', subject_id: 'a', rating: 6 }, 422],
  [`POST ${C}/facilities/DF1/notes`, { kind: 'docks', body: 'ab' }, 422],
  [`DELETE ${C}/notes/DF1N1`, undefined, 403],
  [`POST ${C}/reports`, { type: 'post', ulid: 'FP1', reason: null }, 201],
  [`POST ${C}/reports`, { type: 'note', ulid: 'FP1', reason: null }, 404],
  [`POST ${C}/roulette/block`, undefined, 422],
])('%s with %j is answered with %i', async (request, json, status) => {
  const { call, dana } = await start();
  // Sent without a token first: even a request with bad fields has to be answered with 401 before
  // anything else about it is judged.
  expect((await call(request, { json })).status).toBe(401);
  expect((await dana(request, json)).status).toBe(status);
});

test('a token opens its room only during the call, and a blocked partner is not met again', async () => {
  const { call, dana, owen, marco } = await start();
  const validate = async (token: string) => (await call(`GET /rtc/validate?access_token=${token}`)).status;
  // Dana joins first and waits, so it is Owen's join that makes the pair and brings back a voice
  // token.
  await dana(`POST ${C}/roulette/join`);
  const { voice } = (await owen(`POST ${C}/roulette/join`)).body;
  expect([await validate(voice.token), await validate('made-up')]).toEqual([200, 401]);

  // Blocking ends the call for both sides, so Owen's token stops working although he did nothing.
  await dana(`POST ${C}/roulette/block`);
  expect(await validate(voice.token)).toBe(401);
  expect((await owen(`GET ${C}/roulette`)).body).toMatchObject({ status: 'ended', voice: null });
  expect((await dana('GET /api/v1/blocks')).body.data).toMatchObject([{ name: 'Owen Marsh' }]);
  // Owen waits again before Dana rejoins. She is left waiting instead of being paired with him,
  // and Marco then gets Owen, who has waited longest.
  await owen(`POST ${C}/roulette/leave`);
  await owen(`POST ${C}/roulette/join`);
  expect((await dana(`POST ${C}/roulette/join`)).body.status).toBe('waiting');
  expect((await marco(`POST ${C}/roulette/join`)).body.session.partner.display_name).toBe('Owen Marsh');
});

test('a blocked marketplace chat is in the block list, and comes back with the unblocking', async () => {
  const { owen } = await start();
  await owen('POST /api/v1/marketplace/chats/DMC1/block');
  // The newest block is the last entry, and its id is what the unblocking call takes.
  const entry = (await owen('GET /api/v1/blocks')).body.data.at(-1);
  await owen(`DELETE /api/v1/blocks/${entry.id}`);
  expect(JSON.stringify((await owen('GET /api/v1/marketplace/chats')).body)).toContain('DMC1');
});
