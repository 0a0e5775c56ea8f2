/*
 * Describes the sections of a driver's dossier in one table and derives from it the checks, the
 * changes to save and the completeness. `readSections` judges a request body and stores nothing
 * itself, while `dossierRecord` and `missingIn` judge the data on file through `isComplete`. The
 * two views differ: a section can pass its checks and still be incomplete. The order of `SECTIONS`
 * is also the order in which sections and problems are reported.
 */
import { demoDateShift } from '@/demo/dates';
import { clearable, email, oneOf, optional, text } from '../../http/fields';
import { today } from '../../http/today';
import {
  type Answers,
  answersIn,
  KINDS,
  type Problems,
  problemsIn,
  problemsInRows,
  type Readers,
  rowsIn,
  STATES,
} from './answers';

const { text: line, textarea, date, bool, month, tel, ssn, state, count } = KINDS;

const OPTIONS = {
  license_classes: ['A', 'B', 'C'],
  experience: { ts: 'Tractor and semi-trailer', st: 'Straight truck', dbl: 'Doubles or triples', other: 'Other' },
  states: STATES,
};

type Section = {
  fields?: Readers;
  /** They stand under the section's own key. */
  rows?: { fields: Readers; min?: number; max: number };
  problems?: (body: Answers, onFile: Answers) => Problems;
  isComplete: (data: Answers) => boolean;
  /** Said to somebody who applies without it. */
  missing: string;
};

/**
 * An empty list counts only with its `_none` mark: `accidents_none: true` completes `accidents`
 * without rows. Sections that declare no such field, like `licenses`, need at least one row.
 */
const hasRows = (key: string) => (data: Answers) => data[`${key}_none`] === true || rowsIn(data[key]).length > 0;

const STINT = {
  label: clearable(line),
  type: clearable(line),
  from: clearable(month),
  to: clearable(month),
  miles: clearable(count),
};

const SECTIONS: Record<string, Section> = {
  personal: {
    fields: {
      first_name: line,
      middle_name: clearable(line),
      last_name: line,
      other_names: clearable(line),
      dob: date,
      ssn: optional(ssn),
      phone: tel,
      address_street: line,
      address_city: line,
      address_state: state,
      address_zip: line,
      address_since: month,
      emergency_name: line,
      emergency_phone: tel,
      emergency_relation: clearable(line),
    },
    // Demands an SSN only while no last four digits are on file. The reader in `fields` is
    // optional, so this is the check that catches a first save without one.
    problems: (body, onFile) => (onFile.ssn_last4 ? {} : problemsIn(body, { ssn })),
    isComplete: (data) => Boolean(data.ssn_last4),
    missing: 'Fill in your personal information.',
  },
  addresses: {
    rows: { max: 10, fields: { street: line, city: line, state, zip: clearable(line), from: month, to: month } },
    // Rows are not needed once the driver has been at the present address for about three years.
    // The dates compare as text, year first: against a limit of 2022-06-16, `2022-06` passes and
    // `2022-07` does not. Without `address_since`, today stands in and lies after the limit, so
    // rows are needed.
    isComplete: (data) =>
      hasRows('addresses')(data) || String(data.address_since ?? today()) <= demoDateShift(today(), -3 * 365),
    missing: 'Add your addresses of the past 3 years.',
  },
  licenses: {
    fields: {
      first_cdl: month,
      first_cdl_state: state,
      license_denied: bool,
      license_denied_details: clearable(textarea),
    },
    rows: {
      min: 1,
      max: 10,
      fields: {
        state,
        number: text({ min: 5, max: 20 }),
        class: oneOf(...OPTIONS.license_classes),
        endorsements: clearable(line),
        expires: date,
      },
    },
    // `fields` lets the details be empty; after a denial this stricter reader demands them.
    problems: (body) => (body.license_denied ? problemsIn(body, { license_denied_details: textarea }) : {}),
    isComplete: hasRows('licenses'),
    missing: 'Add your license.',
  },
  experience: {
    // Stints stand by kind in one object, so each is checked with `STINT` under its own prefix: a
    // bad `miles` in `dbl` becomes `experience.dbl.miles`.
    problems: ({ experience }) =>
      Object.assign(
        {},
        ...Object.entries(answersIn(experience)).map(([kind, stint]) =>
          problemsIn(stint, STINT, `experience.${kind}.`),
        ),
      ),
    isComplete: ({ experience }) => Object.values(answersIn(experience)).some((stint) => answersIn(stint).type),
    missing: 'Add your driving experience.',
  },
  accidents: {
    fields: { accidents_none: bool },
    rows: { max: 20, fields: { date, nature: line, fatalities: count, injuries: count, cmv: bool } },
    isComplete: hasRows('accidents'),
    missing: 'List your accidents, or mark that there were none.',
  },
  convictions: {
    fields: { convictions_none: bool },
    rows: { max: 20, fields: { date, violation: line, state, cmv: bool, penalty: clearable(line) } },
    isComplete: hasRows('convictions'),
    missing: 'List your traffic convictions, or mark that there were none.',
  },
  employers: {
    fields: { gaps: clearable(textarea) },
    rows: {
      max: 30,
      fields: {
        name: line,
        address: line,
        phone: clearable(tel),
        email: clearable(email),
        usdot: clearable(count),
        position: line,
        from: month,
        to: clearable(month),
        reason: clearable(line),
        fmcsr: bool,
        safety_sensitive: bool,
      },
    },
    isComplete: hasRows('employers'),
    missing: 'Add your employers of the past 3 years.',
  },
  dna: {
    fields: { tested_positive: bool, return_to_duty: clearable(bool) },
    // `false` is an answer too, so testing for a truthy value would leave a driver who answered no
    // incomplete.
    isComplete: (data) => typeof data.tested_positive === 'boolean',
    missing: 'Answer the drug and alcohol questions.',
  },
};

/** What is wrong with the sections that a body touches, and what it would change. Of an SSN four digits are kept. */
export function readSections(body: Answers, onFile: Answers) {
  const problems: Problems = {};
  const changes: Answers = {};
  for (const [key, section] of Object.entries(SECTIONS)) {
    const { fields = {}, rows } = section;
    // Rows stand under the section's own key, and so do the stints of `experience`, which has no fields.
    const names = [...Object.keys(fields), ...(rows || !section.fields ? [key] : [])].filter((name) => name in body);
    // A section that the body does not touch is skipped, so a client can save one section at a
    // time. A single name is enough to have the whole section checked, required fields included.
    if (names.length === 0) continue;
    Object.assign(
      problems,
      problemsIn(body, fields),
      rows && problemsInRows(body, key, rows.fields, rows.min ?? 0, rows.max),
      section.problems?.(body, onFile),
    );
    // Copies only names that the section declares; others, such as an `ssn_last4` sent back by a
    // client, are ignored. Of `512-44-9073`, `9073` is kept.
    for (const name of names) {
      if (name === 'ssn') changes.ssn_last4 = String(body.ssn).slice(-4);
      else changes[name] = body[name];
    }
  }
  return { problems, changes };
}

export function dossierRecord(data: Answers) {
  const sections = Object.entries(SECTIONS).map(([key, { isComplete }]) => [key, isComplete(data)] as const);
  // Of the eight sections, six complete ones give 75 and seven give 88, rounded from 87.5.
  const percent = Math.round((100 * sections.filter(([, isDone]) => isDone).length) / sections.length);
  return { data, options: OPTIONS, completeness: { percent, sections: Object.fromEntries(sections) } };
}

export const missingIn = (data: Answers): Problems =>
  Object.fromEntries(
    Object.entries(SECTIONS).flatMap(([key, { isComplete, missing }]) => (isComplete(data) ? [] : [[key, [missing]]])),
  );
