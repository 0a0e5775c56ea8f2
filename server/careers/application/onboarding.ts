/*
 * Holds the state of one onboarding and turns it into the record that clients get. Steps, counts
 * and carrier steps are not stored but worked out for each record, from that state and the lists
 * in `paperwork`.
 */
import type { Answers } from './answers';
import { CARRIERS, DRIVER_TYPES, FORMS, PAPERS, TAX_STATUSES } from './paperwork';

export type Onboarding = {
  ulid: string;
  carrier: keyof typeof CARRIERS;
  type: string;
  /**
   * By form key. No entry means that nothing was saved yet, `isDone: false` that a draft was.
   */
  forms: Record<string, { values: Answers; isDone: boolean }>;
  papers: Record<string, 'review' | 'accepted'>;
  status: 'draft' | 'submitted' | 'signed';
  applyingAs: string | null;
  /** Signed on the signing page; the onboarding learns of it when it is refreshed. */
  hasSignature: boolean;
};

export const newOnboarding = (ulid: string, carrier: Onboarding['carrier'], type: string): Onboarding => ({
  ulid,
  carrier,
  type,
  forms: {},
  papers: {},
  status: 'draft',
  applyingAs: null,
  hasSignature: false,
});

/**
 * `done` overrides `state`, and a `false` note becomes `null`. A paper not yet uploaded passes
 * `undefined` as its state, which falls back to `open`.
 */
const step = (key: string, label: string, done: boolean, note: string | false = false, state = 'open') => ({
  key,
  label,
  done,
  note: note || null,
  state: done ? 'done' : state,
});

export function onboardingRecord({ ulid, carrier, type, forms, papers, status, applyingAs }: Onboarding) {
  const steps = [
    ...FORMS.map(({ key, title }) =>
      step(key, title, forms[key]?.isDone ?? false, forms[key]?.isDone === false && 'Draft'),
    ),
    ...PAPERS.map(({ key, label }) =>
      step(key, label, papers[key] === 'accepted', papers[key] === 'review' && 'Under review', papers[key]),
    ),
    step('application', 'Driver application', status !== 'draft'),
    step('sign', 'Sign the application', status === 'signed', status === 'draft' && 'After you have submitted it'),
  ];
  const done = steps.filter((one) => one.done).length;
  // Two forms, two papers, the application and the signature make six steps. With both forms
  // finished, one paper under review and the application submitted, three are done, as a paper
  // counts once it is accepted.
  const completed = done === steps.length;
  // In `sections`, a form with rows that was never saved gets one empty row to start from.
  return {
    ulid,
    company: CARRIERS[carrier].name,
    applicant_label: DRIVER_TYPES[type],
    completed,
    done,
    total: steps.length,
    steps,
    sections: FORMS.map((form) => ({
      ...form,
      values: forms[form.key]?.values ?? (form.repeat ? { [form.key]: [{}] } : {}),
    })),
    uploads: Object.fromEntries(PAPERS.map(({ key, label: _, ...upload }) => [key, upload])),
    awaiting_signature: status === 'submitted',
    carrier_steps: [
      { key: 'mvr', label: 'Motor vehicle record', done: papers.cdl === 'accepted' },
      { key: 'employers', label: 'Calls to past employers', done: completed },
      { key: 'drug_test', label: 'Pre-employment drug test', done: completed },
    ],
    application: {
      status,
      applying_as: applyingAs,
      applying_as_options: DRIVER_TYPES,
      employment_type_options: TAX_STATUSES,
    },
  };
}
