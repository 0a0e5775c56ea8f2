/*
 * Tests the carrier screens through the whole app, signed in and with a fake network, and the text
 * helpers directly. A test sets the answers for its requests, opens an address and then works by
 * test IDs and visible English text. Where it matters, it also checks what was sent: queries,
 * headers, bodies and the number of reads. Answers given in a row are used one after the other, so
 * their order is part of a test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { t } from '@/i18n/i18n';
import { documentFileName } from './files';
import type { Carrier, CarrierDocument } from './records';
import { carrierNumbers, carrierPeriod } from './texts';

const network = fakeNetwork();
const CARRIER = '/api/v1/personal/carriers/C9';
const REVIEW = `${CARRIER}/review`;

/**
 * Former unless a test says otherwise.
 */
const carrier = (more: Partial<Carrier> = {}): Carrier => ({ ulid: 'C9', name: 'Basin', status: 'former', ...more });
const paper = (more: Partial<CarrierDocument>): CarrierDocument => ({
  ulid: 'D1',
  type: 'state_permits',
  original_name: 'scan.pdf',
  status: 'active',
  ...more,
});

/**
 * The answer must be set before the app starts, because the page reads the carrier as it opens.
 */
async function openCarrier(more: Partial<Carrier> = {}) {
  network.answer(`GET ${CARRIER}`, { body: { data: carrier(more) } });
  await startSignedIn(network, { address: '/carriers/C9' });
  await screen.findByTestId('carrier-summary');
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

/**
 * Waiting for the text is itself the check that the dialog came up.
 */
async function dismiss(text: string) {
  await screen.findByText(text);
  fireEvent.press(screen.getByText('OK'));
}

// An end date counts only for a former carrier; an active one without a start has no period at
// all.
test.each([
  ['active', '2024-03-05', '2025-01-02', 'Since Mar 5, 2024'],
  ['active', null, '2025-01-02', undefined],
  ['former', '2024-03-05', '2025-01-02', 'Mar 5, 2024 – Jan 2, 2025'],
  ['former', null, '2025-01-02', 'Until Jan 2, 2025'],
  ['former', '2024-03-05', null, 'Mar 5, 2024'],
  ['former', null, null, undefined],
])('the period of a carrier that is %s, from %s to %s', (status, started_on, ended_on, period) => {
  expect(carrierPeriod(carrier({ status, started_on, ended_on }), t, 'en')).toBe(period);
});

test('numbers and file names', () => {
  expect(carrierNumbers(carrier({ dot_number: '1', mc_number: '2' }))).toBe('USDOT 1 · MC 2');
  // An empty number is left out along with its label and the separator.
  expect(carrierNumbers(carrier({ dot_number: '', mc_number: '2' }))).toBe('MC 2');
  // The last extension is kept in lower case. A name without one, or with one as long as "sixsix",
  // falls back to pdf.
  const names = ['a.b.JPEG', 'none', 'a.sixsix'].map((original_name) => documentFileName(paper({ original_name })));
  expect(names).toEqual(['state_permits-D1.jpeg', 'state_permits-D1.pdf', 'state_permits-D1.pdf']);
});

test('the list has the active carriers first, then the former ones, and no others', async () => {
  // Each `ulid` repeats the status, so the test IDs below show the group. The answer has the
  // former carrier first, to prove that the screen reorders them.
  const data = ['former', 'invited', 'active'].map((status) => carrier({ ulid: status, status }));
  network.answer('GET /api/v1/personal/carriers', { body: { data } });
  await startSignedIn(network, { address: '/carriers' });
  const rows = await screen.findAllByTestId(/^carrier-/);
  expect(rows.map(({ props }) => props.testID)).toEqual(['carrier-active', 'carrier-former']);
});

test('a carrier’s page shows the papers that it has, and says when one cannot be opened', async () => {
  await openCarrier({
    company_documents: [paper({ type: 'hazmat_permit', status: 'expired', expires_at: '2024-03-05' })],
    dna_receipts: [{ ulid: 'R1', version: '2024-03', received_at: '2024-03-05', has_file: false }],
  });
  // The title, the caption and the badge run together, because the text of nested elements is
  // joined without spaces.
  expect(screen.getByTestId('carrier-doc-D1')).toHaveTextContent('hazmat permitExpires Mar 5, 2024Expired');
  expect(screen.getByTestId('carrier-dna-R1')).toBeDisabled();
  // Change this together with the heading: a query that expects null also passes for a text that
  // appears nowhere.
  expect(screen.queryByText('MY SIGNED DOCUMENTS')).toBeNull();
  press('carrier-doc-D1');
  await dismiss("Couldn't open the document");
});

test('from an acknowledged version to the newest, which is acknowledged in the carrier’s own company', async () => {
  const old = { ulid: 'P1', title: 'Belts', version: 1, acknowledged_at: '2024-03-05', needs_acknowledgment: true };
  const acknowledge = 'POST /api/v1/driver/policies/P1/acknowledge';
  // With a query it is the old version, acknowledged and without text. Without one it is version
  // 3, newer than the 2 that the carrier's page was told of.
  network.answer(`GET ${CARRIER}/policies/P1`, ({ query }) => ({
    body: { data: query ? { ...old, body: null } : { ...old, version: 3, acknowledged_at: null, body: 'Buckle up' } },
  }));
  await openCarrier({ policies: [{ ...old, current_version: 2 }] });
  press('carrier-policy-P1');
  await screen.findByText("The text of this version wasn't kept.");
  press('policy-review-current');
  await screen.findByText('Buckle up');
  // The row asks for version 1 by number; the button then asks without one and so reaches version
  // 3.
  expect(network.sentTo(`GET ${CARRIER}/policies/P1`).map(({ query }) => query)).toEqual(['?version=1', '']);

  network.answer(acknowledge, { status: 403, body: { message: 'You have left.' } }, { body: {} });
  // The button is disabled at first after the text appears, so a press before this would do
  // nothing.
  act(() => jest.advanceTimersByTime(1000));
  press('policy-acknowledge');
  await dismiss('You have left.');
  // The failed attempt makes the page read the policy again, and the button is off meanwhile.
  await waitFor(() => expect(screen.getByTestId('policy-acknowledge')).toBeEnabled());
  press('policy-acknowledge');
  // The second press must send nothing: with the refused attempt, two requests are expected in
  // all.
  press('policy-acknowledge');
  await dismiss('Your carrier now sees your acknowledgment.');
  expect(screen.queryByTestId('policy-body')).toBeNull();
  screen.getByTestId('carrier-summary');
  expect(network.sentTo(acknowledge).map(({ headers }) => headers['x-company-id'])).toEqual(['C9', 'C9']);
  // The company header belongs to the acknowledgement alone; reading the carrier goes out without
  // it.
  expect(network.sentTo(`GET ${CARRIER}`).map(({ headers }) => headers['x-company-id'])).not.toContain('C9');
  expect(network.sentTo(`GET ${CARRIER}`)).toHaveLength(3);
});

test('a review needs the earlier one to be known, a rating and 30 characters; a failed delete says so', async () => {
  network.answer(`GET ${REVIEW}`, { status: 429 }, { body: { data: null } });
  await openCarrier();
  const retry = await screen.findByText('Retry');
  // After a failed read, the retry stands in place of the button, since an earlier review may
  // exist.
  expect(screen.queryByTestId('carrier-review-rate')).toBeNull();
  fireEvent.press(retry);
  await waitFor(() => expect(screen.getByTestId('carrier-review-rate')).toBeEnabled());
  press('carrier-review-rate');
  press('review-rating-4');
  press('review-pay-2');
  // 31 characters, but 29 once trimmed. The rating is already set, so only the text keeps the
  // button off.
  fireEvent.changeText(screen.getByTestId('review-text'), ` ${'x'.repeat(29)} `);
  expect(screen.getByTestId('review-save')).toBeDisabled();

  // Exactly 30 characters, the shortest text that is accepted. Aspects without stars are sent as
  // null.
  const sent = { rating: 4, pay: 2, home_time: null, equipment: null, dispatch: null, text: 'x'.repeat(30) };
  network.answer(`PUT ${REVIEW}`, { body: { data: { ...sent, hidden: true } } });
  fireEvent.changeText(screen.getByTestId('review-text'), ` ${sent.text} `);
  press('review-save');
  await dismiss('Thanks — your review is on the carrier’s market page.');
  // The read still answers null, so this review can only come from the answer to the save.
  await screen.findByText('Hidden by moderation.');
  expect(network.sentTo(`PUT ${REVIEW}`)[0]?.json).toEqual(sent);

  network.answer(`DELETE ${REVIEW}`, 'offline', { status: 204 });
  press('carrier-review-edit');
  press('review-delete');
  await dismiss('Not confirmed');
  // Pressed without opening the sheet again, which shows that the failed delete left the form in
  // place.
  press('review-delete');
  await screen.findByTestId('carrier-review-rate');
  expect(network.sentTo(`GET ${REVIEW}`)).toHaveLength(3);
});
