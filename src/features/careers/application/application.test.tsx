/*
 * Runs the application screens in the whole signed-in app against a fake network, with the file
 * picker and the browser mocked. A test sets its answers, opens an address, works the screen by
 * test IDs or texts, and then checks what is shown and what was sent. Much of it is about timing:
 * answers are held back with `lateAnswer` while the driver leaves, edits or saves again. Copies of
 * picked files lie in a real folder, so they are cleared after each test.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { router } from 'expo-router';
import { openBrowserAsync } from 'expo-web-browser';
import { AppState } from 'react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { cacheFolder, listFolder } from '@/platform/files/files';
import { stepTarget } from './onboarding/steps';
import type { CarrierOnboarding } from './records';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
// It resolves at once with `opened`, so the end of this call says nothing about the driver being
// back.
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn(async () => ({ type: 'opened' })) }));

const network = fakeNetwork();
const DOSSIER = '/api/v1/personal/dossier';
const ONBOARDINGS = '/api/v1/personal/onboardings';
/**
 * Shown when a write is lost or answered with 500, as it may have gone through all the same. A
 * read that fails offline says "Network error" instead.
 */
const UNCONFIRMED = 'No answer came. Check your connection, and whether it has gone through, before you try again.';
/**
 * The async `act` lets promises and state updates that the press sets off run before the next line
 * looks at the screen.
 */
const tap = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const refusal = (errors: Record<string, string[]>) => ({ status: 422, body: { errors } });

/**
 * Each step key leads somewhere else: `bank` to a form, `application` to the submission, `cdl` to
 * an upload and `sign` to the signing page. The text `vin` belongs to the type `title`, which the
 * upload doesn't offer, so its input must not appear.
 */
const ONBOARDING: CarrierOnboarding = {
  ulid: 'O1',
  company: 'Acme',
  applicant_label: 'Driver',
  completed: false,
  done: 0,
  total: 1,
  steps: ['bank', 'application', 'cdl', 'sign'].map((key) => ({ key, label: key, done: false })),
  sections: [
    {
      key: 'bank',
      title: 'Bank',
      values: {},
      fields: [
        { key: 'since', label: 'Since', type: 'month' },
        { key: 'miles', label: 'Miles', type: 'count' },
      ],
    },
  ],
  uploads: {
    cdl: {
      mode: 'sides',
      types: ['cdl_copy'],
      texts: [{ key: 'vin', label: 'VIN', required: true, types: ['title'] }],
    },
  },
  awaiting_signature: true,
  carrier_steps: [],
  application: { status: 'signed', applying_as: 'driver' },
};

/**
 * The reads have to be answered before the app starts. A test that needs a later read to turn out
 * differently answers it anew after this call.
 */
async function open(address: string, readyAt: string, data = {}) {
  network.answer(`GET ${DOSSIER}`, { body: { data, completeness: { percent: 50 } } });
  network.answer(`GET ${ONBOARDINGS}/O1`, { body: ONBOARDING });
  await startSignedIn(network, { address: `/application/${address}` });
  await screen.findByTestId(readyAt);
}

afterEach(deleteFiles);
// `mockClear` forgets the calls but keeps the mocked result. Without it, a test that expects no
// browser would see the calls of an earlier one.
afterEach(() => jest.mocked(openBrowserAsync).mockClear());

/**
 * The picked file really exists, because the app copies it. The result serves one pick only, so
 * each file needs its own call.
 */
async function addFile(name: string) {
  const assets = [{ uri: await pickedFile(name, '%PDF'), name, lastModified: 0 }];
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets });
  await tap('upload-file');
}

describe('a dossier section', () => {
  // Looks a row up by where it stands now: once row 0 is removed, `row(0)` is the former row 1.
  const row = (index: number) => within(screen.getByTestId(`group-accidents-row-${index}`));

  // The first accident is empty and is not counted in what is sent, so the server's index 0 is the
  // deer in row 1 and its index 1 the ice in row 2. Once the empty row is removed, "When?" stands
  // in row 0 and stays there while the deer is edited to an elk. When that row is removed too, its
  // error goes with it, and "Which?" moves up to row 0.
  test('sends nothing while a count is unreadable; an error follows its edited row and goes with it', async () => {
    const answer = lateAnswer();
    network.answer(`PUT ${DOSSIER}`, answer.answer);
    await open('accidents', 'application-save', { accidents: [{}, { nature: 'Deer' }, { nature: 'Ice' }] });
    fireEvent.changeText(row(2).getByTestId('field-injuries'), '1.5');
    await tap('application-save');
    row(2).getByText('Enter a whole number.');
    expect(network.sentTo(`PUT ${DOSSIER}`)).toEqual([]);

    fireEvent.changeText(row(2).getByTestId('field-injuries'), '1');
    await tap('application-save');
    await act(async () => answer.give(refusal({ 'accidents.0.date': ['When?'], 'accidents.1.cmv': ['Which?'] })));
    await waitFor(() => row(1).getByText('When?'));
    await tap('group-accidents-remove-0');
    fireEvent.changeText(row(0).getByTestId('field-nature'), 'Elk');
    row(0).getByText('When?');
    row(1).getByText('Which?');
    // Sooner it would be the second tap of a pair.
    await act(() => jest.advanceTimersByTimeAsync(500));
    await tap('group-accidents-remove-0');
    row(0).getByText('Which?');
    expect(screen.queryByText('When?')).toBeNull();
  });

  // The stored `two` is no number, but it may go back as it was. Typing `three` is stopped on the
  // phone, and typing `two` again makes the field count as unedited. The ice was row 1 when it was
  // read and is row 0 when it is saved, so the comparison has to follow the row and not its index.
  test('is saved over odd answers that nobody has edited, wherever their row stands now', async () => {
    network.answer(`PUT ${DOSSIER}`, refusal({ 'accidents.0.injuries': ['How many?'] }));
    await open('accidents', 'application-save', {
      accidents: [{ nature: 'Deer' }, { nature: 'Ice', injuries: 'two' }],
    });
    await tap('group-accidents-remove-0');
    fireEvent.changeText(row(0).getByTestId('field-injuries'), 'three');
    await tap('application-save');
    row(0).getByText('Enter a whole number.');
    fireEvent.changeText(row(0).getByTestId('field-injuries'), 'two');
    fireEvent.changeText(row(0).getByTestId('field-nature'), 'Elk');
    await tap('application-save');
    await waitFor(() => row(0).getByText('How many?'));
    expect(network.sentTo(`PUT ${DOSSIER}`)[0]?.json).toEqual({
      accidents_none: false,
      accidents: [{ nature: 'Elk', injuries: 'two', fatalities: 0 }],
    });
  });

  test('is saved over them also after a lost answer, when what was sent has been read again', async () => {
    let accidents: unknown = [{ nature: 'Ice', injuries: 'two' }];
    await open('accidents', 'application-save', { accidents });
    network.answer(`GET ${DOSSIER}`, () => ({ body: { data: { accidents }, completeness: { percent: 50 } } }));
    network.answer(`PUT ${DOSSIER}`, ({ json }) => {
      // The fake server keeps what was sent before it loses the answer, so the next read brings
      // back the elk, still with `two`. The second save must pass as well, which the count of two
      // requests shows.
      ({ accidents } = json as { accidents: unknown });
      throw new TypeError('Network request failed');
    });
    fireEvent.changeText(row(0).getByTestId('field-nature'), 'Elk');
    await tap('application-save');
    await screen.findByText(UNCONFIRMED);
    await act(() => jest.advanceTimersByTimeAsync(3000));
    await tap('application-save');
    expect(network.sentTo(`PUT ${DOSSIER}`)).toHaveLength(2);
  });

  test('offers no empty form over answers that could not be read, and hides the SSN as it is typed', async () => {
    // The second answer arrives but has no `completeness`, so it counts as a failed read just like
    // the 429. Only the third opens the form, since its `completeness` is there, though empty.
    network.answer(`GET ${DOSSIER}`, { status: 429 }, { body: {} }, { body: { completeness: {} } });
    await startSignedIn(network, { address: '/application/personal' });
    fireEvent.press(await screen.findByText('Retry'));
    const ssn = await screen.findByTestId('field-ssn', {}, { timeout: 30_000 });
    expect(network.sentTo(`GET ${DOSSIER}`)).toHaveLength(3);
    expect(ssn.props.secureTextEntry).toBe(true);
  });

  // Of two messages for one field only the first is shown, and the one for `experience` as a whole
  // appears although no input has that name. The stored `500k` and `2020-1` go back untouched
  // because nobody edited them, while the typed `900.000` is sent as `900000`.
  test('shows each complaint once, also one that no input stands for', async () => {
    const errors = { 'experience.dbl.miles': ['Too far.', 'Second.'], experience: ['Name one kind.'] };
    network.answer(`PUT ${DOSSIER}`, refusal(errors));
    const old = { miles: '500k', from: '2020-1' };
    await open('experience', 'application-save', { experience: { ts: old } });
    fireEvent.changeText(screen.getByTestId('field-dbl.miles'), '900.000');
    await tap('application-save');
    await screen.findByText('Too far.');
    expect(network.sentTo(`PUT ${DOSSIER}`)[0]?.json).toEqual({ experience: { ts: old, dbl: { miles: '900000' } } });
    screen.getByText('Name one kind.');
    expect(screen.queryByText(/Second|No answer/)).toBeNull();
  });
});

test('joining takes the link that was previewed, and no type that it does not offer', async () => {
  const preview = (name: string, value: string) => ({ body: { company: { name }, types: [{ value, label: value }] } });
  const old = lateAnswer();
  // These are used up in order: the first check of `one` fails, the second brings First, `two`
  // waits, and ` three ` brings Third.
  network.answer(`GET ${ONBOARDINGS}/join`, 'offline', preview('First', 'solo'), old.answer, preview('Third', 'team'));
  network.answer(`POST ${ONBOARDINGS}/join`, refusal({ link: ['It has expired.'] }));
  await open('join', 'join-link');
  const check = (link: string) => {
    fireEvent.changeText(screen.getByTestId('join-link'), link);
    return tap('join-check');
  };
  await check('one');
  await screen.findByText('Network error. Check your connection.');
  await check('one');
  await tap('join-type');
  await tap('join-type-opt-solo');
  await check('two');
  await check(' three ');
  await screen.findByText('Third');
  // The answer for `two` comes after the one for `three` and must not replace it. The type `solo`,
  // chosen under First, doesn't count under Third, so the button stays disabled until `team` is
  // chosen.
  await act(async () => old.give(preview('Second', 'solo')));
  expect(screen.queryByText('Second')).toBeNull();
  expect(screen.getByTestId('join-submit')).toBeDisabled();

  await tap('join-type');
  await tap('join-type-opt-team');
  await tap('join-submit');
  await screen.findByText('It has expired.');
  // The link is sent without the spaces that were typed around it.
  expect(network.sentTo(`POST ${ONBOARDINGS}/join`)[0]?.json).toEqual({ link: 'three', type: 'team' });
});

// The order is section, submission, upload, signing. With uploads for three keys, only `sign`
// changes its target, because `bank` and `application` find something earlier. A section named
// `application` comes before the submission, and `sign` leads nowhere once no signature is
// awaited. `constructor` is a name that plain objects inherit, so a careless lookup would find
// something there.
test('a step leads to the first thing that its key names', () => {
  const [form = { key: '', title: '', fields: [], values: {} }] = ONBOARDING.sections;
  const pages = { mode: 'pages' };
  const uploads = { bank: pages, application: pages, sign: pages };
  const targets = (more: Partial<CarrierOnboarding>) =>
    ['bank', 'application', 'sign', 'constructor'].map((key) => stepTarget({ ...ONBOARDING, ...more }, key));
  expect(targets({})).toEqual(['section', 'submit', 'sign', null]);
  expect(targets({ uploads })).toEqual(['section', 'submit', 'upload', null]);
  expect(targets({ sections: [{ ...form, key: 'application' }], awaiting_signature: false })).toEqual([
    null,
    'section',
    null,
    null,
  ]);
});

test('a signing address that is no web page stays shut', async () => {
  network.answer(`POST ${ONBOARDINGS}/O1/sign`, { body: { url: 'intent://sign' } });
  await open('onboarding/O1', 'onboarding-step-sign');
  await tap('onboarding-step-sign');
  await screen.findByText("Couldn't open the signing page. Try again in a minute.");
  await press('OK');
  expect(openBrowserAsync).not.toHaveBeenCalled();
  // No page was opened, so there is no return from signing to refresh for.
  expect(network.sentTo(`POST ${ONBOARDINGS}/O1/refresh`)).toEqual([]);
});

test("half a month keeps a carrier's form from being done, but not from being put aside", async () => {
  const SAVE = `PUT ${ONBOARDINGS}/O1/sections/bank`;
  network.answer(SAVE, 'offline');
  await open('onboarding/section?ulid=O1&key=bank', 'section-done');
  fireEvent.changeText(screen.getByTestId('field-since'), '2021');
  fireEvent.changeText(screen.getByTestId('field-miles'), '900.000');
  await tap('section-done');
  screen.getByText('Enter the year and the month: YYYY-MM.');
  await tap('section-draft');
  await screen.findByText(UNCONFIRMED);
  // A single request shows that Done was stopped on the phone. The draft carries the half month as
  // it was typed, but the miles without their dot.
  expect(network.sentTo(SAVE).map(({ json }) => json)).toEqual([{ since: '2021', miles: '900000', draft: true }]);
});

test("a carrier's form opens with what was saved, also when the signal went right afterwards", async () => {
  network.answer(`PUT ${ONBOARDINGS}/O1/sections/bank`, { body: {} });
  await open('onboarding/O1', 'onboarding-steps');
  await tap('onboarding-step-bank');
  fireEvent.changeText(screen.getByTestId('field-since'), '202103');
  // From here on the onboarding can't be read again, and the save was answered with an empty body.
  // The `2021-03` in the reopened form can therefore only come from what was sent.
  network.answer(`GET ${ONBOARDINGS}/O1`, 'offline');
  await tap('section-draft');
  await waitFor(() => expect(screen.queryByTestId('section-draft')).toBeNull());
  await tap('onboarding-step-bank');
  expect(screen.getByTestId('field-since').props.value).toBe('2021-03');
});

// The driver leaves while the save is under way and opens the form again. It shows the old empty
// value and stays locked, or an edit could start from answers that are about to change. The
// dossier takes the new month from the late answer; the carrier's form has to take it from what
// was sent, as its read is offline.
test.each([
  ['the dossier', '', 'application-section-personal', 'field-address_since', `PUT ${DOSSIER}`],
  ['a carrier', 'onboarding/O1', 'onboarding-step-bank', 'field-since', `PUT ${ONBOARDINGS}/O1/sections/bank`],
])('a form of %s that is opened again waits for its own save', async (_, address, entry, field, save) => {
  const late = lateAnswer();
  network.answer(save, late.answer);
  await open(address, entry);
  const input = () => screen.getByTestId(field).props;
  await tap(entry);
  fireEvent.changeText(screen.getByTestId(field), '202103');
  await press(address ? 'Done' : 'Save');
  expect(input().readOnly).toBe(true);
  await act(async () => router.back());
  await tap(entry);
  expect(input()).toMatchObject({ value: '', readOnly: true });
  network.answer(`GET ${ONBOARDINGS}/O1`, 'offline');
  await act(async () => late.give({ body: { data: { address_since: '2021-03' }, completeness: { percent: 50 } } }));
  await waitFor(() => expect(input().value).toBe('2021-03'));
  expect(input().readOnly).toBeFalsy();
});

// The first answer still holds the old street, because it belongs to the save of the accidents. If
// it were applied after the answer to the second save, the form would open with `418 Alder Court`
// again.
test('the answer to one section never comes after that to a later one, which it lacks', async () => {
  const late = lateAnswer();
  const answer = (street: string) => ({ body: { data: { address_street: street }, completeness: { percent: 50 } } });
  network.answer(`PUT ${DOSSIER}`, late.answer, answer('12 Mill Lane'));
  await open('accidents', 'application-save', { accidents: [{ nature: 'Deer' }] });
  await tap('application-save');
  await act(async () => router.replace('/application/personal'));
  fireEvent.changeText(await screen.findByTestId('field-address_street'), '12 Mill Lane');
  await tap('application-save');
  await act(async () => late.give(answer('418 Alder Court')));
  await waitFor(() => expect(network.sentTo(`PUT ${DOSSIER}`)).toHaveLength(2));
  await act(async () => router.push('/application/personal'));
  await waitFor(() => expect(screen.getByTestId('field-address_street').props.value).toBe('12 Mill Lane'));
});

test.each([
  ['bank', 'section-done', `PUT ${ONBOARDINGS}/O1/sections/bank`],
  ['application', 'submit-application', `POST ${ONBOARDINGS}/O1/application`],
  ['cdl', 'upload-send', `POST ${ONBOARDINGS}/O1/files/cdl`],
])('the step %s says that it failed, also to a driver who did not wait for the answer', async (step, send, request) => {
  const late = lateAnswer();
  network.answer(request, late.answer);
  await open('onboarding/O1', 'onboarding-steps');
  await tap(`onboarding-step-${step}`);
  if (step === 'cdl') await addFile('front');
  await waitFor(() => expect(screen.getByTestId(send)).toBeEnabled());
  await tap(send);
  await act(async () => router.back());
  if (step === 'cdl') await press('Discard');
  // Discarding leaves the copy in place while its request is still running.
  if (step === 'cdl') expect(await listFolder(uploadsFolder)).toHaveLength(1);
  await act(async () => late.give({ status: 500 }));
  await screen.findByText(UNCONFIRMED);
  await press('OK');
});

test('an onboarding is refreshed when the driver is back from signing, and not before', async () => {
  const REFRESH = `POST ${ONBOARDINGS}/O1/refresh`;
  network.answer(`POST ${ONBOARDINGS}/O1/sign`, { body: { url: 'https://sign.example/1' } });
  network.answer(REFRESH, { body: {} });
  await open('onboarding/O1', 'onboarding-steps');
  await tap('onboarding-step-sign');
  await waitFor(() => expect(openBrowserAsync).toHaveBeenCalled());
  // The listener that was added last, taken from the mocked `addEventListener`, whose second
  // argument is the handler. Calling it plays the app going to the background and coming back.
  const changeState = jest.mocked(AppState.addEventListener).mock.lastCall?.[1];
  await act(async () => changeState?.('background'));
  expect(network.sentTo(REFRESH)).toEqual([]);
  await act(async () => changeState?.('active'));
  await waitFor(() => expect(network.sentTo(REFRESH)).toHaveLength(1));
});

// The address would be opened at any other time; here the driver is already in the bank form when
// it comes.
test('a signing page that comes after the driver has gone on stays shut', async () => {
  const late = lateAnswer();
  network.answer(`POST ${ONBOARDINGS}/O1/sign`, late.answer);
  await open('onboarding/O1', 'onboarding-steps');
  await tap('onboarding-step-sign');
  await tap('onboarding-step-bank');
  await act(async () => late.give({ body: { url: 'https://sign.example/1' } }));
  expect(openBrowserAsync).not.toHaveBeenCalled();
});

test('a submission lists six missing things, each once, and says when it did not get through', async () => {
  const SUBMIT = `POST ${ONBOARDINGS}/O1/application`;
  const missing = Object.fromEntries([...'abcdefg'].map((name) => [`experience.${name}`, [name]]));
  // Seven fields are missing besides `certify`. The list stops after `f`, and `certify` takes none
  // of its six places although it comes first, since its message is shown without a bullet.
  network.answer(SUBMIT, refusal({ certify: ['Tick it.'], ...missing }), 'offline');
  await open('onboarding/submit?ulid=O1', 'submit-application');
  screen.getByText('Submit again');
  await tap('submit-application');
  await screen.findByText('Tick it.');
  expect(screen.getAllByText(/^•/).map(({ children }) => children.join(''))).toEqual(
    [...'abcdef'].map((name) => `• ${name}`),
  );
  // The unticked box doesn't hold the request back: `certify` goes out as false, and the complaint
  // comes from the server.
  expect(network.sentTo(SUBMIT)[0]?.json).toEqual({
    applying_as: 'driver',
    employment_type: 'contractor_1099',
    certify: false,
  });
  await tap('submit-application');
  await screen.findByText(UNCONFIRMED);
});

// The upload has sides, so a second file makes "Back" appear. With the first file removed, the
// second moves to the front and "Back" is gone.
test('an upload keeps its copies for a second try, and deletes those that were removed or sent', async () => {
  const UPLOAD = `POST ${ONBOARDINGS}/O1/files/cdl`;
  network.answer(UPLOAD, 'offline', refusal({ 'files.0': ['Too large.'] }), { body: {} });
  await open('onboarding/upload?ulid=O1&step=cdl', 'upload-send');
  expect(screen.queryByTestId('upload-vin')).toBeNull();
  await addFile('first');
  await addFile('second');
  await screen.findByText('Back');
  await act(async () => fireEvent.press(screen.getAllByLabelText('Remove')[0] ?? screen.root));
  expect(screen.queryByText('Back')).toBeNull();
  // What was picked goes as soon as its copy is there.
  expect(await listFolder(`${cacheFolder}documents/`)).toEqual([]);

  await tap('upload-send');
  await screen.findByText(UNCONFIRMED);
  // The copy of the removed file is deleted at once, while the other outlives the lost answer, as
  // the next try has to send it again.
  expect(await listFolder(uploadsFolder)).toEqual([expect.stringMatching(/second\.pdf$/)]);
  await tap('upload-send');
  await screen.findByText('Too large.');
  await tap('upload-send');
  await screen.findByText('Sent. The carrier will review it.');
  await press('OK');
  await waitFor(async () => expect(await listFolder(uploadsFolder)).toEqual([]));
  // Only the first two tries are compared. The answer to the first was lost, so the second repeats
  // its key, by which a server can tell that both are the same upload.
  const [lost, again] = network.sentTo(UPLOAD).map(({ headers }) => headers['idempotency-key']);
  expect(again).toBe(lost);
});
