/*
 * Checks a driver's call for help and answers with how many other people hold a dispatching role
 * in the same company. Membership is settled before the body is read, so a caller without a
 * company is refused even when the fields are wrong too.
 */
import type { FastifyInstance } from 'fastify';
import { activeMembership, membershipFor, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, flag, number, oneOf, readFields, text } from '../http/fields';
import { forbidden } from '../http/refusal';

const DISPATCHERS = ['owner', 'admin', 'dispatcher'];

/** A driver's call for help. Nobody is told here: the answer counts the others who dispatch for the company. */
export function roadsideRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post('/api/v1/driver/roadside', async (request) => {
    const driver = signedIn(state, request);
    const membership = membershipFor(driver, request);
    if (!membership) throw forbidden('You are not a member of a company.');
    // Called only for its refusals: the checked values are neither kept nor returned.
    readFields(request.body, {
      kind: oneOf('breakdown', 'tire', 'towing', 'accident', 'other'),
      note: clearable(text({ max: 500 })),
      lat: clearable(number({ min: -90, max: 90 })),
      lng: clearable(number({ min: -180, max: 180 })),
      address: clearable(text()),
      can_move: clearable(flag),
      unit: clearable(text()),
    });
    // The caller is left out by object identity, so `signedIn` must hand out the same object that
    // `state.people` holds.
    const reached = state.people.filter(
      (person) =>
        person !== driver &&
        activeMembership(person, membership.company.ulid)?.roles.some((role) => DISPATCHERS.includes(role)),
    );
    return { data: { notified: reached.length } };
  });
}
