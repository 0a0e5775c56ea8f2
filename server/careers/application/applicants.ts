/*
 * Gives each person a dossier and a list of onboardings, made from their account. The demo driver
 * and owner also get filled-in answers and two sample onboardings; other people get their name,
 * birth date and phone only. Dates are counted back from the demo's present, so the samples don't
 * age. `startOnboarding` changes the list it is given, so it needs the person's own array and not
 * a copy.
 */
import { randomUUID } from 'node:crypto';
import { day } from '@/demo/dates';
import type { Person } from '../../account/people';
import { contactsFor, homeOf, LICENCE } from '../../account/sampleDriver';
import { keptForEach } from '../../http/kept';
import type { Answers } from './answers';
import { newOnboarding, type Onboarding } from './onboarding';

/**
 * Gives a month such as '2025-03'. Years are taken as 365 days and rounded to whole days: 0.8 goes
 * back 292 days.
 */
const yearsAgo = (years: number) => day(Math.round(-365 * years)).slice(0, 7);

/**
 * `to` null means that the job still goes on. The two sample jobs meet at 0.8 years, so one ends
 * in the month in which the other begins and the history has no gap.
 */
const employer = (name: string, address: string, from: number, to: number | null, reason: string | null) => ({
  name,
  address,
  phone: '(312) 555-0190',
  email: null,
  usdot: 2617730,
  position: 'OTR driver',
  from: yearsAgo(from),
  to: to === null ? null : yearsAgo(to),
  reason,
  fmcsr: true,
  safety_sensitive: true,
});

/** All but the earlier addresses and the drug and alcohol questions, which are left to try. */
function sampleAnswers(person: Person): Answers {
  const { street, city, state, zip } = homeOf(person);
  // Only the first contact is used. If there is none, the emergency name and phone stay undefined.
  const [contact] = contactsFor(person);
  return {
    ssn_last4: '4821',
    address_street: street,
    address_city: city,
    address_state: state,
    address_zip: zip,
    address_since: yearsAgo(1.2),
    emergency_name: contact?.name,
    emergency_phone: contact?.phone,
    emergency_relation: 'Spouse',
    first_cdl: yearsAgo(9),
    first_cdl_state: 'IN',
    license_denied: false,
    license_denied_details: null,
    licenses: [
      { state, number: LICENCE.number, class: LICENCE.class, endorsements: 'N, T', expires: LICENCE.expires_at },
    ],
    experience: {
      ts: { type: 'Dry van, reefer', from: yearsAgo(8), to: yearsAgo(0), miles: 840_000 },
      st: { type: 'Box truck', from: yearsAgo(9), to: yearsAgo(8), miles: 45_000 },
    },
    accidents_none: true,
    accidents: [],
    convictions_none: false,
    convictions: [{ date: day(-500), violation: 'Speeding, 8 over', state: 'IN', cmv: false, penalty: '$150 fine' }],
    employers: [
      employer('Northline Freight LLC', '2200 Canal Road, Chicago, IL', 0.8, null, null),
      employer('Copper Basin Transport', '75 Foundry Street, Gary, IN', 2.5, 0.8, 'More time at home'),
    ],
  };
}

/** One under way and one that is finished. */
const sampleOnboardings = (): Onboarding[] => [
  {
    ...newOnboarding('OB1', 'copper-ridge', 'company_driver'),
    forms: { preferences: { values: { start_date: day(14), home_time: 'weekly', has_twic: false }, isDone: true } },
    papers: { cdl: 'accepted', medical_card: 'review' },
  },
  {
    ...newOnboarding('OB2', 'northline', 'company_driver'),
    forms: {
      preferences: { values: { start_date: day(-280), home_time: 'otr', has_twic: false }, isDone: true },
      references: { values: { references: [{ name: 'Lena Ortiz', phone: '(219) 555-0166' }] }, isDone: true },
    },
    papers: { cdl: 'accepted', medical_card: 'accepted' },
    status: 'signed',
    applyingAs: 'company_driver',
  },
];

/** A person's dossier and onboardings. Everybody starts with what the account knows. */
export const applicantOf = keptForEach((person: Person) => {
  const { name, email, dob, phone } = person;
  // The first word is the first name and the rest the last name: 'Ana Maria Lopez' gives 'Ana' and
  // 'Maria Lopez'. A name of one word leaves the last name empty.
  const [first_name, ...rest] = name.split(' ');
  // The pattern is anchored at both ends, so only these two exact addresses get the samples.
  const hasSamples = /^(driver|owner)@tarvelo\.example$/.test(email);
  // `sampleAnswers` is spread over this later, which replaces the null in `ssn_last4` for the
  // sample people.
  const dossier: Answers = { first_name, last_name: rest.join(' '), dob, phone, ssn_last4: null };
  return {
    dossier: hasSamples ? { ...dossier, ...sampleAnswers(person) } : dossier,
    onboardings: hasSamples ? sampleOnboardings() : [],
  };
});

export function startOnboarding(onboardings: Onboarding[], code: Onboarding['carrier'], type: string): Onboarding {
  // Whoever opens the link a second time goes on where they were.
  const known = onboardings.find(({ carrier }) => carrier === code);
  // The known onboarding comes back unchanged, whatever its status, and a different `type` is
  // ignored. A person therefore gets no second onboarding with the same carrier here.
  if (known) return known;
  const onboarding = newOnboarding(randomUUID(), code, type);
  // Puts the newest first in the caller's array, which is how the onboarding is kept.
  onboardings.unshift(onboarding);
  return onboarding;
}
