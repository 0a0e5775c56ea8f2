/*
 * Adds the routes of all the community features to one app, handing each the same context. A
 * further feature joins by having its function put in the list.
 */
import type { FastifyInstance } from 'fastify';
import type { RouteContext } from '../account/state';
import { facilityRoutes } from './facilityRoutes';
import { forumRoutes } from './forumRoutes';
import { moderationRoutes } from './moderationRoutes';
import { reviewRoutes } from './reviewRoutes';
import { rouletteRoutes } from './voice/rouletteRoutes';

export function communityRoutes(app: FastifyInstance, context: RouteContext) {
  for (const addRoutes of [forumRoutes, moderationRoutes, reviewRoutes, facilityRoutes, rouletteRoutes]) {
    addRoutes(app, context);
  }
}
