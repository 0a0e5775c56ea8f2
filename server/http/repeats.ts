import type { FastifyInstance, FastifyRequest } from 'fastify';
import { kept, type Run } from './kept';

/** Whose request it is, if it is known. */
type SenderOf = (request: FastifyRequest) => { id: number } | undefined;

type Answer = { status: number; type: string; body: unknown };

const answersOf = kept(() => new Map<string, Answer>());

/** A write that comes again under its `Idempotency-Key` gets the first answer and is not carried out twice. */
export function answerRepeats(app: FastifyInstance, run: Run, senderOf: SenderOf) {
  const carriedOut = new WeakMap<FastifyRequest, string>();

  app.addHook('preHandler', async (request, reply) => {
    const key = request.headers['idempotency-key'];
    const person = senderOf(request);
    if (!key || !person) return;
    const write = `${person.id} ${request.method} ${request.url} ${key}`;
    const answer = answersOf(run).get(write);
    if (answer) return reply.code(answer.status).type(answer.type).send(answer.body);
    carriedOut.set(request, write);
  });

  app.addHook('onSend', async (request, reply, body) => {
    const write = carriedOut.get(request);
    // A refused write changed nothing, so it may be tried again.
    if (!write || reply.statusCode >= 300) return;
    const type = String(reply.getHeader('Content-Type') ?? 'application/json');
    answersOf(run).set(write, { status: reply.statusCode, type, body });
  });
}
