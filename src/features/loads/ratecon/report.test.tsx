/*
 * Tests what the driver gets to read: the wording of findings, the report as a whole, and the
 * message when the server refuses an action. The first tests call `findingText` or render
 * `RateConReport` directly. The last starts the signed-in app at an address against a fake network
 * and presses its way to the refusal.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { t } from '@/i18n/i18n';
import { pickedFile } from '@/media/pictures.testing';
import { findingText } from './findings';
import { RateConReport } from './RateConReport';
import type { RateConCheckReport, RateConFinding } from './records';

jest.mock('expo-document-picker');

const network = fakeNetwork();
/**
 * The space at the end of the inner lines matters: without it, the split would fuse two codes into
 * one.
 */
const CODES =
  'image_only unreadable edited_with_editor printed_copy metadata_missing encrypted dates_inconsistent ' +
  'modified_after_creation signature_broken modified_after_signature changed_after_signature whiteout text_overlay ' +
  'content_changed_after_creation resaved stamp_added missing_mc free_email vague_payment_terms totals_mismatch ' +
  'signed_before_issue saved_after_signing created_after_issue signed_after_pickup visual_tamper';

/**
 * The severity has no part in the wording, so any will do.
 */
const textOf = (code: string, params?: RateConFinding['params']) =>
  findingText({ code, severity: 'info', ...(params && { params }) }, t, 'en');

test('each of the 25 findings has words of its own, also when its values are missing', () => {
  const texts = CODES.split(' ').map((code) => textOf(code));
  // Two codes with the same wording, or a code listed twice, would make the set smaller than 25.
  expect(new Set(texts).size).toBe(25);
  // A capital first, at least two words and no braces: a bare code such as "image_only" fails, and
  // so does an unfilled placeholder.
  for (const text of texts) expect(text).toMatch(/^[A-Z][^{}]+ [^{}]+$/);
  // Looks for the traces of a value that came out empty: bare brackets, a space before a comma or
  // full stop, a colon at the end.
  expect(texts.filter((text) => /\(\)|\s[,.]|: $/.test(text))).toEqual([]);
});

// A day stays without a clock time, and null turns into a dash. The braces inside `note` must come
// out as they are, though a `count` is given too. A code without a text is shown itself.
test.each([
  [
    'signed_after_pickup',
    { signed: '2026-03-05', pickup: '2026-03-04T09:30:00' },
    /Signed Mar 5, 2026, .*\(Mar 4, 9:30/,
  ],
  [
    'created_after_issue',
    { created: '2026-03-05T08:00:00', issued: null },
    /created Mar 5, 8:00.*M\s[A-Z]{3}.*, .*\(—\)/,
  ],
  ['whiteout', { count: 2 }, /page \(2\): text/],
  ['visual_tamper', { note: '{{count}} digits differ', count: 9 }, /^AI noticed: {{count}} digits differ$/],
  ['from_the_future', {}, /^from_the_future$/],
])('the finding %s with %j', (code, params, text) => {
  expect(textOf(code, params)).toMatch(text);
});

/**
 * The smallest report that renders: an image without findings or printed content. Tests add only
 * what they are about.
 */
const report = (more: Partial<RateConCheckReport> = {}): RateConCheckReport => ({
  level: 'clear',
  findings: [],
  facts: { kind: 'image' },
  ...more,
});

// "severe" is a level that the app doesn't know, and must read as caution, not as clear.
test.each([
  ['high', 'High risk: confirm the rate with the broker yourself'],
  ['caution', 'Caution: check the points below'],
  ['clear', 'No red flags found'],
  ['severe', 'Caution: check the points below'],
])('the level %s reads "%s"', (level, title) => {
  // With a rate of 0 the card must still appear.
  render(<RateConReport report={report({ level })} rateCents={0} />);
  screen.getByText(title);
  screen.getByText('$0.00');
  screen.getByText(/its structure was checked/);
  // An image has no creation row, even though the facts card is there.
  expect(screen.queryByText('Created')).toBeNull();
});

test('the gravest findings come first, and the facts name who made and signed the paper', () => {
  const finding = (code: string, severity: string) => ({ code, severity });
  render(
    <RateConReport
      report={report({
        findings: [finding('a', 'info'), finding('b', 'high'), finding('c', 'medium'), finding('d', 'high')],
        facts: {
          kind: 'pdf',
          created_at: '2026-03-04T09:30:00',
          creator: 'Load Desk',
          producer: 'Load Desk',
          signatures: [{ name: 'P. Grant', valid: false }, { signed_at: '2026-03-04T09:30:00' }],
        },
        document: {
          issued_date: '2026-03-04',
          signatures: [{ party: 'shipper', name: null, date: null }],
        },
      })}
      aiStatus="unavailable"
    />,
  );
  // These codes have no text, so the code itself is on screen and shows the order. "b" and "d" are
  // both high and keep the order in which they came.
  expect(screen.getAllByText(/^[abcd]$/).map(({ props }) => props.children)).toEqual(['b', 'd', 'c', 'a']);
  // `getByText` fails on more than one match, so "Load Desk" must appear once though creator and
  // producer both hold it. No `saves` reads as one save, and "shipper" as "Other".
  for (const text of ['Load Desk', 'Saved 1 time', 'Other: — · no date', 'Mar 4, 2026']) screen.getByText(text);
  // The two signatures are joined by a line break, which the text matcher reads as a space. The
  // first lacks a time and is broken; the second lacks a name and any word on its validity.
  screen.getByText(/^P\. Grant · — · broken Unknown signer · Mar 4, 9:30.* · not verified$/);
  screen.getByText(/^AI reading is not available/);
});

/**
 * Serves as a personal check and as a load's check: it has the findings list and the facts that a
 * whole answer needs.
 */
const known = { ulid: 'C1', name: 'a.pdf', check: { level: 'clear', findings: [], facts: { kind: 'pdf' } } };

// Columns: the screen's address, the API path, what its GET gives, the method that gets refused,
// and the buttons to press in order. "Delete" comes twice, once on the report and once to confirm.
test.each([
  ['/ratecon', 'personal/ratecon-checks', [], 'POST', ['Choose the PDF']],
  ['/ratecon/C1', 'personal/ratecon-checks/C1', known, 'DELETE', ['Delete', 'Delete']],
  ['/loads/ratecon-check?load=L1&doc=D1', 'driver/loads/L1/documents/D1/ratecon-check', known, 'POST', ['Check again']],
])('at %s a refusal is told in the server’s words', async (address, path, data, method, buttons) => {
  // A real file on the fake disk, since the upload copies it; only the first case picks it.
  const file = { uri: await pickedFile('a.pdf', '%PDF'), name: 'a.pdf', mimeType: 'application/pdf', lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [file] });
  network.answer(`GET /api/v1/${path}`, { body: { data } });
  network.answer(`${method} /api/v1/${path}`, { status: 403, body: { message: 'Locked by a dispute.' } });
  await startSignedIn(network, { address });
  for (const text of buttons) {
    // When two buttons bear the same text, the later one is pressed, which is how the second
    // "Delete" gets to the confirmation.
    const [last] = (await screen.findAllByText(text)).reverse();
    if (last) fireEvent.press(last);
  }
  await screen.findByText('Locked by a dispute.');
  // A refusal is an answer, so it must not be told as a lost connection.
  expect(screen.queryByText(/Network error/)).toBeNull();
  // The dialog would outlive the test, and answer for the next one.
  fireEvent.press(screen.getByText('OK'));
});
