import type { FastifyInstance } from 'fastify';
import { demoRespond } from '@/demo/respond';
import { companyOf, signedIn } from './accounts/signedIn';
import type { RouteContext } from './accounts/state';
import { sendSample } from './http/sampleAnswer';

/** Papers and pictures that only a token opens, by how their addresses end. */
const PROTECTED: [RegExp, string][] = [
  [/\/(pdf|documents\/[^/]+)$/, 'files/statement.pdf'],
  [/\/(photo|receipt)$/, 'files/photo.jpg'],
];

/** Whatever has no route of its own yet is answered from the sample records. */
export function sampleRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.all('/api/v1/*', async (request, reply) => {
    const person = signedIn(state, request);
    if (request.url.startsWith('/api/v1/driver/')) companyOf(person, request);
    const path = request.url.split('?')[0] ?? '';
    const file = request.method === 'GET' && PROTECTED.find(([end]) => end.test(path))?.[1];
    if (file) return reply.sendFile(file);
    const answer = demoRespond(request.url, request.method, request.body);
    if (answer === undefined) return reply.code(204).send();
    return sendSample(request, reply, answer);
  });
}
