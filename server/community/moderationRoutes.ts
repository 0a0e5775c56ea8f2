/*
 * Lists and lifts a person's blocks, and takes in reports about posts, comments, notes and
 * listings. Forum blocks and blocked marketplace chats are stored apart, so both are first turned
 * into entries with an id, a name and a function that undoes the block. Listing and lifting then
 * work on these entries alike.
 */
import type { FastifyInstance } from 'fastify';
import { type Person, userUlid } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { marketConversations, otherSide, partyOn } from '../chats/marketChats';
import { clearable, oneOf, readFields, text } from '../http/fields';
import { notFound } from '../http/refusal';
import { visibleListing } from '../market/market';
import { facilitiesOf } from './facilities';
import { postsOf } from './forum';
import { blocksOf, COMMUNITY, remove, reportsOf } from './members';

/** Reports, and the one list of those whom a person has blocked in the forum, in a call or in a marketplace chat. */
export function moderationRoutes(app: FastifyInstance, { state }: RouteContext) {
  function entriesOf(person: Person) {
    const members = blocksOf(state)
      .filter(({ by }) => by === userUlid(person))
      .map((block) => ({
        id: block.member.ulid,
        name: block.member.name,
        lift: () => remove(blocksOf(state), (other) => other === block),
      }));
    const chats = marketConversations(state).flatMap((chat) => {
      // The chat stores which side blocked, not who. A chat that the other side has blocked is
      // left out, so nobody can lift a block made against them.
      if (!chat.blockedBy || partyOn(chat, chat.blockedBy).id !== person.id) return [];
      const { id, name } = partyOn(chat, otherSide(chat.blockedBy));
      // If the other party has no id, the chat's own ulid stands in, which gives the entry
      // something to be lifted by.
      return {
        id: id === null ? chat.ulid : userUlid({ id }),
        name,
        lift: () => Object.assign(chat, { blockedBy: null }),
      };
    });
    return [...members, ...chats];
  }

  app.get('/api/v1/blocks', async (request) => {
    // One person may be blocked in the forum and in several chats. The map merges entries with the
    // same id into one row, and the last name read wins.
    const people = new Map(entriesOf(signedIn(state, request)).map(({ id, name }) => [id, { id, name }]));
    return { data: [...people.values()] };
  });

  app.delete<{ Params: { id: string } }>('/api/v1/blocks/:id', async (request, reply) => {
    const entries = entriesOf(signedIn(state, request)).filter(({ id }) => id === request.params.id);
    if (entries.length === 0) throw notFound();
    // Lifts every block under this id, wherever it was made. The entries were collected
    // beforehand, so removing blocks doesn't disturb the loop.
    for (const { lift } of entries) lift();
    return reply.code(204).send();
  });

  app.post(`${COMMUNITY}/reports`, async (request, reply) => {
    const person = signedIn(state, request);
    const type = oneOf('post', 'comment', 'note', 'listing');
    const report = readFields(request.body, { type, ulid: text(), reason: clearable(text({ max: 1000 })) });
    // These lists aren't filtered by the reader's blocks, so a person can still report something
    // by an author they have blocked.
    const written = {
      post: postsOf(state),
      comment: postsOf(state).flatMap(({ comments }) => comments),
      note: facilitiesOf(state).flatMap(({ notes }) => notes),
    };
    // The result is dropped, so a listing can be refused here only if visibleListing throws.
    if (report.type === 'listing') visibleListing(state, person, report.ulid);
    else if (!written[report.type].some(({ ulid }) => ulid === report.ulid)) throw notFound();
    reportsOf(state).push({ ...report, by: userUlid(person) });
    return reply.code(201).send({ message: 'Report received.' });
  });
}
