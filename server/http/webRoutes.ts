import { readFile } from 'node:fs/promises';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

const SAMPLE_FILES = `${__dirname}/../public`;

/** The web build and the files of the sample records. An address that no file answers is a screen of the app. */
export function webRoutes(app: FastifyInstance, root: string | undefined) {
  void app.register(fastifyStatic, { root: root ? [root, SAMPLE_FILES] : SAMPLE_FILES });
  // The build lays a compressed copy beside each script. With several roots the plugin would miss it.
  if (root) {
    void app.register(fastifyStatic, {
      root: `${root}/_expo`,
      prefix: '/_expo/',
      preCompressed: true,
      decorateReply: false,
      setHeaders: (answer) => answer.setHeader('Vary', 'Accept-Encoding'),
    });
  }
  app.setNotFoundHandler(async (request, reply) => {
    const path = request.url.split('?')[0] ?? '';
    const isScreen = request.method === 'GET' && !/^\/(api|__test)(\/|$)/.test(path) && !/\.\w+$/.test(path);
    if (!root || !isScreen) return reply.code(404).send({ message: 'Not found.' });
    return reply.type('text/html').send(await readFile(`${root}/index.html`));
  });
}
