/*
 * Finds out who sends a request and for which company they act. The bearer token leads through
 * `state.sessions` to an id, and the id to a person. `signedIn` throws when that path breaks off,
 * while `senderOf` leaves the gap to its caller.
 */
import type { FastifyRequest } from 'fastify';
import { forbidden, unauthenticated } from '../http/refusal';
import type { Membership, Person } from './people';
import { findPerson, type State } from './state';

/**
 * The scheme matches in either case, so `bearer abc` gives `abc`. A missing header or another
 * scheme gives undefined.
 */
const tokenOf = (request: FastifyRequest) => /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1];

export function endSession(state: State, request: FastifyRequest) {
  state.sessions.delete(tokenOf(request) ?? '');
}

/** Whose token the request carries, if anyone's. */
export const senderOf = (state: State, request: FastifyRequest): Person | undefined =>
  findPerson(state, state.sessions.get(tokenOf(request) ?? ''));

export function signedIn(state: State, request: FastifyRequest): Person {
  const person = senderOf(state, request);
  if (!person) throw unauthenticated();
  return person;
}

/**
 * A membership with another status counts as none, even in the person's current company.
 */
export const activeMembership = (person: Person, ulid: unknown): Membership | undefined =>
  person.memberships.find(({ company, status }) => company.ulid === ulid && status === 'active');

/** In the company that the request names, else in the person's current one. Refuses a company that isn't theirs. */
export function membershipFor(person: Person, request: FastifyRequest): Membership | undefined {
  const named = request.headers['x-company-id'];
  if (!named) return activeMembership(person, person.currentCompany);
  const membership = activeMembership(person, named);
  if (!membership) throw forbidden('You are not a member of this company.');
  return membership;
}
