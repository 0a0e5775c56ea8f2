import type { FastifyReply, FastifyRequest } from 'fastify';
import { fileOrigin } from '@/demo/origin';

export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

/** The sample records name their files by the API's usual address; here they lie on this server. */
export function sendSample(request: FastifyRequest, reply: FastifyReply, answer: unknown) {
  const origin = originOf(request);
  const text = JSON.stringify(answer, (_, value: unknown) =>
    typeof value === 'string' && value.startsWith(`${fileOrigin}/`) ? origin + value.slice(fileOrigin.length) : value,
  );
  return reply.type('application/json').send(text);
}
