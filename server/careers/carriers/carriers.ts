/*
 * Builds a person's carriers from sample data and derives the policy rows shown for them.
 * `carriersOf` keeps one list for each person, so acknowledgments and reviews written into it
 * last. The rows are worked out from `acknowledged` at each call and so follow those changes.
 */
import { dayAt } from '@/demo/dates';
import { carrierDetailsFixture } from '@/demo/fixtures/carriers';
import { hasRecords, type Person } from '../../account/people';
import { keptForEach } from '../../http/kept';

type Policy = {
  ulid: string;
  title: string;
  current: number;
  /** By version; old ones may be gone. */
  texts: Record<number, string>;
  /** When the driver acknowledged a version. */
  acknowledged: Record<number, string>;
};

type Review = { rating: number; text: string; hidden: boolean };

/**
 * A function and not a constant, so that each carrier gets its own `acknowledged` objects and an
 * acknowledgment for one does not show at another.
 */
const currentPolicies = (): Policy[] => [
  {
    ulid: 'POL1',
    title: 'Cell Phone & Distracted Driving Policy',
    current: 2,
    texts: { 2: 'No driver holds a phone while driving, not even at a red light, as 49 CFR 392.82 requires.' },
    acknowledged: { 2: dayAt(-200, 10) },
  },
  {
    ulid: 'POL2',
    title: 'Seat Belt Policy',
    current: 1,
    texts: { 1: 'Every driver and passenger wears a seat belt whenever the truck moves, as 49 CFR 392.16 requires.' },
    acknowledged: {},
  },
  {
    ulid: 'POL3',
    title: 'Passenger Policy',
    current: 2,
    texts: {
      1: 'No passenger rides in a company truck.',
      2: 'One passenger of 12 years or older may ride along with the written consent of the safety office.',
    },
    acknowledged: { 1: dayAt(-260, 8) },
  },
];

const formerPolicies = (): Policy[] => [
  { ulid: 'POL9', title: 'Drug & Alcohol Policy', current: 3, texts: {}, acknowledged: { 3: dayAt(-880, 9) } },
];

/** Every company that a person drives for, with sample papers, and a former one for those who have a past. */
export const carriersOf = keptForEach((person: Person) => {
  const { CAR1: current, CAR2: former } = carrierDetailsFixture;
  // Each active driver membership takes the sample papers of `CAR1` under its own `ulid` and name.
  // A trailing `LLC` or `Inc` is cut from `name` and stays in `legal_name`.
  const active = person.memberships
    .filter(({ roles, status }) => status === 'active' && roles.includes('driver'))
    .map(({ company: { ulid, name } }) => ({
      ...current.data,
      ulid,
      name: name.replace(/ (LLC|Inc)$/, ''),
      legal_name: name,
      policies: currentPolicies(),
    }));
  const past = hasRecords(person) ? [{ ...former.data, policies: formerPolicies() }] : [];
  return [...active, ...past].map((carrier) => ({ ...carrier, review: null as Review | null }));
});

/**
 * `acknowledged_at` is about the version asked for, `needs_acknowledgment` about the current one,
 * so an old version can show a date and still report that one is due.
 */
export const policyVersion = ({ ulid, title, current, acknowledged }: Policy, version: number) => ({
  ulid,
  title,
  version,
  acknowledged_at: acknowledged[version] ?? null,
  needs_acknowledgment: !acknowledged[current],
});

/** Names the version that was acknowledged last, or else the current one. */
export function policyRow(policy: Policy) {
  // Integer keys are listed in ascending order, so the last is the highest. `POL3`, acknowledged
  // at 1 with 2 current, gives 1; `POL2`, not acknowledged, gives its current version, 1.
  const version = Number(Object.keys(policy.acknowledged).at(-1) ?? policy.current);
  return { ...policyVersion(policy, version), current_version: policy.current, has_text: version in policy.texts };
}
