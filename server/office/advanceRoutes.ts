/*
 * Lets a driver list their advances and ask for a new one at the company the request is made for.
 * A new request is checked, put into the shared list that the office decides on, and announced to
 * the people who may decide. The driver later sees the decision on the same entry.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Person } from '../account/people';
import type { RouteContext } from '../account/state';
import { clearable, readFields, text, whole } from '../http/fields';
import { invalid } from '../http/refusal';
import { notify } from '../notifications/notices';
import { type Advance, allAdvances } from './advances';
import { DECIDERS, DRIVERS, membersOf, signedInAs } from './staff';

const ADVANCES = '/api/v1/driver/advances';

/**
 * Drops the two fields that serve only to find an advance; both the list and the answer to a new
 * request go through here.
 */
const shown = ({ company: _, driverId: __, ...advance }: Advance) => advance;

/** A company driver's requests for an advance on their pay. */
export function advanceRoutes(app: FastifyInstance, { state }: RouteContext) {
  // Both person and company must match, so a driver with two companies sees a separate list at
  // each.
  const advancesOf = ({ person, company }: { person: Person; company: string }) =>
    allAdvances(state).filter((advance) => advance.driverId === person.id && advance.company === company);

  app.get(ADVANCES, async (request) => ({ data: advancesOf(signedInAs(DRIVERS, state, request)).map(shown) }));

  app.post(ADVANCES, async (request, reply) => {
    const { person, company } = signedInAs(DRIVERS, state, request);
    const { amount_cents, reason = null } = readFields(request.body, {
      amount_cents: whole({ min: 1 }),
      reason: clearable(text({ max: 1000 })),
    });
    // Only a pending request at this company blocks a new one; decided ones do not. No await
    // stands between this check and the insertion below, so two requests cannot both slip past it.
    if (advancesOf({ person, company }).some(({ status }) => status === 'pending')) {
      throw invalid({ amount_cents: ['You already have a request that waits for a decision.'] });
    }
    const advance: Advance = {
      ulid: randomUUID(),
      company,
      driverId: person.id,
      amount_cents,
      reason,
      requested_at: new Date().toISOString(),
      status: 'pending',
      decision_note: null,
    };
    // The list is newest first, so a new advance goes to the front.
    allAdvances(state).unshift(advance);
    // Dispatchers are not told: they see the queue but are not among DECIDERS.
    for (const decider of membersOf(state, company, DECIDERS)) {
      notify(
        state,
        decider,
        'approval_requested',
        'An advance waits for approval',
        `${person.name} asks for an advance.`,
      );
    }
    return reply.code(201).send({ data: shown(advance) });
  });
}
