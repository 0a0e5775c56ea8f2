/*
 * Lets the signed-in person list and read notifications, choose push channels, and register or
 * remove devices. Handlers find the person first and then change the kept objects in place, so a
 * later request sees the result.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { PUSH_CHANNELS } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { flag, oneOf, optional, readFields, text } from '../http/fields';
import { page } from '../http/page';
import { invalid } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { noticesOf } from './notices';

/** The list of notifications, and where and about what the person gets pushes. */
export function notificationRoutes(app: FastifyInstance, { state }: RouteContext) {
  // Searching only the caller's own list is what keeps one person from reading or marking
  // another's notices.
  const noticesFor = (request: FastifyRequest) => noticesOf(state, signedIn(state, request));

  app.get('/api/v1/me/notifications', async (request) => page(noticesFor(request), request.query));

  app.post<OfOne>('/api/v1/me/notifications/:ulid/read', async (request, reply) => {
    const notice = found(noticesFor(request), request.params.ulid);
    // Reading a notice again keeps the time of the first reading, so the call can be repeated
    // without effect.
    notice.read_at ??= new Date().toISOString();
    return reply.code(204).send();
  });

  app.post('/api/v1/me/notifications/read-all', async (request, reply) => {
    // One timestamp is taken before the loop, so all notices read by this call share it.
    const now = new Date().toISOString();
    for (const notice of noticesFor(request)) notice.read_at ??= now;
    return reply.code(204).send();
  });

  app.patch('/api/v1/me/notification-preferences', async (request) => {
    const person = signedIn(state, request);
    const push = isRecord(request.body) ? request.body.push : undefined;
    // A body that is no object and one without a push object end in the same error on the push
    // field.
    if (!isRecord(push)) throw invalid({ push: ['The push field is required.'] });
    // The checks are derived from PUSH_CHANNELS, so a channel added there is accepted here too.
    const channels = Object.fromEntries(PUSH_CHANNELS.map((channel) => [channel, optional(flag)]));
    Object.assign(person.pushPreferences, readFields(push, channels));
    return { data: { push: person.pushPreferences } };
  });

  app.post('/api/v1/device-tokens', async (request, reply) => {
    const { id: personId } = signedIn(state, request);
    const device = readFields(request.body, { token: text({ max: 4096 }), platform: oneOf('android', 'ios', 'web') });
    // The token is the key, so registering it again under another account moves the device to that
    // account instead of adding a second entry.
    state.devices.set(device.token, { personId, platform: device.platform });
    return reply.code(201).send({ data: device });
  });

  app.delete('/api/v1/device-tokens', async (request, reply) => {
    const person = signedIn(state, request);
    const { token } = readFields(request.body, { token: text({ max: 4096 }) });
    // A token that is unknown or belongs to somebody else is left alone, and the answer is still
    // 204.
    if (state.devices.get(token)?.personId === person.id) state.devices.delete(token);
    return reply.code(204).send();
  });
}
