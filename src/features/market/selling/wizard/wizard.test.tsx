/*
 * Drives the whole wizard through the running app against a fake network, from opening it to the
 * requests it sends. Each test seeds a stored draft or a listing on the server, walks the steps by
 * pressing Next, and then checks the screen, the stored draft and the order of the writes. Timers
 * are moved by hand, and answers can be held back to catch the wizard in the middle of a request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import type { MyListing } from '../../sellerRecords';
import { FALLBACK_CATEGORIES } from '../../taxonomy/fallbacks';
import { buildInput } from '../draft/draftRecords';
import { type ListingDraft, loadListingDraft, saveListingDraft } from '../draft/listingDraft';
import { OWN, photoFiles, serveListing, truckDraft, writesIn } from '../selling.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(`wizard-${field}`), text);
const next = () => fireEvent.press(screen.getByTestId('wizard-next'));
/**
 * The submit button is disabled in the first second of the preview, so the clock has to pass it
 * before the press counts.
 */
const submit = () => {
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByTestId('wizard-submit'));
};
const dismiss = async () => fireEvent.press(await screen.findByText('OK'));

/**
 * Presses Next until the heading names the step. The last line throws if a step has refused to let
 * go, so a test fails here and not further on.
 */
function goOnTo(step: number) {
  for (let tries = 0; tries < 8 && !screen.queryByText(`Step ${step} of 8`); tries += 1) next();
  screen.getByText(`Step ${step} of 8`);
}

function choose(field: string, value: string) {
  fireEvent.press(screen.getByTestId(`wizard-${field}`));
  fireEvent.press(screen.getByTestId(`wizard-${field}-opt-${value}`));
}

async function open(query = '') {
  act(() => router.push(`/market/my/new${query}` as '/market/my/new'));
  await screen.findByText(/^Step \d of 8$/);
}

/**
 * The draft is stored before the app starts. The leads page is opened first, so that going back
 * from the wizard has somewhere to land.
 */
async function start(draft?: ListingDraft, query = '') {
  if (draft) saveListingDraft(draft);
  const app = await startSignedIn(network, { address: '/market/leads' });
  await screen.findByText('My leads');
  await open(query);
  return app;
}

/**
 * The record is built from the same draft by the wizard's own `buildInput`, so an edited listing
 * begins with its details filled in. `more` overrides single fields.
 */
const listingIn = (status: MyListing['status'], more: Partial<MyListing> = {}) =>
  serveListing(network, { ...buildInput(truckDraft(), FALLBACK_CATEGORIES), status, ...more } as MyListing);

test('the details are asked for, the title builds itself until it is typed, and closing keeps everything', async () => {
  await start();
  // Without a kind and a category the first step can't be left.
  expect(screen.getByTestId('wizard-next')).toBeDisabled();
  fireEvent.press(screen.getByText('Trucks'));
  goOnTo(2);
  next();
  expect(screen.getAllByText('Required')).toHaveLength(8);
  choose('make', '__other__');
  type('make-custom', 'Autocar');
  type('model', 'DC-64');
  choose('year', '2020');
  expect(screen.getByTestId('wizard-title')).toHaveDisplayValue('2020 AUTOCAR DC-64');
  // Four of the eight are filled by now: make, model, year, and the title that was built from
  // them.
  expect(screen.getAllByText('Required')).toHaveLength(4);
  type('title', 'Good truck');
  choose('year', '2021');
  choose('state', 'TX');
  // Changing the country clears the state chosen just above and turns the mileage to kilometres,
  // as the stored draft shows below.
  fireEvent.press(screen.getByText('Canada'));

  act(() => router.back());
  expect(loadListingDraft()).toMatchObject({ title: 'Good truck', year: '2021', state: null, mileageUnit: 'km' });
  await open();
  goOnTo(2);
  // The title was typed before the wizard closed. A draft that opens with a title must not start
  // building it again, even when the model changes.
  type('model', 'DC-42');
  expect(screen.getByTestId('wizard-title')).toHaveDisplayValue('Good truck');
});

// The draft remembers the listing it became on the server, `L1`. Opening finds that one published
// and discards the draft, which leaves the first step without a choice.
test('a draft whose listing has been published since opens empty', async () => {
  listingIn('published');
  await start(truckDraft({ serverUlid: 'L1' }));
  await waitFor(() => expect(screen.getByTestId('wizard-next')).toBeDisabled());
  expect(loadListingDraft()).toBeNull();
});

// The picker gives the duration in milliseconds: 300,500 is half a second over the limit of 300
// seconds.
test('a video that is too long and a plan that is not active can’t be chosen', async () => {
  const assets = (await photoFiles(1)).map((uri) => ({
    uri,
    width: 4,
    height: 3,
    type: 'video' as const,
    duration: 300_500,
  }));
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets });
  const plans = [{ code: 'premium', name: 'Premium', tier: 'premium', is_active: false }];
  network.answer('GET /api/v1/marketplace/plans', { body: { data: plans } });
  await start(truckDraft());
  goOnTo(5);
  fireEvent.press(screen.getByTestId('wizard-add-video'));
  await screen.findByText('Video too long (max 300s)');
  await dismiss();
  goOnTo(7);
  fireEvent.press(await screen.findByText('Coming soon'));
  act(() => router.back());
  // Both refusals must leave no trace: no file in the draft, and the plan still the free one.
  expect(loadListingDraft()).toMatchObject({ videoUri: null, planCode: 'free' });
});

test('an unreadable number leads back to its field, and nothing is sent', async () => {
  // Both fields are filled, so Next lets them pass as not missing. Only submit tries to read them
  // as numbers.
  await start(truckDraft({ priceInput: '12.3456', mileage: '400k' }));
  goOnTo(8);
  expect(screen.getByTestId('wizard-submit')).toBeDisabled();
  submit();
  await screen.findByText('Invalid amount');
  screen.getByText('Enter a whole number.');
  type('price', '12');
  // A change takes away the complaint about its own field only.
  expect(screen.queryByText('Invalid amount')).toBeNull();
  type('mileage', '400000');
  next();
  type('attribute-axles', 'two');
  // Five presses lead from the specs, step 3, to the preview, step 8.
  for (const _ of Array(5)) next();
  submit();
  await screen.findByText('Enter a number.');
  expect(writesIn(network)).toEqual([]);
});

test('the picker is told the room that is left, and a typed link is taken or refused at Next', async () => {
  const assets = (await photoFiles(3)).map((uri) => ({ uri, width: 4, height: 3 }));
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets });
  // With 38 photos kept there is room for 2, which is the limit the picker must be given. The
  // mocked picker returns 3 all the same, and the draft still stops at 40.
  await start(truckDraft({ photoUris: Array.from({ length: 38 }, (_, index) => `file:///kept/${index}.jpg`) }));
  goOnTo(4);
  fireEvent.press(screen.getByTestId('wizard-add-photo'));
  await screen.findByText('40 / 40');
  expect(ImagePicker.launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 2 }));
  expect(screen.queryByTestId('wizard-add-photo')).toBeNull();

  goOnTo(5);
  type('video-link', 'https://videos.example/1');
  next();
  await screen.findByText('YouTube or Vimeo only');
  await dismiss();
  // The spaces around the link are trimmed before it is checked, and the Next presses below take
  // it into the draft.
  type('video-link', ' https://vimeo.com/1 ');
  goOnTo(8);
  screen.getByText('40 photos · Video');
});

// The last column is the step the seller ends on. Only the refused phone number names a field, so
// it alone leads back, to the contact step; the others stay on the preview.
test.each([
  [{ status: 429 }, 'Too many requests — try again in a bit', 8],
  [{ status: 500 }, 'Not confirmed', 8],
  [{ status: 409, body: { message: 'You have ten listings already.' } }, 'You have ten listings already.', 8],
  [{ status: 422, body: { errors: { contact_phone: ['Not a phone.'] } } }, 'Check the listing fields', 6],
])('the answer %j is told, and the draft stays', async (answer, words, step) => {
  network.answer(`POST ${OWN}`, answer);
  await start(truckDraft());
  goOnTo(8);
  submit();
  await screen.findByText(words);
  await dismiss();
  screen.getByText(`Step ${step} of 8`);
  // The field's own message shows just where the wizard has gone back to that field.
  expect(screen.queryByText('Not a phone.') !== null).toBe(step === 6);
  expect(loadListingDraft()?.title).toBe('My Volvo');
});

test('a restricted account gets the banner and no second try', async () => {
  network.answer(`POST ${OWN}`, { status: 403 });
  await start(truckDraft());
  goOnTo(8);
  submit();
  await screen.findByText(/Your account is restricted/);
  // A running submission disables nothing by itself but shows as busy. Once that has ended, the
  // disabled button below can only come from the restriction.
  await waitFor(() => expect(screen.getByTestId('wizard-submit')).not.toBeBusy());
  expect(screen.getByTestId('wizard-submit')).toBeDisabled();
  expect(screen.queryByText('OK')).toBeNull();
});

test('a submit goes on after leaving, allows no second one after reopening, and moves nobody at its end', async () => {
  serveListing(network);
  const late = lateAnswer();
  network.answer(`POST ${OWN}`, late.answer);
  const app = await start(truckDraft({ planCode: 'top' }));
  goOnTo(8);
  submit();
  act(() => router.back());
  await open();
  // The reopened wizard starts on the preview, because the first submit is still held back by
  // `late`. This press must add no request.
  submit();
  late.give({ body: { data: { ulid: 'L1' } } });
  await screen.findByText('Sent for review');
  await dismiss();
  expect(writesIn(network)).toEqual(['POST', 'POST /L1/submit']);
  // The screen that began the submit is gone, so its end must not take the seller away from the
  // reopened one.
  expect(app.getPathname()).toBe('/market/my/new');
  screen.getByText('Step 1 of 8');
  expect(loadListingDraft()).toBeNull();
});

describe('editing', () => {
  test('starts from a fresh record, saves a published listing without a review, and leaves the stored draft alone', async () => {
    const server = listingIn('published');
    const app = await start(truckDraft({ title: 'Another truck' }), '?ulid=L1');
    act(() => router.back());
    // The record changes on the server between two openings. The city sent below proves that the
    // second one did not start from the first one's copy.
    server.listing.city = 'Austin';
    await open('?ulid=L1');
    goOnTo(2);
    type('price', '100');
    goOnTo(8);
    submit();
    await waitFor(() => expect(app.getPathname()).toBe('/market/leads'));
    // A published listing gets its `PUT` and no submit for review.
    expect(writesIn(network)).toEqual(['PUT /L1']);
    expect(network.sentTo(`PUT ${OWN}/L1`)[0]?.json).toMatchObject({ city: 'Austin', price_cents: 10000 });
    expect(loadListingDraft()?.title).toBe('Another truck');
  });

  test('numbers that nobody has touched are saved with the same digits', async () => {
    // Three and four decimals, so any rounding on the way into the form and back would show.
    const attributes = { length_ft: 13.125, gvwr_lbs: 13.1875 };
    listingIn('published', { category_id: 3, body_type: 'reefer', attributes });
    const app = await start(undefined, '?ulid=L1');
    goOnTo(8);
    submit();
    await waitFor(() => expect(app.getPathname()).toBe('/market/leads'));
    expect(network.sentTo(`PUT ${OWN}/L1`)[0]?.json).toMatchObject({
      attributes: { length_ft: '13.125', gvwr_lbs: '13.1875' },
    });
  });

  test('Save waits for a photo that is on its way, and replaces the video before the review', async () => {
    listingIn('draft', { video: { url: 'https://videos.example/old' } });
    const late = lateAnswer();
    network.answer(`POST ${OWN}/L1/photos`, late.answer);
    // Serves the listing again without its video, so the reload after the removal finds none and
    // the link field appears.
    network.answer(`DELETE ${OWN}/L1/video`, () => {
      listingIn('draft');
      return { status: 204 };
    });
    const assets = (await photoFiles(1)).map((uri) => ({ uri, width: 4, height: 3 }));
    jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets });
    const app = await start(undefined, '?ulid=L1');
    goOnTo(4);
    fireEvent.press(screen.getByTestId('wizard-add-photo'));
    await waitFor(() => expect(writesIn(network)).toEqual(['POST /L1/photos']));
    goOnTo(5);
    fireEvent.press(screen.getByLabelText('Remove video'));
    fireEvent.changeText(await screen.findByTestId('wizard-video-link'), 'https://vimeo.com/2');
    goOnTo(8);
    submit();
    // Time enough for Save to have sent something. The photo is still unanswered, so there must be
    // no `PUT` yet; the video's removal doesn't wait for that turn.
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(writesIn(network)).toEqual(['POST /L1/photos', 'DELETE /L1/video']);
    late.give({ body: {} });
    await waitFor(() => expect(app.getPathname()).toBe('/market/leads'));
    // The fields go first, then the new video, and the review only begins when both are there.
    expect(writesIn(network).slice(2)).toEqual(['PUT /L1', 'POST /L1/video', 'POST /L1/submit']);
  });

  test('photos move at once; a failed removal and a failed re-submit say so', async () => {
    const server = listingIn('rejected', { photos: [10, 20].map((id) => ({ id, url: '' })) });
    network.answer(`DELETE ${OWN}/L1/photos/20`, 'offline');
    network.answer(`POST ${OWN}/L1/submit`, { status: 422, body: { message: 'Add a third photo.' } });
    const app = await start(undefined, '?ulid=L1');
    goOnTo(4);
    // `getAllByLabelText` throws when nothing matches, so the fallback is never pressed.
    const pressFirst = (label: string) =>
      act(async () => fireEvent.press(screen.getAllByLabelText(label)[0] ?? screen.root));
    await pressFirst('Move right');
    // The second read is the reload after the move. The removal goes by position, so it needs the
    // new order: the first photo is now 20, whose `DELETE` is offline.
    await waitFor(() => expect(network.sentTo(`GET ${OWN}/L1`)).toHaveLength(2));
    expect(server.ids).toEqual([20, 10]);
    await act(() => jest.advanceTimersByTimeAsync(100));
    await pressFirst('Remove photo');
    await screen.findByText('Not confirmed');
    await dismiss();
    goOnTo(8);
    submit();
    await screen.findByText('Add a third photo.');
    await dismiss();
    // The fields were saved but the review was refused, so the wizard stays open.
    expect(app.getPathname()).toBe('/market/my/new');
  });
});
