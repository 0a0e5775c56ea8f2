/*
 * Lets drivers ask each other for a connection, accept or decline it, open a chat and write
 * recommendations. Links and recommendations sit in networkOf(state), and the helpers pick the
 * part that concerns the caller: requestsTo for open requests, receivedBy for recommendations
 * about the caller, pairIn for an accepted connection. Chat and recommendation depend on
 * acceptance, since pairIn answers not found until then. The ulid in a path is the request's own
 * for accept and decline, and the other driver's for chat and recommendation.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { userUlid } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import { findPerson, type RouteContext } from '../../account/state';
import { marketConversations } from '../../chats/marketChats';
import type { MarketConversation } from '../../chats/records';
import { flag, oneOf, readFields, text } from '../../http/fields';
import { invalid, notFound } from '../../http/refusal';
import { found, type OfOne } from '../../http/rows';
import { notify } from '../../notifications/notices';
import { linkBetween, type Member, memberOf, networkOf, requestConnection } from './network';

const CONNECTIONS = '/api/v1/driver/connections';
const RECEIVED = '/api/v1/personal/recommendations';

const shown = ({ ulid, name, phone }: Member) => ({ ulid, name, phone, avatar_url: null });

/** Connections between drivers, their chats, and what they write about each other. */
export function connectionRoutes(app: FastifyInstance, { state }: RouteContext) {
  const meIn = (request: FastifyRequest) => memberOf(signedIn(state, request));
  function requestsTo(request: FastifyRequest) {
    const me = meIn(request);
    // The filtered array is new but its links are the kept objects, so accept can change one of
    // them through it.
    return networkOf(state).links.filter(({ to, isAccepted }) => to.ulid === me.ulid && !isAccepted);
  }
  function receivedBy(request: FastifyRequest) {
    const me = meIn(request);
    return networkOf(state).recommendations.filter(({ about }) => about === me.ulid);
  }
  /** The caller, the connection that the path names, and what the caller has written about them. */
  function pairIn(request: FastifyRequest<OfOne>) {
    const me = meIn(request);
    const link = linkBetween(state, me.ulid, request.params.ulid);
    if (!link?.isAccepted) throw notFound();
    // Either of the two may have sent the request, so the other is whichever end is not the
    // caller.
    const other = link.from.ulid === me.ulid ? link.to : link.from;
    const written = networkOf(state).recommendations.find(({ by, about }) => by === me.ulid && about === other.ulid);
    return { me, other, written };
  }
  function tell({ id }: Member, type: string, title: string, body: string) {
    // A sample acquaintance has a null id. A member for whom no account is found gets no notice,
    // and the route goes on as usual.
    const person = findPerson(state, id ?? undefined);
    if (person) notify(state, person, type, title, body);
  }

  app.get(CONNECTIONS, async (request) => {
    const me = meIn(request).ulid;
    const mine = networkOf(state).links.filter(
      ({ from, to, isAccepted }) => isAccepted && [from.ulid, to.ulid].includes(me),
    );
    return { data: mine.map(({ from, to }) => shown(from.ulid === me ? to : from)) };
  });

  // The later ulid replaces the sender's, because accept and decline look for the request by its
  // own.
  app.get(`${CONNECTIONS}/requests`, async (request) => ({
    data: requestsTo(request).map(({ ulid, from, from_invite }) => ({ ...shown(from), ulid, from_invite })),
  }));

  app.post(`${CONNECTIONS}/request`, async (request, reply) => {
    const person = signedIn(state, request);
    const { user } = readFields(request.body, { user: text() });
    const other = state.people.find((one) => one !== person && userUlid(one) === user);
    if (!other) throw invalid({ user: ['You cannot connect with this user.'] });
    // A repeated request, in either direction, adds nothing and sends no notice, and still answers
    // 204.
    if (requestConnection(state, person, other))
      tell(memberOf(other), 'connection_request', person.name, 'Wants to connect with you.');
    return reply.code(204).send();
  });

  app.post<OfOne>(`${CONNECTIONS}/:ulid/accept`, async (request, reply) => {
    const link = found(requestsTo(request), request.params.ulid);
    link.isAccepted = true;
    tell(link.from, 'connection_accepted', link.to.name, 'Accepted your request.');
    return reply.code(204).send();
  });

  app.delete<OfOne>(`${CONNECTIONS}/:ulid/decline`, async (request, reply) => {
    const { links } = networkOf(state);
    // Removal must happen on the kept array, not on the filtered copy that requestsTo returns.
    // found runs first and gives a link from that array, so indexOf has a position to return.
    links.splice(links.indexOf(found(requestsTo(request), request.params.ulid)), 1);
    return reply.code(204).send();
  });

  app.post<OfOne>(`${CONNECTIONS}/:ulid/chat`, async (request) => {
    const { me, other } = pairIn(request);
    const chats = marketConversations(state);
    // A sample acquaintance has no id, and goes by the name.
    const isTheirs = ({ item, buyer }: MarketConversation) =>
      item.kind === 'connection' &&
      [me, other].every(({ id, name }) =>
        [buyer, item.seller].some((party) => (id ? party.id === id : party.name === name)),
      );
    // Both drivers must be parties, whichever is buyer or seller: if the first opened the chat,
    // the second finds the same one instead of starting another.
    let chat = chats.find(isTheirs);
    if (!chat) {
      const item = { kind: 'connection', ulid: null, title: null, cover_url: null, seller: other } as const;
      chat = { ulid: randomUUID(), item, buyer: me, messages: [], blockedBy: null };
      chats.push(chat);
    }
    return { data: { conversation_ulid: chat.ulid } };
  });

  app.get<OfOne>(`${CONNECTIONS}/:ulid/recommendation`, async (request) => {
    const { written } = pairIn(request);
    return { data: written ? { relation: written.relation, text: written.text } : null };
  });

  app.put<OfOne>(`${CONNECTIONS}/:ulid/recommendation`, async (request) => {
    const { me, other, written } = pairIn(request);
    const given = readFields(request.body, {
      relation: oneOf('worked_together', 'drove_for_me', 'dispatched_me', 'managed_me', 'other'),
      text: text({ min: 20, max: 1000 }),
    });
    // A rewrite changes relation and text in place, so the recommendation keeps its ulid and its
    // hidden flag, and no second notice goes out.
    if (written) Object.assign(written, given);
    else {
      const names = { ulid: randomUUID(), author: me.name, by: me.ulid, about: other.ulid };
      networkOf(state).recommendations.unshift({ ...names, ...given, hidden: false });
      tell(other, 'recommendation_received', me.name, 'Recommended you.');
    }
    return { data: given };
  });

  // Leaves out the two ulids used for matching; the author's name stays.
  app.get(RECEIVED, async (request) => ({ data: receivedBy(request).map(({ by, about, ...received }) => received) }));

  app.post<OfOne>(`${RECEIVED}/:ulid/visibility`, async (request, reply) => {
    // found searches the recommendations about the caller, so the writer cannot hide or show one.
    Object.assign(found(receivedBy(request), request.params.ulid), readFields(request.body, { hidden: flag }));
    return reply.code(204).send();
  });
}
