/*
 * Checks which message the form gives for a faulty paper, using the real rules and texts. `good`
 * holds papers that pass, and the cases lay changes over them. Several cases break two things at
 * once, which pins the order of the checks as well as their wording. The last table covers the
 * counting of months and the limit for medical cards.
 */
import { t } from '@/i18n/i18n';
import { isUnusuallyLong, mistakeIn, monthsBetween } from './checks';
import { emptyDraft, type PaperDraft } from './draft';
import { rulesOf } from './rules';

const page = { uri: 'file:///front.jpg', name: 'front.jpg', mimeType: 'image/jpeg' };

/** Papers with nothing wrong. */
const good: Record<string, Partial<PaperDraft>> = {
  cdl: { expiresAt: '2028-05-01', number: 'D1', class: 'A', state: 'TX' },
  medical_card: {
    issuedAt: '2026-01-15',
    expiresAt: '2028-01-15',
    examinerName: 'Dr. Example',
    registryNumber: '0123456789',
  },
  other: {},
  'unit insurance': {
    issuedAt: '2026-01-01',
    expiresAt: '2026-01-01',
    insurer: 'Example Mutual',
    policyNumber: 'P1',
    insuranceValue: '1,200.50',
  },
  'unit registration': { issuedAt: '2026-01-01', expiresAt: '2027-01-01', plateNumber: 'R1', state: 'TX' },
  'unit title': {},
};

/**
 * The name of the paper also says whose it is: "unit insurance" loses its prefix, so `type !==
 * paper` holds and the rules for units apply, while "cdl" stays as it is and gets the driver's.
 * `changes` is spread last, so it can override the good values and even take away the front page.
 */
function mistake(paper: string, changes: Partial<PaperDraft>) {
  const type = paper.replace('unit ', '');
  const draft = { ...emptyDraft(type), front: page, ...good[paper], ...changes };
  return mistakeIn(draft, rulesOf(type, type !== paper), t);
}

// Proves the starting point, so that a message in the next table can only come from the changes.
// The insurance paper starts and expires on the same day, which is allowed.
test.each(Object.keys(good))('%s: nothing is wrong with it', (paper) => {
  expect(mistake(paper, {})).toBeNull();
});

const DATES = 'Start and expiry dates are required.';
const FORMAT = 'Use the format YYYY-MM-DD.';
const ORDER = "The expiry date can't be before the issue date.";
const PREMIUM = 'Insurance value is required.';

// With two mistakes, the expected text is that of the earlier check: a CDL without a page or an
// expiry date asks for the page first. Null means that the change does no harm, as with a
// malformed expiry date while `hasExpiry` is off.
test.each<[string, Partial<PaperDraft>, string | null]>([
  ['cdl', { front: null, expiresAt: '' }, 'Take a photo or pick a file first.'],
  ['cdl', { front: null, back: page }, null],
  ['other', { front: null, back: page }, 'Take a photo or pick a file first.'],
  ['other', { front: null, file: page }, null],
  ['unit registration', { issuedAt: '', plateNumber: '' }, DATES],
  ['unit registration', { expiresAt: '' }, DATES],
  ['medical_card', { issuedAt: '', expiresAt: '' }, 'The exam (issue) date is required.'],
  ['medical_card', { issuedAt: '2026-02-30', expiresAt: '' }, 'That month has no such day.'],
  ['cdl', { expiresAt: '', number: '' }, 'An expiry date is required.'],
  ['other', { expiresAt: '5/1/2028' }, FORMAT],
  ['other', { expiresAt: '5/1/2028', hasExpiry: false }, null],
  ['unit registration', { expiresAt: '2025-12-31', plateNumber: '' }, ORDER],
  // Left over from another type, where it showed.
  ['cdl', { issuedAt: '2030-01-01' }, null],
  ['cdl', { class: '', state: '' }, 'Class is required.'],
  ['medical_card', { examinerName: ' ', registryNumber: '' }, 'Medical examiner name is required.'],
  ['medical_card', { registryNumber: '012345678' }, 'The National Registry number has 10 digits.'],
  ['unit insurance', { insuranceValue: '0', policyNumber: '' }, 'Policy number is required.'],
  ['unit insurance', { insuranceValue: '0' }, PREMIUM],
  ['unit insurance', { insuranceValue: '12.3456' }, PREMIUM],
])('%s with %o', (paper, changes, text) => {
  expect(mistake(paper, changes)).toBe(text);
});

// The second row is 12 × 2 + 0 months, plus 1 because day 16 is past day 15, so 25. The third is
// 12 × 1 − 11, with nothing added, so 1.
test.each([
  ['2024-01-15', '2026-01-15', 24],
  ['2024-01-15', '2026-01-16', 25],
  ['2024-12-31', '2025-01-01', 1],
])('from %s to %s it is %i months', (issuedAt, expiresAt, months) => {
  expect(monthsBetween(issuedAt, expiresAt)).toBe(months);
  // Only the dates matter to `isUnusuallyLong`, so the other fields can stay empty. Exactly 24
  // months still passes.
  const draft = { ...emptyDraft('medical_card'), issuedAt, expiresAt };
  expect(isUnusuallyLong(draft, rulesOf('medical_card', false))).toBe(months > 24);
});
