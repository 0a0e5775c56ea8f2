/*
 * Serves carriers from the signed-in driver's own list and records policy acknowledgments and
 * reviews. As each lookup starts from that list, a carrier outside it is refused. Changes are
 * written into the listed objects, where later requests read them. Papers are answered with one
 * sample PDF once the requested one is found.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { clearable, optional, readFields, stars, text, whole } from '../../http/fields';
import { forbidden, notFound } from '../../http/refusal';
import { found, type OfOne } from '../../http/rows';
import { carriersOf, policyRow, policyVersion } from './carriers';

type OfPart = { Params: { ulid: string; part: string } };

const CARRIERS = '/api/v1/personal/carriers';
const SAMPLE_PDF = 'files/statement.pdf';

/** The carriers that a driver drives or drove for: their papers and policies, and the driver's review of each. */
export function carrierRoutes(app: FastifyInstance, { state }: RouteContext) {
  const listOf = (request: FastifyRequest) => carriersOf(state, signedIn(state, request));
  const find = (request: FastifyRequest<OfOne>) => found(listOf(request), request.params.ulid);

  // The long lists and the review are taken out by name and `summary` keeps the rest, so a field
  // added to a carrier shows up here unless it is named too.
  app.get(CARRIERS, async (request) => ({
    data: listOf(request).map(({ company_documents, policies, dna_receipts, my_documents, review, ...summary }) => ({
      ...summary,
      documents_count: company_documents.length,
    })),
  }));

  app.get<OfOne>(`${CARRIERS}/:ulid`, async (request) => {
    const { review: _, policies, ...carrier } = find(request);
    return { data: { ...carrier, policies: policies.map(policyRow) } };
  });

  app.get<OfPart>(`${CARRIERS}/:ulid/policies/:part`, async (request) => {
    const policy = found(find(request).policies, request.params.part);
    // Without a `version` the current one is read. For a policy at version 3, 1 to 3 are allowed
    // and 4 is not found; an allowed version whose text is gone gets `body: null`.
    const { version = policy.current } = readFields(request.query, { version: optional(whole()) });
    if (version < 1 || version > policy.current) throw notFound();
    return { data: { ...policyVersion(policy, version), body: policy.texts[version] ?? null } };
  });

  app.post<OfOne>('/api/v1/driver/policies/:ulid/acknowledge', async (request) => {
    // Policies of different carriers can share a `ulid`, so the header has to say for whom the
    // driver acknowledges.
    const carrier = listOf(request).find(({ ulid }) => ulid === request.headers['x-company-id']);
    if (!carrier) throw forbidden('You do not drive for this company.');
    const { acknowledged, current } = found(carrier.policies, request.params.ulid);
    // `??=` keeps the time of the first acknowledgment when the request is repeated.
    acknowledged[current] ??= new Date().toISOString();
    return { version: current };
  });

  app.get<OfPart>(`${CARRIERS}/:ulid/documents/:part`, async (request, reply) => {
    // Called for its refusal: the PDF is the same whichever document is asked for.
    found(find(request).company_documents, request.params.part);
    return reply.sendFile(SAMPLE_PDF);
  });

  app.get<OfPart>(`${CARRIERS}/:ulid/dna-receipts/:part`, async (request, reply) => {
    found(find(request).dna_receipts, request.params.part);
    return reply.sendFile(SAMPLE_PDF);
  });

  app.get<OfPart>(`${CARRIERS}/:ulid/signed/:part`, async (request, reply) => {
    if (!find(request).my_documents.some(({ key }) => key === request.params.part)) throw notFound();
    return reply.sendFile(SAMPLE_PDF);
  });

  app.get<OfOne>(`${CARRIERS}/:ulid/review`, async (request) => ({ data: find(request).review }));

  app.put<OfOne>(`${CARRIERS}/:ulid/review`, async (request) => {
    const carrier = find(request);
    const given = readFields(request.body, {
      rating: stars,
      pay: clearable(stars),
      home_time: clearable(stars),
      equipment: clearable(stars),
      dispatch: clearable(stars),
      text: text({ min: 30, max: 2000 }),
    });
    // The new review replaces the old one whole, and `hidden` is set here, not taken from the
    // body.
    carrier.review = { ...given, hidden: false };
    return { data: carrier.review };
  });

  app.delete<OfOne>(`${CARRIERS}/:ulid/review`, async (request, reply) => {
    find(request).review = null;
    return reply.code(204).send();
  });
}
