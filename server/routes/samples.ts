import type { FastifyInstance } from 'fastify';
import { fileOrigin } from '@/demo/origin';
import { demoRespond } from '@/demo/respond';
import { companyOf, signedIn } from '../signedIn';
import type { RouteContext } from '../state';

/** Papers and pictures that only a token opens, by how their addresses end. */
const PROTECTED: [RegExp, string][] = [
  [/\/(pdf|documents\/[^/]+)$/, 'files/statement.pdf'],
  [/\/(photo|receipt)$/, 'files/photo.jpg'],
];

/** The sample records name their files by the API's usual address; here they lie on this server. */
const written = (answer: unknown, origin: string) =>
  JSON.stringify(answer, (_, value: unknown) =>
    typeof value === 'string' && value.startsWith(`${fileOrigin}/`) ? origin + value.slice(fileOrigin.length) : value,
  );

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
    return reply.type('application/json').send(written(answer, `${request.protocol}://${request.host}`));
  });
}
