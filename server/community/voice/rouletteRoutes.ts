/*
 * Pairs members for voice calls over polled HTTP routes and lets their clients into the relay that
 * carries the sound. The roulette routes other than the report share one wrapper: it signs the
 * member in, marks them as attending, lets the route act and answers with the state that results,
 * so a client learns of a partner by asking again. That state hands out a token, and a connection
 * to `/rtc` has to bring it back, where it is turned into a seat and the socket goes to the relay.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { clearable, readFields, text } from '../../http/fields';
import { refused, unauthenticated } from '../../http/refusal';
import { originOf } from '../../http/sampleAnswer';
import { authorRecord, block, COMMUNITY, type Member, memberOf, reportsOf } from '../members';
import { attend, callersOf, leave, type Seat, seatFor, seekPartner } from './pairing';
import type { Relay } from './relay';

const ROULETTE = `${COMMUNITY}/roulette`;

/** Pairs those who are waiting, and carries their calls. */
export function rouletteRoutes(app: FastifyInstance, { state }: RouteContext) {
  function stateOf(me: Member, origin: string) {
    const callers = [...callersOf(state).values()];
    const caller = callersOf(state).get(me.ulid);
    // The asker is not counted as waiting but does count as online: with one other caller unseated
    // and one seated, `waiting_count` is 1 and `online_count` is 3.
    const base = {
      voice_available: true,
      waiting_count: callers.filter((other) => other !== caller && !other.seat).length,
      online_count: callers.length,
      poll_ms: 1000,
    };
    // A caller without a seat is waiting, and someone who is not among the callers is idle.
    // Neither gets a token.
    if (!caller?.seat) return { ...base, status: caller ? 'waiting' : 'idle', session: null, voice: null };
    const { pairing, partner, token } = caller.seat;
    const { ulid, started_at, ended_at } = pairing;
    // An ended call still names the partner but gives no token. In the address just the leading
    // `http` is replaced, so `https` becomes `wss`.
    return {
      ...base,
      status: ended_at ? 'ended' : 'chatting',
      session: { ulid, started_at, ended_at, partner: { ...authorRecord(state, partner, origin), state: null } },
      voice: ended_at ? null : { url: origin.replace(/^http/, 'ws'), token, room: ulid },
    };
  }

  const answerAfter = (act: (me: Member) => void) => async (request: FastifyRequest) => {
    const me = memberOf(signedIn(state, request));
    attend(state, me.ulid);
    act(me);
    return stateOf(me, originOf(request));
  };

  function seatOf(me: Member): Seat {
    const seat = callersOf(state).get(me.ulid)?.seat;
    if (!seat) throw refused('not_paired', 'You are not in a call.');
    return seat;
  }

  app.get(
    ROULETTE,
    answerAfter(() => {}),
  );
  app.post(
    `${ROULETTE}/join`,
    answerAfter((me) => {
      // A repeated join leaves a member who is already a caller as they are; `next` is the route
      // that seeks again regardless.
      if (!callersOf(state).has(me.ulid)) seekPartner(state, me);
    }),
  );
  app.post(
    `${ROULETTE}/next`,
    answerAfter((me) => seekPartner(state, me)),
  );
  app.post(
    `${ROULETTE}/leave`,
    answerAfter((me) => leave(state, me.ulid)),
  );
  app.post(
    `${ROULETTE}/block`,
    answerAfter((me) => {
      // The seat names the partner, so it is read before `leave`. Without a seat the refusal is
      // thrown before anything is blocked or left.
      block(state, me.ulid, seatOf(me).partner);
      leave(state, me.ulid);
    }),
  );

  app.post(`${ROULETTE}/report`, async (request, reply) => {
    const { pairing, me } = seatOf(memberOf(signedIn(state, request)));
    const { reason } = readFields(request.body, { reason: clearable(text({ max: 1000 })) });
    reportsOf(state).push({ type: 'call', ulid: pairing.ulid, reason, by: me.ulid });
    return reply.code(201).send({ message: 'Report received.' });
  });

  // The voice client asks here why its connection was refused.
  app.get<{ Querystring: { access_token?: string } }>('/rtc/validate', async ({ query }) => {
    if (!seatFor(state, query.access_token)) throw unauthenticated('The token opens no room.');
    return 'success';
  });

  let relay: Relay | undefined;
  app.server.on('upgrade', (request, socket, head) => {
    // An `error` event without a listener would be thrown and could take the process down.
    socket.on('error', () => socket.destroy());
    const [path, query] = (request.url ?? '').split('?');
    const seat = seatFor(state, new URLSearchParams(query).get('access_token'));
    if (path !== '/rtc' || !seat) {
      // An upgrade comes with no response object, so the answer is written to the socket by hand.
      // A wrong path gets 404 even with a good token.
      socket.end(`HTTP/1.1 ${path === '/rtc' ? '401 Unauthorized' : '404 Not Found'}\r\nConnection: close\r\n\r\n`);
      return;
    }
    // Its libraries take long to load, and most runs of the server see no call.
    relay ??= (require('./relay') as typeof import('./relay')).createRelay();
    relay.admit(seat, request, socket, head);
  });
  // Fastify does not close upgraded sockets by itself, and open ones would hold up its shutdown.
  // If no call ever came, there is no relay to close.
  app.addHook('preClose', async () => relay?.close());
}
