/*
 * Runs the listing and company screens inside the started app, with a fake network in place of the
 * server and a mocked openURL in place of other apps. Most tests first set the server's answers,
 * then open a page by its address, press what a user would press, and check the text on screen,
 * the bodies sent or the links opened. Answers given together for one route are used in turn,
 * which is how a failure followed by a second try is played. They must be set before the press
 * that asks for them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as Linking from 'expo-linking';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { job, M, page, truck } from '../market.testing';
import type { CompanyPage, ListingDetail } from '../records';

jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn(async () => true) }));

const network = fakeNetwork();
/**
 * The keys by which the fake network matches a request: the method, a space and the path.
 */
const [DETAIL, LEADS] = [`GET ${M}/listings/T1`, `POST ${M}/listings/T1/leads`];
const openURL = jest.mocked(Linking.openURL);
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pressIcon = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)));

/**
 * Opens T1 and waits for its title, so the page is loaded when the test goes on. The fields in
 * more override the defaults, and the & in the title puts the encoding of shared links to the
 * test.
 */
async function openListing(more: Partial<ListingDetail> = {}) {
  network.answer(DETAIL, { body: { data: { ulid: 'T1', kind: 'equipment_sale', title: 'A&B trailer', ...more } } });
  const app = await startSignedIn(network, { address: '/market/T1' });
  await screen.findByText('A&B trailer');
  return app;
}

/**
 * Presses Send twice within one act, before the screen can draw the sending state. The tests that
 * count requests thereby prove that a double tap sends one message.
 */
async function write(text: string) {
  await press('Message');
  fireEvent.changeText(screen.getByTestId('compose-text'), text);
  const send = screen.getByText('Send');
  await act(async () => {
    fireEvent.press(send);
    fireEvent.press(send);
  });
}

// The mock is shared by the whole file, so without this the calls of one test would count in the
// next.
beforeEach(() => openURL.mockClear());

test('a listing that is gone says so, and another failure can be tried again', async () => {
  // The first load meets 400 and offers Retry; the second meets 404, which is final and offers the
  // other text.
  network.answer(DETAIL, { status: 400 }, { status: 404 });
  await startSignedIn(network, { address: '/market/T1' });
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('Listing unavailable');
});

test('a job is applied for and has no footer', async () => {
  const app = await openListing({ kind: 'job' });
  // The pattern is anchored at both ends, so it finds just the footer's buttons and not a longer
  // text with these words in it.
  expect(screen.queryByText(/^(Call|Message)$/)).toBeNull();
  await press('Apply');
  expect(app.getPathname()).toBe('/jobs/T1');
});

test('a service that takes no calls has one button', async () => {
  await openListing({ kind: 'service', calls_allowed: false });
  screen.getByText('Contact');
  expect(screen.queryByText('Call')).toBeNull();
});

test('the phone is shown as it came and dialled by its digits', async () => {
  // Three presses meet three answers in turn: no connection, a lead without a phone, and a lead
  // with one.
  network.answer(LEADS, 'offline', { body: { phone: null } }, { body: { phone: '+1 (214) 555-0100' } });
  await openListing();
  for (const failure of ['Network error. Check your connection.', "The seller didn't add a phone"]) {
    await press('Call');
    await screen.findByText(failure);
    await press('OK');
  }
  await press('Call');
  await screen.findByText('+1 (214) 555-0100');
  // Two "Call" texts are on screen by now, the footer's and the dialog's. The last is the
  // dialog's, and pressing the other would ask for the phone again.
  for (const button of screen.getAllByText('Call').slice(-1)) fireEvent.press(button);
  // Spaces, brackets and the hyphen are gone from the link, while the leading plus stays.
  expect(openURL.mock.calls).toEqual([['tel:+12145550100']]);
  expect(network.sentTo(LEADS)[0]?.json).toEqual({ type: 'phone_reveal' });
});

test('a phone that comes late is not offered over another seller’s listing', async () => {
  const phone = lateAnswer();
  network.answer(LEADS, phone.answer);
  network.answer(`GET ${M}/listings/T2`, { body: { data: { ...truck('T2'), description: 'Another seller' } } });
  // The other listing is reached through the similar ones, so T1 is left while its request is
  // still open.
  await openListing({ similar: [truck('T2')] });
  await press('Call');
  await press('T2');
  await screen.findByText('Another seller');
  phone.give({ body: { phone: '555 0100' } });
  // Gives a wrongly offered phone time to appear; checking at once would pass even if the dialog
  // were about to open.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('555 0100')).toBeNull();
});

test('the heart changes on the tap, and changes back when the server refuses', async () => {
  // The answer is held back, so the new label can be seen before the server has said anything.
  const refusal = lateAnswer();
  network.answer(`DELETE ${M}/listings/T1/favorite`, refusal.answer);
  await openListing({ favorited: true });
  await pressIcon('Remove from favorites');
  await screen.findByLabelText('Add to favorites');
  refusal.give({ status: 403, body: { message: 'Not now.' } });
  await screen.findByText('Not now.');
  await press('OK');
  await screen.findByLabelText('Remove from favorites');
});

test.each<[NetworkAnswer, string]>([
  [{ status: 429 }, 'Too many requests — try again in a bit'],
  [{ status: 422 }, 'This is your own listing'],
  ['offline', 'Not confirmed'],
])('a message that meets %j says "%s" and is kept for the next try', async (answer, text) => {
  // The second answer accepts the message, so each case runs through one failure and one success.
  network.answer(LEADS, answer, { status: 201, body: {} });
  await openListing();
  await write('  Still there? ');
  await screen.findByText(text);
  await press('OK');
  await press('Message');
  await press('Send');
  await screen.findByText('Message sent');
  const message = { type: 'message', message: 'Still there?' };
  // Two equal bodies show that the text outlived the failure and the closed sheet, that its outer
  // spaces were cut, and that neither double nor repeated presses sent a third.
  expect(network.sentTo(LEADS).map(({ json }) => json)).toEqual([message, message]);
  await press('Done');
  await press('Message');
  // After a success the next message starts empty, unlike after a failure.
  expect(screen.getByTestId('compose-text')).toHaveDisplayValue('');
});

test('a refused text shows the reason under it, and a muted account can write no more', async () => {
  // The 422 names the field, so the form stays open and Send can be pressed again at once. The 403
  // then closes the form and disables both buttons.
  network.answer(LEADS, { status: 422, body: { errors: { message: ['Too long.'] } } }, { status: 403 });
  await openListing();
  await write('Hello');
  await screen.findByText('Too long.');
  await press('Send');
  await screen.findByText(/^Your account is muted/);
  expect(screen.queryByTestId('compose-sheet')).toBeNull();
  for (const button of ['listing-call', 'listing-message']) expect(screen.getByTestId(button)).toBeDisabled();
});

test('a report that failed can be sent again', async () => {
  network.answer('POST /api/v1/community/reports', 'offline', { status: 201, body: {} });
  await openListing();
  // The report is sent from a freshly opened sheet in each round, since confirming closes it.
  for (const outcome of ['Not confirmed', 'Report sent']) {
    await press('Report');
    await press('Send report');
    await screen.findByText(outcome);
    await press('OK');
  }
});

test('a listing is shared with a messenger or a colleague', async () => {
  network.answer('GET /api/v1/driver/chat-contacts', page([{ ulid: 'C1', name: 'Nadia', role: 'dispatcher' }]));
  network.answer('POST /api/v1/driver/chats/C1/messages', { body: { data: { ulid: 'M1' } } });
  await openListing();
  for (const target of ['WhatsApp', 'Telegram', 'Facebook', 'Tarvelo chat']) {
    await pressIcon('Share');
    await press(target);
  }
  // The app's own link as a query value: the colon becomes %3A and each slash %2F. It is used
  // because the listing has no share_url.
  const url = 'tarvelo%3A%2F%2Fmarket%2FT1';
  expect(openURL.mock.calls.flat()).toEqual([
    `https://wa.me/?text=A%26B%20trailer%0A${url}`,
    `https://t.me/share/url?url=${url}&text=A%26B%20trailer`,
    `https://www.facebook.com/sharer/sharer.php?u=${url}`,
  ]);
  fireEvent.press(await screen.findByText('Nadia'));
  await screen.findByText('Sent to Nadia');
  await press('OK');
  expect(network.sentTo('POST /api/v1/driver/chats/C1/messages')[0]?.json).toEqual({
    body: 'A&B trailer\ntarvelo://market/T1',
  });
  // After a listing was sent to a colleague, the sheet must open on its first choice again and not
  // on the list of contacts.
  await pressIcon('Share');
  screen.getByText('Send to a friend');
});

test('a video that is no web page stays shut', async () => {
  // The address comes from the listing, and with a tel: scheme it would start a call. The test
  // wants a message and no opened link.
  await openListing({ video: { url: 'tel:19005550100' } });
  await pressIcon('Video walkaround');
  await screen.findByText('Something went wrong');
  await press('OK');
  expect(openURL).not.toHaveBeenCalled();
});

/**
 * Waits for the tab with its count, which shows that the company has been loaded.
 */
async function openCompany(company: CompanyPage) {
  network.answer(`GET ${M}/companies/C1`, { body: { data: { name: 'Caprock', ...company } } });
  await startSignedIn(network, { address: '/market/company/C1' });
  await screen.findByText('Listings · 0');
}

// An address without http in front gets https, even "sms:5550100", so it cannot start a text
// message. An existing scheme stays as typed, capitals included.
test.each([
  ['caprock.example', 'https://caprock.example'],
  ['HTTP://caprock.example', 'HTTP://caprock.example'],
  ['sms:5550100', 'https://sms:5550100'],
])('the web site %s opens as %s', async (website, url) => {
  await openCompany({ page_active: true, website });
  await press(website);
  await waitFor(() => expect(openURL.mock.calls).toEqual([[url]]));
});

test('a company without listings opens on its jobs, and a page that is off keeps its words back', async () => {
  // The favourited job can be seen without pressing a tab, which proves that the jobs are shown
  // first when there are no listings.
  await openCompany({ page_active: false, about: 'Since 1990', jobs_count: 1, jobs: [job('J1', { favorited: true })] });
  expect(screen.queryByText('Since 1990')).toBeNull();
  screen.getByLabelText('Remove from favorites');
  await press('Listings · 0');
  screen.getByText('No listings yet.');
});
