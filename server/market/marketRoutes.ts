/*
 * Puts the marketplace's routes on the server. The drawn pictures go straight onto the app; the
 * other groups share one plugin, whose hook rewrites file addresses in their answers.
 */
import type { FastifyInstance } from 'fastify';
import { fileOrigin } from '@/demo/origin';
import type { RouteContext } from '../account/state';
import { originOf } from '../http/sampleAnswer';
import { browseRoutes } from './browseRoutes';
import { choiceRoutes } from './choiceRoutes';
import { favoriteRoutes } from './favoriteRoutes';
import { leadRoutes } from './leadRoutes';
import { mediaRoutes } from './mediaRoutes';
import { pictureRoutes } from './pictures/pictures';
import { sellerRoutes } from './sellerRoutes';

const ROUTES = [choiceRoutes, browseRoutes, favoriteRoutes, leadRoutes, sellerRoutes, mediaRoutes];

/** The whole marketplace. */
export function marketRoutes(app: FastifyInstance, context: RouteContext) {
  // Stays outside the plugin, so the hook below doesn't run for the drawn pictures.
  pictureRoutes(app);
  void app.register(async (market) => {
    // The records name their pictures by the API's usual address; here they lie on this server.
    market.addHook('onSend', async (request, _, body) =>
      typeof body === 'string' ? body.replaceAll(`"${fileOrigin}/files/`, `"${originOf(request)}/files/`) : body,
    );
    // Within the plugin each group gets the hook; a route that sends file addresses belongs in
    // this list.
    for (const addRoutes of ROUTES) addRoutes(market, context);
  });
}
