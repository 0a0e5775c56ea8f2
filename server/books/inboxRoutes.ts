/*
 * Lets a person see their inbox, replace its address, open an email and dismiss it. Each handler
 * starts from the signed-in person's own inbox, so the id of an email is looked up there and
 * nowhere else. Changes are written straight into the kept objects and show in the next listing.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { invalid } from '../http/refusal';
import { type Email, findEmail, inboxOf, isOpen, newAddress } from './inbox';

const PATH = '/api/v1/personal/inbox';

type OfEmail = { Params: { id: string } };

const summaryOf = ({ draft, duplicate_of, attachments, forwarding_link, ...email }: Email) => ({
  ...email,
  carrier_name: draft?.carrier_name ?? null,
  period_end: draft?.period_end ?? null,
  net_cents: draft?.net_cents ?? null,
  is_duplicate: duplicate_of !== null,
});

/** The address to which pay statements are forwarded, and what came in there. */
export function inboxRoutes(app: FastifyInstance, { state }: RouteContext) {
  const inboxFor = (request: FastifyRequest) => inboxOf(state, signedIn(state, request));

  app.get(PATH, async (request) => {
    const { address, emails } = inboxFor(request);
    return { address, needs_action: emails.filter(isOpen).length, data: emails.map(summaryOf) };
  });

  app.post(`${PATH}/address`, async (request) => {
    // The old address is overwritten, while the emails received so far stay.
    const { address } = Object.assign(inboxFor(request), { address: newAddress() });
    return { address };
  });

  app.get<OfEmail>(`${PATH}/:id`, async (request) => {
    const email = findEmail(inboxFor(request), request.params.id);
    // The email is spread last to bring back the draft, attachments and forwarding link that the
    // summary leaves out.
    return { data: { ...summaryOf(email), ...email } };
  });

  app.post<OfEmail>(`${PATH}/:id/dismiss`, async (request, reply) => {
    const email = findEmail(inboxFor(request), request.params.id);
    if (email.status === 'confirmed') throw invalid({ inbox: ['This statement has been saved already.'] });
    // The email stays in the list, but its new status no longer counts as open. Dismissing it
    // again succeeds as well.
    Object.assign(email, { status: 'dismissed', draft: null, attachments: [], duplicate_of: null });
    return reply.code(204).send();
  });
}
