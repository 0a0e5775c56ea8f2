import type { FastifyInstance, FastifyRequest } from 'fastify';
import { senderOf } from './signedIn';
import { kept, type State } from './state';

type Answer = { status: number; type: string; body: unknown };

const answersOf = kept(() => new Map<string, Answer>());

/** A write that comes again under its `Idempotency-Key` gets the first answer and is not carried out twice. */
export function answerRepeats(app: FastifyInstance, state: State) {
  const carriedOut = new WeakMap<FastifyRequest, string>();

  app.addHook('preHandler', async (request, reply) => {
    const key = request.headers['idempotency-key'];
    const person = senderOf(state, request);
    if (!key || !person) return;
    const write = `${person.id} ${request.method} ${request.url} ${key}`;
    const answer = answersOf(state).get(write);
    if (answer) return reply.code(answer.status).type(answer.type).send(answer.body);
    carriedOut.set(request, write);
  });

  app.addHook('onSend', async (request, reply, body) => {
    const write = carriedOut.get(request);
    // A refused write changed nothing, so it may be tried again.
    if (!write || reply.statusCode >= 300) return;
    const type = String(reply.getHeader('Content-Type') ?? 'application/json');
    answersOf(state).set(write, { status: reply.statusCode, type, body });
  });
}
