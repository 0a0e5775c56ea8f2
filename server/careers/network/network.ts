import { randomUUID } from 'node:crypto';
import { connectionRequestsFixture, connectionsFixture, recommendationsFixture } from '@/demo/fixtures/network';
import { hasRecords, type Person, samplePeople, userUlid } from '../../account/people';
import type { State } from '../../account/state';
import { kept } from '../../http/kept';

/** Somebody in the network. A sample acquaintance has no account, and so no id. */
export type Member = { id: number | null; ulid: string; name: string; phone: string };

/** A request until `to` accepts it, a connection from then on. */
type Link = { ulid: string; from: Member; to: Member; isAccepted: boolean; from_invite: boolean };

type Recommendation = {
  ulid: string;
  author: string;
  /** The ulids of who wrote it and whom it is about. */
  by: string | null;
  about: string;
  relation: string;
  text: string;
  hidden: boolean;
};

export const memberOf = (person: Person): Member => ({
  id: person.id,
  ulid: userUlid(person),
  name: person.name,
  phone: person.phone ?? '',
});

export const networkOf = kept(() => {
  const veterans = samplePeople().filter(hasRecords).map(memberOf);
  const sampleLinks = (samples: readonly (Omit<Member, 'id'> & { from_invite?: boolean })[], isAccepted: boolean) =>
    veterans.flatMap((to) =>
      samples.map(({ ulid, name, phone, from_invite = false }): Link => {
        // The samples name a connection by the other driver's ulid, and a request by its own.
        const from = { id: null, ulid: isAccepted ? ulid : `U_${ulid}`, name, phone };
        return { ulid, from, to, isAccepted, from_invite };
      }),
    );
  return {
    links: [...sampleLinks(connectionsFixture.data, true), ...sampleLinks(connectionRequestsFixture.data, false)],
    recommendations: veterans.flatMap(({ ulid: about }) =>
      recommendationsFixture.data.map((sample): Recommendation => ({ ...sample, by: null, about })),
    ),
    /** The id of who sent the invite, by the id of who joined with it. */
    inviters: new Map<number, number>(),
  };
});

export const linkBetween = (state: State, one: string, other: string) =>
  networkOf(state).links.find(
    ({ from, to }) => (from.ulid === one && to.ulid === other) || (from.ulid === other && to.ulid === one),
  );

/** Asks for a connection, unless the two have one or a request already. */
export function requestConnection(state: State, from: Person, to: Person, from_invite = false): boolean {
  if (linkBetween(state, userUlid(from), userUlid(to))) return false;
  networkOf(state).links.push({
    ulid: randomUUID(),
    from: memberOf(from),
    to: memberOf(to),
    isAccepted: false,
    from_invite,
  });
  return true;
}

export const inviteCodeOf = ({ id }: Person) => `TRV${String(id).padStart(5, '0')}`;

export const ownerOfCode = (state: State, code = '') =>
  state.people.find((person) => inviteCodeOf(person) === code.toUpperCase());

/** An account is credited to one inviter only, and never to itself. Gives true when this call has done it. */
export function creditInvite(state: State, person: Person, code: string | undefined): boolean {
  const { inviters } = networkOf(state);
  const inviter = ownerOfCode(state, code);
  if (!inviter || inviter === person || inviters.has(person.id)) return false;
  inviters.set(person.id, inviter.id);
  requestConnection(state, person, inviter, true);
  return true;
}
