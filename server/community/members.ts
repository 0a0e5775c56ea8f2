/*
 * Holds what the community routes share: the path prefix, the form of an author, the lists of
 * blocks and reports, and a helper that removes from a list. A block is a pair of the blocker's
 * ulid and the blocked member, kept in one list for all users.
 */
import { type Person, samplePeople, userUlid } from '../account/people';
import type { State } from '../account/state';
import { kept, type Run } from '../http/kept';

export const COMMUNITY = '/api/v1/community';

/** Whoever writes in the community. The authors of the sample posts have no account. */
export type Member = { ulid: string; name: string; level: number };

export const memberOf = (person: Person): Member => ({
  ulid: userUlid(person),
  name: person.nickname ?? person.name,
  level: 1,
});

/** With the name and picture that the account has now. */
export function authorRecord(state: State, member: Member, origin: string) {
  // An author without an account, such as those of the sample posts, is shown as stored and
  // without a picture.
  const person = state.people.find((one) => userUlid(one) === member.ulid);
  const { ulid, name, level } = person ? memberOf(person) : member;
  const avatar_url = person?.avatar ? `${origin}/avatars/${person.avatar.key}` : null;
  return { user_ulid: ulid, display_name: name, avatar_url, level };
}

export const blocksOf = kept((): { by: string; member: Member }[] =>
  samplePeople()
    .filter((person) => person.ownsEquipment)
    .map((person) => ({ by: userUlid(person), member: { ulid: 'U9', name: 'Rex D.', level: 1 } })),
);

export const hasBlocked = (run: Run, by: string, other: string): boolean =>
  blocksOf(run).some((block) => block.by === by && block.member.ulid === other);

/**
 * Looks both ways, for cases where a block by either side must keep the two apart.
 */
export const hasEitherBlocked = (run: Run, one: string, other: string): boolean =>
  hasBlocked(run, one, other) || hasBlocked(run, other, one);

export function block(run: Run, by: string, member: Member): void {
  // Blocking the same member again adds no second entry.
  if (!hasBlocked(run, by, member.ulid)) blocksOf(run).push({ by, member });
}

/** What the moderators would read. */
export const reportsOf = kept((): object[] => []);

/**
 * Empties and refills the same array, so everyone who holds it sees the change. The filter runs
 * before the splice, as its result is an argument.
 */
export function remove<Entry>(list: Entry[], isDue: (entry: Entry) => boolean): void {
  list.splice(0, list.length, ...list.filter((entry) => !isDue(entry)));
}
