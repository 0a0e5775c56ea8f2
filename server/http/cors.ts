import type { FastifyInstance } from 'fastify';

const isLoopback = (host: string) => ['localhost', '127.0.0.1', '[::1]'].includes(host);

/**
 * Whether a page from this origin lies on the same machine as the back end, whatever its port. In development a page at
 * `localhost` calls it by the machine's address in the network.
 */
export function isSameMachine(origin: string, host: string): boolean {
  const address = `http://${host}`;
  if (!URL.canParse(origin) || !URL.canParse(address)) return false;
  const page = new URL(origin);
  const own = new URL(address);
  if (page.protocol !== 'http:' && page.protocol !== 'https:') return false;
  return page.hostname === own.hostname || isLoopback(page.hostname);
}

/** In development the app comes from another port than the API; other machines' pages stay out. */
export function allowOtherPorts(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (!origin || !isSameMachine(origin, request.host)) return;
    reply.headers({
      'Access-Control-Allow-Origin': origin,
      'Access-Control-Expose-Headers': 'Content-Disposition, ETag, Retry-After',
      Vary: 'Origin',
    });
    if (request.method !== 'OPTIONS') return;
    return reply
      .code(204)
      .headers({
        'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
        'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '',
        'Access-Control-Max-Age': '600',
      })
      .send();
  });
}
