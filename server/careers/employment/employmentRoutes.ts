/*
 * Lets a signed-in driver list, add and delete past employers. One list is kept for each person,
 * so the handlers alter that array in place; a changed copy would be lost. Entries added here
 * start unverified, which is what allows them to be deleted again.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { employmentsFixture } from '@/demo/fixtures/network';
import { hasRecords, type Person } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { clearable, day, oneOf, readFields, text } from '../../http/fields';
import { keptForEach } from '../../http/kept';
import { forbidden, invalid } from '../../http/refusal';
import { found, type OfOne } from '../../http/rows';

const EMPLOYMENTS = '/api/v1/personal/employments';

/**
 * The spread copies the fixture's list, so adding or deleting for one person leaves the lists of
 * others alone.
 */
const employmentsOf = keptForEach((person: Person): { ulid: string; verified: boolean }[] =>
  hasRecords(person) ? [...employmentsFixture.data] : [],
);

/** A driver's past employers. */
export function employmentRoutes(app: FastifyInstance, { state }: RouteContext) {
  const listOf = (request: FastifyRequest) => employmentsOf(state, signedIn(state, request));

  app.get(EMPLOYMENTS, async (request) => ({ data: listOf(request) }));

  app.post(EMPLOYMENTS, async (request, reply) => {
    const entries = listOf(request);
    const given = readFields(request.body, {
      company: text(),
      position: clearable(text()),
      driver_type: clearable(oneOf('company', 'owner_operator', 'lease_operator')),
      from_on: day,
      to_on: clearable(day),
      reason_for_leaving: clearable(text()),
    });
    // One day may be both first and last, and an entry without a last day skips this check.
    if (given.to_on && given.to_on < given.from_on) throw invalid({ to_on: ['The last day lies before the first.'] });
    // `verified` comes after `given`, so a body cannot set it.
    const entry = { ulid: randomUUID(), ...given, verified: false };
    entries.unshift(entry);
    return reply.code(201).send({ data: entry });
  });

  app.delete<OfOne>(`${EMPLOYMENTS}/:ulid`, async (request, reply) => {
    const entries = listOf(request);
    const entry = found(entries, request.params.ulid);
    if (entry.verified) throw forbidden('A verified entry cannot be deleted.');
    entries.splice(entries.indexOf(entry), 1);
    return reply.code(204).send();
  });
}
