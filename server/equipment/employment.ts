/*
 * Keeps records apart by state, person and company, made when first asked for. Later requests get
 * the same object, so a route can change it in place and the change lasts.
 */
import type { FastifyRequest } from 'fastify';
import type { Membership, Person } from '../account/people';
import { membershipFor, signedIn } from '../account/signedIn';
import type { State } from '../account/state';
import { keptForEach } from '../http/kept';

/** Like `keptForEach`, but with separate records for each company of a person, and for work without one. */
export function keptForEachCompany<Records>(create: (person: Person, membership?: Membership) => Records) {
  const recordsOf = keptForEach(() => new Map<string, Records>());
  return (state: State, request: FastifyRequest): Records => {
    const person = signedIn(state, request);
    const membership = membershipFor(person, request);
    const all = recordsOf(state, person);
    const company = membership?.company.ulid ?? '';
    // A null from `create` does not count as kept, so it is asked again at the next request.
    const records = all.get(company) ?? create(person, membership);
    all.set(company, records);
    return records;
  };
}

/**
 * As a type guard it also spares the callers a check of their own that there is a membership.
 */
export const drivesFor = (membership?: Membership): membership is Membership =>
  membership?.roles.includes('driver') ?? false;
