/*
 * Runs the résumé screens inside the started app against a fake network, and judges them by what
 * is shown and by the JSON that goes out. A test sets the server's answers first, since the start
 * itself already asks, then opens a screen and presses and types through test ids. The record
 * given to `keep` is shared and changes: a PUT is merged into it, so later reads show earlier
 * writes. Where the time between a request and its answer matters, `lateAnswer` holds the answer
 * back until the test gives it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Share } from 'react-native';
import { holdsUnsavedWork } from '@/core/api/heldWork';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import type { DriverResume } from './resume';

const network = fakeNetwork();
const RESUME = '/api/v1/personal/resume';
const LINK = 'https://site.test/drivers/a';

/**
 * Bodies of the PUTs in the order they went out, so one `toEqual` checks content, order and count.
 * It is read anew at each call; a value kept from before a wait would be stale.
 */
const sent = () => network.sentTo(`PUT ${RESUME}`).map(({ json }) => json);
/**
 * `getByTestId` throws at once when nothing matches, so what is pressed must already be on screen.
 */
const press = (name: string) => fireEvent.press(screen.getByTestId(`resume-${name}`));
const type = (name: string, text: string) => fireEvent.changeText(screen.getByTestId(`resume-${name}`), text);

/** A server that keeps what it is sent. */
function keep(resume: DriverResume) {
  network.answer(`GET ${RESUME}`, () => ({ body: resume }));
  // `Object.assign` returns `resume` itself, so the answer is the very object that GET reads. Each
  // write also sets `public_url`, which gives a record a link even if it began without one.
  const save = ({ json }: { json: unknown }) => ({ body: Object.assign(resume, json, { public_url: LINK }) });
  network.answer(`PUT ${RESUME}`, save);
  // Handed back so that a test can put another answer before it, or save by hand and then fail.
  return save;
}

/**
 * Waits for the switch because `press` and `type` don't wait for what they look for.
 */
async function openEditor(me = driver) {
  await startSignedIn(network, { address: '/resume', me });
  await screen.findByTestId('resume-open-to-work');
}

test('quick taps on chips go out one after the other, each built on the one before', async () => {
  const save = keep({ enabled: true, open_to_work: true });
  const late = lateAnswer();
  // Two answers serve three writes: the first PUT hangs until `late.give`, and `save` takes the
  // second and the third.
  network.answer(`PUT ${RESUME}`, late.answer, save);
  await openEditor();
  // Three taps before any answer: reefer on, flatbed on, reefer off again. Only the first may be
  // on its way, as the writes wait for one another.
  for (const value of ['reefer', 'flatbed', 'reefer']) press(`equipment-${value}`);
  await waitFor(() => expect(sent()).toHaveLength(1));
  // The held answer bypasses `save`, so the first body is merged here by hand. Without that the
  // record would lack reefer when the next change is built on it.
  await act(async () => late.give(save({ json: sent()[0] })));
  await waitFor(() => expect(sent()).toHaveLength(3));
  // From ['reefer'], flatbed makes ['reefer', 'flatbed'], and the second tap on reefer leaves
  // ['flatbed']. Built on the record as it was at the tap, the second body would be ['flatbed']
  // alone and lose reefer.
  expect(sent()).toEqual([{ equipment: ['reefer'] }, { equipment: ['reefer', 'flatbed'] }, { equipment: ['flatbed'] }]);
  await waitFor(() => {
    expect(screen.getByTestId('resume-equipment-reefer')).not.toBeChecked();
    expect(screen.getByTestId('resume-equipment-flatbed')).toBeChecked();
  });
});

test('after a lost answer a switch, which may have turned, is looked at before it is pressed again', async () => {
  const save = keep({ enabled: true, open_to_work: false });
  // The change is stored before the throw, so the server says true while the app has only a
  // network error.
  network.answer(`PUT ${RESUME}`, (request) => {
    save(request);
    throw new TypeError('Network request failed');
  });
  await openEditor();
  press('open-to-work');
  await screen.findByText(/^No answer came/);
  fireEvent.press(screen.getByText('OK'));
  // Nothing is pressed a second time: the switch must end where the server's record is, and not
  // fall back to off.
  await waitFor(() => expect(screen.getByTestId('resume-open-to-work')).toBeChecked());
});

test('typed texts outlive a failure and another change, and go out trimmed', async () => {
  const resume: DriverResume = { enabled: false, headline: 'Old' };
  const save = keep(resume);
  // The first Save fails offline. The press on `enabled` and the second Save after it both get
  // through.
  network.answer(`PUT ${RESUME}`, 'offline', save);
  await openEditor();
  expect(screen.getByTestId('resume-show_miles')).toBeDisabled();
  screen.getByText('Profile is private');
  // There is no Save while nothing is typed, and no Save for the owner-operator numbers with this
  // driver.
  expect([screen.queryByTestId('resume-save'), screen.queryByTestId('resume-oo')]).toEqual([null, null]);

  type('headline', ' Reefer ');
  // Only letters stay, in capitals, and the first two count: 't-x1as' becomes 'TXAS', then 'TX'.
  type('state', 't-x1as');
  press('save');
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  // Changed on another phone meanwhile: what is typed here stays, and what isn't follows.
  Object.assign(resume, { headline: 'Other', about: 'Ten years' });
  // The answer to this write is the whole record, now with 'Other' and 'Ten years', and it must
  // not wipe the typed headline and state.
  press('enabled');
  await screen.findByTestId('resume-live');
  await waitFor(() => expect(screen.getByTestId('resume-save')).toBeEnabled());
  press('save');
  await waitFor(() => expect(screen.queryByTestId('resume-save')).toBeNull());
  // Headline and state come from what was typed, `about` from the other phone because it was never
  // touched here, and the city is null because there is none.
  expect(sent().at(-1)).toEqual({ headline: 'Reefer', home_city: null, home_state: 'TX', about: 'Ten years' });
  type('headline', 'Reefers');
  expect(holdsUnsavedWork()).toBe(true);
  // Typing back the stored text makes the field unchanged again, so nothing is left to save.
  type('headline', 'Reefer');
  expect(holdsUnsavedWork()).toBe(false);
});

test('whoever shows in the job search without a public page isn’t called private', async () => {
  // The two flags are independent: the page is off, yet carriers find the driver in the job
  // search.
  keep({ enabled: false, open_to_work: true });
  await openEditor();
  screen.getByText(/carriers can find you/);
  for (const claim of [/nothing is public/, 'Profile is private']) expect(screen.queryByText(claim)).toBeNull();
});

test('an owner-operator’s numbers, the interest, and a recommendation to hide', async () => {
  // The count comes as `view_count`, without `views`, so '1 view' below also covers the fallback
  // in `viewsOf`.
  keep({ enabled: true, public_url: LINK, view_count: 1, usdot_number: '55' });
  // Serves as the mapper of `Array.from`, where `n` is the index: eleven entries, N0 to N10.
  const look = (_: unknown, n: number) => ({
    name: `N${n}`,
    company: 'Acme',
    kind: 'viewed',
    last_at: '2024-03-05T12:00',
  });
  network.answer(`GET ${RESUME}/interest`, { body: { data: Array.from({ length: 11 }, look) } });
  network.answer('GET /api/v1/personal/recommendations', {
    body: { data: [{ ulid: 'R1', author: 'Ann', relation: 'other', text: 'Good', hidden: false }] },
  });
  const visibility = 'POST /api/v1/personal/recommendations/R1/visibility';
  network.answer(visibility, { status: 204 });
  await openEditor({ data: { ...driver.data, user_type: 'owner_operator' } });
  await screen.findByText('WHO’S INTERESTED · 11');
  // The pattern would match N0 to N9, so eight hits show that the rows are cut short while the
  // heading counts all 11.
  expect(screen.getAllByText(/^N\d · opened your profile · Mar 5$/)).toHaveLength(8);
  screen.getByText('1 view');
  // The record says nothing of `show_equipment`, and that counts as on.
  expect(screen.getByTestId('resume-show_equipment')).toBeChecked();

  // Emptying the field must send null, which clears the stored '55'.
  type('usdot', '');
  // Digits only, and no more than seven of them: '12-34 56789' becomes '123456789', then
  // '1234567'.
  type('mc', '12-34 56789');
  press('oo-save');
  // The switch stands for visible and the request for hidden, so turning it to false sends
  // `hidden: true`.
  fireEvent(await screen.findByTestId('resume-rec-R1'), 'valueChange', false);
  await waitFor(() => expect(screen.queryByTestId('resume-oo-save')).toBeNull());
  expect(sent()).toEqual([{ usdot_number: null, mc_number: '1234567' }]);
  expect(network.sentTo(visibility)[0]?.json).toEqual({ hidden: true });
});

async function openJobs(me = driver) {
  network.answer('GET /api/v1/marketplace/listings', {
    body: { data: [{ kind: 'job', ulid: 'J1', title: 'Driver' }] },
  });
  // Must be set before the start, which sends a PATCH of its own.
  network.answer('PATCH /api/v1/me', { body: me });
  await startSignedIn(network, { address: '/market/feed?segment=jobs', me });
  await screen.findByTestId('resume-card-publish');
  // The start tells the server the phone's time zone.
  await waitFor(() => expect(network.sentTo('PATCH /api/v1/me')).toHaveLength(1));
  // Drops what the start sent, so that the tests count only their own requests.
  network.requests.length = 0;
}

test('the card among the jobs asks for what is missing, and changes the account before it publishes', async () => {
  keep({ enabled: true, home_state: 'TX' });
  await openJobs();
  // Phone and headline are missing, so this press only marks the two fields and sends nothing.
  press('card-publish');
  expect(screen.getAllByText('Required')).toHaveLength(2);
  type('card-phone', ' 555 ');
  type('card-headline', ' CDL-A ');
  expect(screen.queryByText('Required')).toBeNull();
  press('card-publish');
  // A second press while the first is still under way must not send anything more; the list below
  // holds exactly one PATCH and one PUT.
  press('card-publish');
  await screen.findByText('Your resume is live');
  fireEvent.press(screen.getByText('OK'));
  await screen.findByText('Your resume is published');
  // The pattern takes PATCH and PUT but not POST, and keeps their order: the account goes before
  // the résumé.
  expect(network.requests.filter(({ method }) => /^P[AU]/.test(method)).map(({ json }) => json)).toEqual([
    { name: 'Dana Rivers', phone: '555' },
    { enabled: true, open_to_work: true, headline: 'CDL-A', home_city: null, home_state: 'TX' },
  ]);
});

test('what is typed into the card among the jobs stays when others are chosen, until it is published', async () => {
  keep({ enabled: false, home_state: 'TX' });
  await openJobs();
  type('card-headline', 'CDL-A');
  // With the new listings held back, the card leaves the screen. The typed headline has to outlive
  // it and still count as unsaved.
  const late = lateAnswer();
  network.answer('GET /api/v1/marketplace/listings', late.answer);
  act(() => router.setParams({ q: 'flatbed' }));
  await waitFor(() => expect(screen.queryByTestId('resume-card-headline')).toBeNull());
  expect(holdsUnsavedWork()).toBe(true);
  await act(async () => late.give({ body: { data: [{ kind: 'job', ulid: 'J2', title: 'Driver' }] } }));
  expect(await screen.findByTestId('resume-card-headline')).toHaveDisplayValue('CDL-A');
  // The phone is required too; without it the press below would only mark the field.
  type('card-phone', '555');
  press('card-publish');
  await screen.findByText('Your resume is live');
  expect(holdsUnsavedWork()).toBe(false);
});

test('publishing leaves an unchanged account alone, and the market’s page is the one that is shared', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  const market_url = 'https://market.test/a';
  keep({ enabled: false, headline: 'CDL-A', home_state: 'TX', market_url });
  // With the phone already stored and the name unchanged, publishing has nothing to send for the
  // account.
  const data = { ...driver.data, phone: '555' };
  await openJobs({ data });
  press('card-publish');
  fireEvent.press(await screen.findByText('OK'));
  fireEvent.press(await screen.findByTestId('resume-card-share'));
  // By now the record has both links, since `keep` added `public_url` when it was published. The
  // market's link wins.
  await waitFor(() => expect(share.mock.calls[0]?.[0].message).toBe(market_url));
  expect(network.sentTo('PATCH /api/v1/me')).toEqual([]);
});

test('the profile screen calls it private only when that is known', async () => {
  const late = lateAnswer();
  network.answer(`GET ${RESUME}`, late.answer);
  await startSignedIn(network, { address: '/profile' });
  // While the answer is held back the screen must make no claim; only `enabled: false` turns the
  // text into 'Private'.
  expect(await screen.findByTestId('profile-public')).toHaveTextContent('Public profile');
  await act(async () => late.give({ body: { enabled: false } }));
  await screen.findByText('Private · tap to set up');
});
