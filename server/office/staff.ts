import type { FastifyRequest } from 'fastify';
import type { Person } from '../account/people';
import { activeMembership, membershipFor, signedIn } from '../account/signedIn';
import type { State } from '../account/state';
import { forbidden } from '../http/refusal';

export const DRIVERS = ['driver'];
/** They see money, and decide on expenses and advances. */
export const DECIDERS = ['owner', 'admin', 'accountant'];
export const OFFICE = [...DECIDERS, 'dispatcher'];

export const hasRole = (person: Person, company: string, roles: string[]): boolean =>
  activeMembership(person, company)?.roles.some((role) => roles.includes(role)) ?? false;

export const membersOf = (state: State, company: string, roles: string[]): Person[] =>
  state.people.filter((person) => hasRole(person, company, roles));

/** Who asks and for which company; refused unless they have one of the roles there. */
export function signedInAs(roles: string[], state: State, request: FastifyRequest) {
  const person = signedIn(state, request);
  const company = membershipFor(person, request)?.company.ulid;
  if (!company || !hasRole(person, company, roles)) throw forbidden();
  return { person, company };
}
