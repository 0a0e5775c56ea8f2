/*
 * Opens forms that hold photos or files and goes back out of them, before, during and after a
 * save, to check that the user is asked first and that a discard leaves nothing behind. The tests
 * sign in on '/queue' and push the form on top, so the path tells whether the form is still open.
 * `saveAndLeave` brings a form to the point where its POST is unanswered and the question is on
 * screen, and three tests finish from there with different answers. Answers are held back by hand,
 * so each test decides whether the user or the server comes first.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { getCurrentPositionAsync } from 'expo-location';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { openAs, press, snap, type, wait } from '@/features/books/books.testing';
import { cost } from '@/features/equipment/costs/costs.testing';
import { loadParking } from '@/features/road/parking/store';
import { pickedFile } from '@/media/pictures.testing';
import { fileExists } from '@/platform/files/files';

jest.mock('expo-image-picker');
// The permission is there from the start; the position itself is left to the test that needs it.
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getCurrentPositionAsync: jest.fn(),
}));
// Answers at once with the earliest date allowed, or with the present one if there is no limit, so
// that pressing a date field fills it without a dialog.
jest.mock('@/platform/ui/datePicker', () => ({ openDatePicker: async ({ min }: { min?: Date }) => min ?? new Date() }));
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

const network = fakeNetwork();
const UNIT = 'equipable=ET1&equipableType=truck';

/**
 * The answer is lined up before the press, because the press is what asks the picker, and it
 * serves for one press only. The short wait lets the chosen file reach the form.
 */
async function pickFile(testID: string) {
  const assets = [{ uri: await pickedFile('invoice.pdf', '%PDF'), name: 'invoice.pdf', lastModified: 0 }];
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets });
  fireEvent.press(screen.getByTestId(testID));
  await wait(10);
}

// The third column is both the sign that the form is up and the button that adds the file; the
// last is how to add it.
test.each([
  ['driver', '/expenses/new', 'receipt-camera', snap],
  ['owner', '/personal/expense-new', 'receipt-camera', snap],
  ['driver', '/fuel/new', 'receipt-camera', snap],
  ['driver', '/lumpers/new', 'receipt-camera', snap],
  ['owner', '/personal/statement-new', 'statement-add-page', snap],
  ['driver', '/dvir/new', 'dvir-add-photo', snap],
  ['owner', `/equipment/handover-new?${UNIT}`, 'handover-camera', snap],
  ['owner', `/equipment/pti-new?${UNIT}`, 'pti-camera', snap],
  ['owner', `/equipment/maintenance-new?${UNIT}`, 'mn-add-file', pickFile],
  ['driver', '/wallet/new?type=cdl', 'doc-scan-front', snap],
] as const)('a %s who leaves %s with a photo or a file is asked first', async (who, address, button, add) => {
  // The path is read from the app rather than taken from `address`, since a pathname has no query:
  // '/dvir/new' would match, '/wallet/new?type=cdl' would not.
  const app = await openAs(network, who, '/queue', 'All actions are sent.');
  act(() => router.push(address));
  const form = app.getPathname();
  await screen.findByTestId(button);
  await add(button);

  act(() => router.back());
  await screen.findByText("You added 1 file that isn't uploaded yet.");
  press('Keep editing');
  // Gives a navigation that was merely delayed the time to show itself before the path is
  // compared.
  await wait(500);
  expect(app.getPathname()).toBe(form);
  // Going back a second time has to ask again: a guard that asks only once would let the files go
  // here.
  act(() => router.back());
  await screen.findByText('Discard files?');
  press('Discard');
  await waitFor(() => expect(app.getPathname()).toBe('/queue'));
});

// The user goes back while the POST is unanswered and leaves the question open. The 201 then has
// to close the form without any press, so both the question and the file that `snap` returned must
// be gone.
test('a slow save takes its form, the question behind which it ends, and the original of the photo along', async () => {
  const late = lateAnswer();
  network.answer('POST /api/v1/personal/handovers', late.answer);
  const app = await openAs(network, 'owner', '/queue', 'All actions are sent.');
  act(() => router.push(`/equipment/handover-new?${UNIT}`));
  await screen.findByTestId('handover-camera');
  const photo = await snap('handover-camera');
  type('Driver', 'Ana');
  type('Handed on', '2026-07-01');
  press('Save handover');
  act(() => router.back());
  await screen.findByText('Discard files?');
  // Only now does the save end, with the question already on screen; given earlier, the form could
  // close before anything was asked.
  await act(async () => late.give({ status: 201, body: { data: { ulid: 'H1' } } }));
  await waitFor(() => expect(app.getPathname()).toBe('/queue'));
  expect(screen.queryByText('Discard files?')).toBeNull();
  expect(await fileExists(photo)).toBe(false);
});

const fill = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);
/**
 * `add` and `fillIn` are functions because the elements they touch exist only once the form is
 * open. `path` serves for the POST and, with the new record's id behind it, for the DELETE.
 */
const SAVED_AT_ONCE = [
  {
    address: `/equipment/pti-new?${UNIT}`,
    add: () => snap('pti-camera'),
    fillIn: () => fill('pti-date', '2026-07-01'),
    save: 'pti-save',
    path: '/api/v1/personal/pti',
  },
  {
    address: `/equipment/handover-new?${UNIT}`,
    add: () => snap('handover-camera'),
    fillIn: () => {
      type('Driver', 'Ana');
      type('Handed on', '2026-07-01');
    },
    save: 'handover-save',
    path: '/api/v1/personal/handovers',
  },
  {
    address: `/equipment/maintenance-new?${UNIT}`,
    add: () => pickFile('mn-add-file'),
    fillIn: () => {
      fill('mn-date', '2026-07-01');
      fill('mn-cost', '12');
    },
    save: 'mn-save',
    path: '/api/v1/personal/maintenance',
  },
  {
    address: '/wallet/new?type=other',
    add: () => snap('doc-scan-front'),
    fillIn: () => fill('doc-title', 'Road test'),
    save: 'doc-submit-button',
    path: '/api/v1/personal/documents',
  },
];

/**
 * Returns with the POST sent but unanswered and the question open; the caller has to press a
 * button or give `late` its answer. `form` is the path to compare with when the form should have
 * stayed.
 */
async function saveAndLeave({ address, add, fillIn, save, path }: (typeof SAVED_AT_ONCE)[number]) {
  const late = lateAnswer();
  network.answer(`POST ${path}`, late.answer);
  // X1 is the id that the discarding test lets the server hand out, so that the clean-up has an
  // address that answers.
  network.answer(`DELETE ${path}/X1`, { status: 204 });
  const app = await openAs(network, 'owner', '/queue', 'All actions are sent.');
  act(() => router.push(address as never));
  await screen.findByTestId(save);
  const form = app.getPathname();
  await add();
  fillIn();
  fireEvent.press(screen.getByTestId(save));
  // Without this wait, going back could come before the request is out, and the test would no
  // longer be about a save under way.
  await waitFor(() => expect(network.sentTo(`POST ${path}`)).toHaveLength(1));
  act(() => router.back());
  await screen.findByText("It's still being saved.");
  return { app, late, form };
}

test.each(SAVED_AT_ONCE)(
  'whoever discards what is being saved leaves at once, and nothing stays: $path',
  async (row) => {
    // The user is gone before the server answers. The 201 then names X1, a record nobody wants any
    // more, and exactly one DELETE for that id has to follow.
    const { app, late } = await saveAndLeave(row);
    press('Discard');
    await waitFor(() => expect(app.getPathname()).toBe('/queue'));
    await act(async () => late.give({ status: 201, body: { data: { ulid: 'X1' } } }));
    await waitFor(() => expect(network.sentTo(`DELETE ${row.path}/X1`)).toHaveLength(1));
  },
);

test.each(SAVED_AT_ONCE)(
  'what is discarded isn’t sent again after a lost answer, and its driver is told: $path',
  async (row) => {
    // A 500 doesn't tell whether the record was made. After the discard there is no id to delete,
    // so the user has to be told, and the form must not send again by itself.
    const { late } = await saveAndLeave(row);
    press('Discard');
    await act(async () => late.give({ status: 500 }));
    await screen.findByText(/^No answer came/);
    press('OK');
    // Reads are left out, as screens may fetch at any time. For '/api/v1/personal/pti' the list
    // must then hold that one path, from the first POST; a second POST, or a DELETE below it,
    // would add an entry.
    const paths = network.requests.filter(({ method }) => method !== 'GET').map(({ path }) => path);
    expect(paths.filter((path) => path.startsWith(row.path))).toEqual([row.path]);
  },
);

test.each(SAVED_AT_ONCE)('a refusal that comes while that is asked is read first: $path', async (row) => {
  // The refusal has to take the place of the question: the message is on screen, the question is
  // not, and the path is still the form's, so that the entries can be corrected.
  const { app, late, form } = await saveAndLeave(row);
  await act(async () => late.give({ status: 422, body: { message: 'The photo is too dark.' } }));
  await screen.findByText('The photo is too dark.');
  expect([screen.queryByText('Discard files?'), app.getPathname()]).toEqual([null, form]);
  press('OK');
});

const stored = { body: { data: [cost({ category: 'insurance', label: 'Insurance', amount: 1_200_000 })] } };

// The flag says whether the costs are given while the question is open or only after the form has
// been left.
test.each([
  ['are there in time', stored, true],
  ['come late', stored, false],
  ['can’t be read', { status: 500 }, false],
])(
  'whoever discards an insurance paper hears no more of its premium, when the costs %s',
  async (_, answer, isEarly) => {
    const costs = lateAnswer();
    network.answer('GET /api/v1/personal/costs', costs.answer);
    const app = await openAs(network, 'owner', '/queue', 'All actions are sent.');
    act(() => router.push(`/wallet/new?type=insurance&${UNIT}`));
    await screen.findByTestId('doc-submit-button');
    await snap('doc-scan-front');
    fill('doc-field-insurer', 'Example Mutual');
    fill('doc-field-policyNumber', 'P-1');
    // Each press is answered by the mocked date picker, and the wait lets that date arrive before
    // the next field is pressed.
    for (const field of ['doc-issued', 'doc-expires']) {
      fireEvent.press(screen.getByTestId(field));
      await wait(10);
    }
    fill('doc-insurance-value', '1800');
    fireEvent.press(screen.getByTestId('doc-submit-button'));
    // Lets the save get under way while the costs are still unanswered, which is the state the
    // question below speaks of.
    await wait(500);
    act(() => router.back());
    await screen.findByText("It's still being saved.");
    if (isEarly) await act(async () => costs.give(answer));
    await wait(500);
    press('Discard');
    await waitFor(() => expect(app.getPathname()).toBe('/queue'));
    await act(async () => costs.give(answer));
    // What must not appear could appear late, so two seconds pass before its absence counts.
    await wait(2000);
    expect(screen.queryByText(/Which premium|Something went wrong/)).toBeNull();
  },
);

const pressButton = (testID: string) => fireEvent.press(screen.getByTestId(testID));

// Each row fills its form until it could be sent; `fillIn` is missing where the save button is
// enabled from the start. Only then does a disabled button prove that a pending picture is holding
// it.
test.each([
  {
    address: `/equipment/pti-new?${UNIT}`,
    fillIn: async () => {
      await snap('pti-camera');
      fill('pti-date', '2026-07-01');
    },
    choose: () => pressButton('pti-library'),
    save: 'pti-save',
  },
  {
    address: `/equipment/handover-new?${UNIT}`,
    fillIn: () => {
      type('Driver', 'Ana');
      type('Handed on', '2026-07-01');
    },
    choose: () => pressButton('handover-library'),
    save: 'handover-save',
  },
  {
    address: '/dvir/new',
    fillIn: () => pressButton('dvir-attest'),
    choose: () => pressButton('dvir-zone-tires-library'),
    save: 'dvir-submit',
  },
  { address: '/equipment/new?type=truck', choose: () => press('From gallery'), save: 'unit-submit' },
  {
    address: '/wallet/new?type=cdl',
    // Looks for the front at each call, because this runs a second time after a picture has
    // arrived, when the button for the back may be the one that is left.
    choose: () => fireEvent(screen.queryByTestId('doc-scan-front') ?? screen.getByTestId('doc-scan-back'), 'longPress'),
    save: 'doc-submit-button',
  },
])(
  'a photo that still arrives from the library isn’t left behind, but may be: $address',
  async ({ address, fillIn, choose, save }) => {
    const app = await openAs(network, 'owner', '/queue', 'All actions are sent.');
    act(() => router.push(address as never));
    await screen.findByTestId(save);
    await fillIn?.();
    expect(screen.getByTestId(save)).toBeEnabled();

    // A promise runs its executor at once, so `arrive` is the real resolver before `choose` is
    // called; the empty function only satisfies the type.
    let arrive = (_: never) => {};
    jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
    choose();
    await wait(10);
    // While the library is open the form can't be sent, or it would go without the picture that is
    // about to come.
    expect(screen.getByTestId(save)).toBeDisabled();
    const uri = await pickedFile('chosen.jpg', '800x600');
    await act(async () => arrive({ canceled: false, assets: [{ uri, width: 800, height: 600 }] } as never));
    await waitFor(() => expect(screen.getByTestId(save)).toBeEnabled());

    // A picker that never answers keeps nobody in the form, nor the form from being sent for ever.
    jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(() => {}));
    choose();
    await wait(10);
    expect(screen.getByTestId(save)).toBeDisabled();
    // The second picker never answers. After 5 × 60,000 = 300,000 ms the form must stop waiting
    // for it, and leaving works as usual, with the question about the picture that did arrive.
    await wait(5 * 60_000);
    expect(screen.getByTestId(save)).toBeEnabled();
    act(() => router.back());
    await screen.findByText('Discard files?');
    press('Discard');
    await waitFor(() => expect(app.getPathname()).toBe('/queue'));
  },
);

// The discard comes while the position is still being looked up, and the form must close without
// it. The position is delivered afterwards, to show that the abandoned work doesn't store a pin
// after all.
test('whoever discards a parking pin needn’t wait for its position, and none is dropped', async () => {
  let give = (_: never) => {};
  const late = new Promise<never>((resolve) => {
    give = resolve;
  });
  const app = await openAs(network, 'driver', '/queue', 'All actions are sent.');
  act(() => router.push('/parking'));
  await screen.findByTestId('parking-drop');
  await snap('parking-camera');
  // Has to be in place before the press, which asks for the position; it holds for that one call.
  jest.mocked(getCurrentPositionAsync).mockReturnValueOnce(late);
  fireEvent.press(screen.getByTestId('parking-drop'));
  await wait(10);
  act(() => router.back());
  await screen.findByText("It's still being saved.");
  press('Discard');
  await waitFor(() => expect(app.getPathname()).toBe('/queue'));
  await act(async () => give({ coords: { latitude: 41.5, longitude: -87.25 }, timestamp: 1 } as never));
  // Lets whatever waited for the position run on; without it, an empty store might only mean that
  // the pin had not been written yet.
  await wait(10);
  expect(loadParking().active).toBeNull();
});
