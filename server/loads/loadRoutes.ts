/*
 * Answers a driver's requests to read loads, move them along, correct a stop and report an
 * exception. Each route starts from the loads that loadsFor allows the sender, so the rest of the
 * code needs no check of its own. Reads go through loadList, loadDetail and loadMetrics, which
 * work on what they are given without changing it. Status reports and stop changes write into the
 * load itself, and the next read shows them.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { RouteContext } from '../account/state';
import { clearable, oneOf, optional, readFields, text, whole } from '../http/fields';
import { found, type OfOne } from '../http/rows';
import { sendSample } from '../http/sampleAnswer';
import { loadMetrics } from './loadMetrics';
import { exceptionCompanies, findStop, loadDetail, loadList, loadsFor, takeStep } from './loads';

/** The driver's loads, and what is reported about their stops. */
export function loadRoutes(app: FastifyInstance, { state }: RouteContext) {
  const own = (request: FastifyRequest) => loadsFor(state, request);
  // Somebody else's load is answered like one that doesn't exist, with a 404, because the search
  // covers the sender's own loads only.
  const find = (request: FastifyRequest<OfOne>) => found(own(request), request.params.ulid);

  app.get('/api/v1/driver/loads', async (request, reply) =>
    sendSample(request, reply, loadList(own(request), request.query)),
  );

  // Without a route of its own it would be taken for a load's id.
  app.get('/api/v1/driver/loads/metrics', async (request) => loadMetrics(own(request), request.query));

  app.get<OfOne>('/api/v1/driver/loads/:ulid', async (request, reply) =>
    sendSample(request, reply, loadDetail(own(request), request.params.ulid)),
  );

  app.post<OfOne>('/api/v1/driver/loads/:ulid/status', async (request) => {
    const load = find(request);
    const step = readFields(request.body, {
      action: oneOf('arrived', 'departed', 'delivered'),
      stop_sequence: optional(whole({ min: 1 })),
    });
    // The sequence may be left out for a delivery, but takeStep refuses an arrival or departure
    // without it. It throws before it changes the load, so a refused step leaves no trace.
    takeStep(load, step.action, step.stop_sequence);
    return { data: { status: load.status, next_action: load.next_action } };
  });

  app.patch<{ Params: { ulid: string; sequence: string } }>(
    '/api/v1/driver/loads/:ulid/stops/:sequence',
    async (request) => {
      // A sequence in the path that is no number becomes NaN, which equals no stop's sequence, so
      // findStop refuses it with a 422.
      const stop = findStop(find(request), Number(request.params.sequence));
      const code = clearable(text({ max: 64, pattern: /^\S+$/ }));
      const changes = readFields(request.body, {
        trailer_action: optional(oneOf('live', 'hook', 'drop', 'drop_hook')),
        trailer_number: code,
        seal_number: code,
      });
      // Object.assign writes into the stop itself and returns it, so the answer is the whole stop
      // and not just the changed fields.
      return { data: Object.assign(stop, changes) };
    },
  );

  app.post<OfOne>('/api/v1/driver/loads/:ulid/exceptions', async (request, reply) => {
    const { company } = find(request);
    const code = clearable(text({ max: 64 }));
    const exception = readFields(request.body, {
      kind: oneOf('trailer_damage', 'seal_mismatch', 'seal_broken', 'freight_damage', 'other'),
      stop_sequence: clearable(whole({ min: 1 })),
      trailer_number: code,
      expected_seal: code,
      found_seal: code,
      note: clearable(text({ max: 1000 })),
    });
    // Only the company is noted, once for each report, so it can stand in the list several times.
    // The details go back in the answer.
    if (exception.kind !== 'other') exceptionCompanies(state).push(company);
    return reply.code(201).send({ data: { ulid: randomUUID(), ...exception } });
  });
}
