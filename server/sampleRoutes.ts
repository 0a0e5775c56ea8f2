import type { FastifyInstance } from 'fastify';
import { demoRespond } from '@/demo/respond';
import { membershipFor, signedIn } from './account/signedIn';
import type { RouteContext } from './account/state';
import { sendSample } from './http/sampleAnswer';

/** Papers and pictures that only a token opens, by how their addresses end. */
const PROTECTED: [RegExp, string][] = [
  [/\/(pdf|documents\/[^/]+)$/, 'files/statement.pdf'],
  [/\/photo$/, 'files/photo.jpg'],
  [/\/receipt$/, 'files/receipt.jpg'],
];

/**
 * A read without a route of its own is answered from the sample records. A write is refused: with a canned success, a
 * screen that saves nothing would look as if it worked.
 */
export function sampleRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.all('/api/v1/*', async (request, reply) => {
    const person = signedIn(state, request);
    if (request.url.startsWith('/api/v1/driver/')) membershipFor(person, request);
    const path = request.url.split('?')[0] ?? '';
    if (request.method !== 'GET' && request.method !== 'HEAD') {
      return reply.code(501).send({ message: `The sample back end has no route for ${request.method} ${path}.` });
    }
    const file = PROTECTED.find(([end]) => end.test(path))?.[1];
    if (file) return reply.sendFile(file);
    const answer = demoRespond(request.url);
    if (answer === undefined) return reply.code(204).send();
    return sendSample(request, reply, answer);
  });
}
