/*
 * Serves two separate sets of checks: a person's own uploads, kept as one list for each person,
 * and the checks of papers that belong to a load, kept in one map. Each handler gets its list or
 * load by way of the request first, and only then looks up an id in it. Creating and deleting
 * change the kept list or map in place, which is how later requests see the result.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { PersonalCheck, RateConCheck } from '@/features/loads/ratecon/records';
import { hasRecords, type Person } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { kept, keptForEach } from '../../http/kept';
import { fileOf } from '../../http/received';
import { notFound } from '../../http/refusal';
import { found } from '../../http/rows';
import { loadsFor } from '../loads';
import { checkForLoad, checkOfFile, sampleChecks } from './checks';

/**
 * A person without records starts with an empty list instead of the samples.
 */
const personalChecks = keptForEach((person: Person) => (hasRecords(person) ? sampleChecks() : []));
/**
 * The keys join the ulids of load and document, as paperOf below builds them.
 */
const loadChecks = kept(() => new Map<string, RateConCheck>());

type ById = { Params: { id: string } };
type OfLoad = { Params: { load: string; document: string } };

/** Checks of rate confirmations. Each is for the driver alone who asked for it. */
export function rateConRoutes(app: FastifyInstance, { state }: RouteContext) {
  const checksOf = (request: FastifyRequest) => personalChecks(state, signedIn(state, request));
  const placeOf = (request: FastifyRequest<ById>, checks: PersonalCheck[]) => {
    const place = checks.findIndex(({ ulid }) => ulid === request.params.id);
    // The search covers only the caller's own list, so another person's check looks the same as
    // one that doesn't exist. Throwing here also protects the delete: splice with -1 would remove
    // the last check.
    if (place < 0) throw notFound();
    return place;
  };

  const list = '/api/v1/personal/ratecon-checks';
  app.get(list, async (request) => ({ data: checksOf(request), quota: { remaining: 7, limit: 10 } }));
  app.post(list, async (request, reply) => {
    const checks = checksOf(request);
    const check = checkOfFile(fileOf(request.form));
    // New checks go to the front, so the list stays newest first.
    checks.unshift(check);
    return reply.code(201).send({ data: check });
  });
  app.get<ById>(`${list}/:id`, async (request) => {
    const checks = checksOf(request);
    return { data: checks[placeOf(request, checks)] };
  });
  app.delete<ById>(`${list}/:id`, async (request, reply) => {
    const checks = checksOf(request);
    checks.splice(placeOf(request, checks), 1);
    return reply.code(204).send();
  });

  const ofLoad = '/api/v1/driver/loads/:load/documents/:document/ratecon-check';
  /** The load, and the name under which the check of its paper is kept. */
  const paperOf = (request: FastifyRequest<OfLoad>) => {
    const load = found(loadsFor(state, request), request.params.load);
    const { document } = request.params;
    // Documents are typed as plain objects, so the check for a ulid has to come before the
    // comparison. A paper must be on this very load, or no check is read or made for it.
    if (!load.documents.some((paper) => 'ulid' in paper && paper.ulid === document)) throw notFound();
    return { load, key: `${load.ulid} ${document}` };
  };
  // A paper that is there but was never checked answers with null data, not with a 404.
  app.get<OfLoad>(ofLoad, async (request) => ({ data: loadChecks(state).get(paperOf(request).key) ?? null }));
  app.post<OfLoad>(ofLoad, async (request, reply) => {
    const { load, key } = paperOf(request);
    const check = checkForLoad(load.rate_cents);
    // Asking again replaces the earlier check under the same key.
    loadChecks(state).set(key, check);
    return reply.code(201).send({ data: check });
  });
}
