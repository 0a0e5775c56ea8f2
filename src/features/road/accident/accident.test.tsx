/*
 * Tests an accident report from its first entry to the server's answer, partly through the whole
 * app with a fake network and partly on the draft and photo functions alone. The tests share the
 * module-wide accidentDraft and the key-value storage, so the draft is released after each one.
 * Several set the last account or hand the work to a driver before they make entries, because a
 * draft belongs to the driver who began it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { askForPhotos, recoverPhotos } from '@/core/form/recoveredPhotos';
import { clearAccountData } from '@/core/session/accountData';
import { clearLocalUserData } from '@/core/session/localUserData';
import { handWorkTo } from '@/core/session/ownWork';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { t } from '@/i18n/i18n';
import { deleteFiles, pickedFile, pickedImage } from '@/media/pictures.testing';
import { fileExists } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { dropDialogs } from '@/platform/ui/dialogs';
import './accountData';
import { accidentDraft } from './draft';
import { addPhotos, resumePhotos } from './photos';
import { type AccidentDraft, NEW_DRAFT } from './records';
import { injuriesOf, reportOf, summaryOf } from './report';

jest.mock('expo-image-picker');

const network = fakeNetwork();

afterEach(async () => {
  // With nothing waiting, this puts NEW_DRAFT back and removes the stored draft. It moves up one
  // waiting report at most, so a test mustn't leave any behind.
  act(accidentDraft.release);
  await deleteFiles();
});

const draftWith = (changes: Partial<AccidentDraft>): AccidentDraft => ({ ...NEW_DRAFT, ...changes });
/**
 * Turns the label and value pairs into an object, so that a test can name the lines it cares
 * about.
 */
const valuesOf = (draft: AccidentDraft) => Object.fromEntries(summaryOf(draft, t));

async function send() {
  await screen.findByTestId('accident-send');
  // Send is disabled for its first second on the review, and a press before that would do nothing.
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByTestId('accident-send'));
}

// Everything but digits is dropped before the conversion: "-3" loses its sign and gives 3, and ""
// becomes 0 rather than NaN.
test.each([
  ['2 people', 2],
  ['', 0],
  ['-3', 3],
  ['007', 7],
])('"%s" injured are %i', (injuries, count) => expect(injuriesOf(draftWith({ injuries }))).toBe(count));

test('blank entries become null, an empty witness is left out, and the review counts what was typed', () => {
  const draft = draftWith({
    description: ' Hit a deer ',
    insurerNotified: true,
    otherParty: { ...NEW_DRAFT.otherParty, name: ' ', plate: 'AB1' },
    witnesses: [
      { id: 1, name: ' ', phone: '', note: '' },
      { id: 2, name: '', phone: '', note: 'Saw it' },
    ],
  });
  // Latitude 0 is a real position. It has to arrive as 0, which a check for falsy values would
  // turn into null.
  const place = { lat: 0, lng: -87.5, address: null };
  expect(reportOf(draft, { occurredAt: '2026-03-01T10:00:00.000Z', place })).toMatchObject({
    occurred_at: '2026-03-01T10:00:00.000Z',
    description: 'Hit a deer',
    location_description: null,
    lat: 0,
    fatalities: 0,
    insurer_report_number: null,
    other_party: { name: null, phone: null, plate: 'AB1', insurer: null, policy: null },
    witnesses: [{ name: null, phone: null, note: 'Saw it' }],
  });
  expect(valuesOf(draft)).toMatchObject({ 'Other driver': '  · AB1', Witnesses: '1', 'Claim #': 'Notified' });
});

test('a photo whose camera ended the app joins the report it was taken for, and leaving asks first', async () => {
  // The same driver as before.
  kv.set('tarvelo.last_account', String(driver.data.id));
  accidentDraft.change({ step: 'photos', description: 'Hit a deer' });
  const asset = { uri: await pickedFile('1.jpg', '10x10'), width: 10, height: 10 } as ImagePicker.ImagePickerAsset;
  // Answers once, as the system does when the app starts again after the camera had ended it.
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValueOnce({ canceled: false, assets: [asset] });
  // The promise never settles, like a camera whose app has gone: the request stays noted, and
  // recoverPhotos can match the pending picture to it.
  void askForPhotos({ form: 'accident damage', draft: null }, () => new Promise(() => {}));
  recoverPhotos();

  const app = await startSignedIn(network, { address: '/accident' });
  await screen.findByLabelText('Remove photo');
  expect(accidentDraft.get()).toMatchObject({ description: 'Hit a deer', photos: [{ kind: 'damage' }] });

  fireEvent.press(screen.getByTestId('accident-next'));
  // Several elements are labelled Back. The first one leaves the screen and so brings up the
  // question, while accident-back only goes one step back.
  const [leave] = screen.getAllByLabelText('Back');
  if (leave) fireEvent.press(leave);
  fireEvent.press(await screen.findByText('Keep editing'));
  expect(app.getPathname()).toBe('/accident');

  // When a notification has opened another screen meanwhile, an answer would close that one.
  if (leave) fireEvent.press(leave);
  await screen.findByText('Keep editing');
  await act(async () => router.push('/roadside'));
  expect(screen.queryByText('Keep editing')).toBeNull();
  await act(async () => router.back());

  if (leave) fireEvent.press(leave);
  fireEvent.press(await screen.findByText('Delete report'));
  await waitFor(() => expect(app.getPathname()).not.toBe('/accident'));
  // Deleting has to empty the draft too, or the next visit would open the same report.
  expect(accidentDraft.get()).toEqual(NEW_DRAFT);
});

test('a report has the time of its beginning, and comes back refused with that, its photos and what the server had against it', async () => {
  const ACCIDENTS = 'POST /api/v1/driver/accidents';
  const refused = { status: 422, body: { message: 'Say more about it.' } };
  // The answers are used in order: the first attempt is refused, the second accepted.
  network.answer(ACCIDENTS, refused, { status: 201, body: { data: {} } });
  kv.set('tarvelo.last_account', String(driver.data.id));
  // This is the first entry, so it sets begun. Nobody is signed in yet, and the draft therefore
  // names no company.
  await addPhotos('scene', [await pickedImage('1.jpg', '10x10')]);
  const entries: Partial<AccidentDraft> = {
    place: { lat: 41.5, lng: 0, address: null },
    step: 'review',
    description: 'Hit a deer',
    injuries: '2',
    someoneKilled: true,
    otherParty: { ...NEW_DRAFT.otherParty, plate: 'AB1' },
    witnesses: [{ id: 1, name: 'Ann', phone: '', note: '' }],
    police: { ...NEW_DRAFT.police, officer: 'Lee' },
    claimNumber: '7',
  };
  accidentDraft.change(entries);
  const entered = accidentDraft.get();

  await startSignedIn(network, { address: '/accident' });
  await screen.findByTestId('accident-send');
  // A day passes between the entries and the sending, so the time of beginning and the time of
  // sending can't be confused.
  jest.setSystemTime(Date.now() + 24 * 3_600_000);
  await send();
  await screen.findByText(/^Say more about it\.\s+Nothing is lost: “Accident report” is back in its form/);
  fireEvent.press(screen.getByText('OK'));
  const times = () => network.sentTo(ACCIDENTS).map(({ form }) => form?.get('occurred_at'));
  // The draft has been through reportOf and draftOf, and must come back the same: "2" by way of 2,
  // a death by way of 1, longitude 0 as a position, the witness again with id 1. Only the company
  // of the queued item and the refusal are new.
  expect(accidentDraft.get()).toEqual({ ...entered, company: 'company-1', refusal: 'Say more about it.' });
  fireEvent.press(screen.getByTestId('accident-correct'));
  screen.getByText('Say more about it.');
  await send();
  await screen.findByText('Report sent');
  const photos = network.sentTo(ACCIDENTS).map(({ form }) => form?.getAll('photos[]').length);
  // The second attempt carries the photo again, so neither queueing nor refusal may delete its
  // file.
  expect(photos).toEqual([1, 1]);
  expect(times()).toEqual([entered.begun, entered.begun]);
  expect(accidentDraft.get()).toEqual(NEW_DRAFT);
});

test('a report without any entry of its own has the time at which it is sent', async () => {
  const ACCIDENTS = 'POST /api/v1/driver/accidents';
  network.answer(ACCIDENTS, { status: 201, body: { data: {} } });
  await startSignedIn(network, { address: '/accident' });
  await screen.findByTestId('accident-next');
  // A suggestion fills in the description but leaves begun null, so it doesn't count as an entry.
  act(() => accidentDraft.suggest('Hit a deer'));
  const later = Date.now() + 24 * 3_600_000;
  jest.setSystemTime(later);
  // Next is missing on the review alone, which ends the loop there.
  while (screen.queryByTestId('accident-next')) fireEvent.press(screen.getByTestId('accident-next'));
  expect(screen.getByTestId('accident-send')).toBeDisabled();
  await send();
  await screen.findByText('Report sent');
  const [time] = network.sentTo(ACCIDENTS).map(({ form }) => Date.parse(String(form?.get('occurred_at'))));
  // The clock runs on while the report is sent, so the time may be a little after the one that was
  // set.
  expect(time).toBeGreaterThanOrEqual(later);
});

const member = (ulid: string) => ({ status: 'active', role: 'driver', company: { ulid, name: ulid } });

// The present company is company-2 in both cases. Only the memberships differ, and they decide
// whether the company noted in the draft can still be used.
test.each([
  [
    'to the company that it was begun for, also when the driver works for another now',
    ['company-1', 'company-2'],
    'company-1',
  ],
  ['to the present one when the driver has left the first', ['company-2'], 'company-2'],
])('a report goes %s', async (_, companies, expected) => {
  const ACCIDENTS = 'POST /api/v1/driver/accidents';
  network.answer(ACCIDENTS, { status: 201, body: { data: {} } });
  kv.set('tarvelo.last_account', String(driver.data.id));
  await startSignedIn(network, { address: '/accident' });
  await screen.findByTestId('accident-next');
  // Made while signed in, this first entry also notes the driver's company in the draft.
  act(() => accidentDraft.change({ step: 'review', description: 'Hit a deer' }));
  // Only the screens go. The draft stays and meets the changed memberships at the next start.
  screen.unmount();
  const changes = { memberships: companies.map(member), current_company: { ulid: 'company-2' } };
  const me = { data: { ...driver.data, ...changes } };
  await startSignedIn(network, { address: '/accident', me });
  await send();
  await screen.findByText('Report sent');
  expect(network.sentTo(ACCIDENTS).map(({ headers }) => headers['x-company-id'])).toEqual([expected]);
});

test('a refused report waits behind one that has been begun since', async () => {
  accidentDraft.change({ description: 'Second' });
  const first = draftWith({ begun: '2026-03-01T10:00:00.000Z', description: 'First' });
  accidentDraft.takeBack(first);
  // The second call finds a report with the same begun in the waiting list and does nothing.
  // Without that check one would still be waiting after the release below.
  accidentDraft.takeBack(first);
  expect(accidentDraft.get().description).toBe('Second');
  accidentDraft.release();
  expect(accidentDraft.get()).toMatchObject({ description: 'First', waiting: [] });
});

test('an unfinished report and its photos wait for their driver, unseen by others, and go with the account', async () => {
  handWorkTo(String(driver.data.id));
  await addPhotos('scene', [await pickedImage('1.jpg', '10x10'), await pickedImage('2.jpg', '10x10')]);
  const uris = accidentDraft.get().photos.map(({ uri }) => uri);
  expect(uris).toHaveLength(2);
  // A sign-out clears local data, but files that a draft names are registered as in use and must
  // survive it, even while another driver has the phone.
  await clearLocalUserData();
  handWorkTo('other');
  expect(accidentDraft.get()).toEqual(NEW_DRAFT);
  await clearLocalUserData();
  handWorkTo(String(driver.data.id));
  expect(accidentDraft.photoUris()).toEqual(uris);
  expect(await Promise.all(uris.map(fileExists))).toEqual([true, true]);
  await clearAccountData('account-deleted');
  // Files that have just come in are spared for a moment.
  await waitFor(async () => {
    await clearLocalUserData();
    expect(await Promise.all(uris.map(fileExists))).toEqual([false, false]);
  });
  expect(accidentDraft.get()).toEqual(NEW_DRAFT);
});

// Tries a sign-out at each point of the preparation, since a photo could get lost between any two
// of its steps.
test('whenever a driver signs out after taking photos of an accident, the report has them when they are back', async () => {
  // Some fifty steps add the two photos.
  for (let step = 0; step < 60; step += 1) {
    handWorkTo(String(driver.data.id));
    const taken = [await pickedImage('ImagePicker/1.jpg', '10x10'), await pickedImage('ImagePicker/2.jpg', '10x10')];
    const added = addPhotos('scene', taken);
    // Each await lets pending promise callbacks run once, so the sign-out comes a little later in
    // every round.
    for (let done = 0; done < step; done += 1) await null;
    await clearLocalUserData();
    handWorkTo('other');
    // The preparation has to end although its report is out of sight. Otherwise isPreparing would
    // stay true, and resumePhotos could do nothing.
    await added;
    expect(accidentDraft.get()).toEqual(NEW_DRAFT);
    handWorkTo(String(driver.data.id));
    await resumePhotos();
    const { photos, unprepared } = accidentDraft.get();
    const found = await Promise.all(photos.map(({ uri }) => fileExists(uri)));
    // The step is part of the comparison so that a failure tells at which point the photos were
    // lost.
    expect({ step, found, unprepared }).toEqual({ step, found: [true, true], unprepared: [] });
    await accidentDraft.discard();
  }
});

test('a photo that is never finished keeps its report for two minutes, and no longer', async () => {
  const [bad, good] = [await pickedImage('1.jpg', '10x10'), await pickedImage('2.jpg', '10x10')];
  // The pictures are made before this, while the timers are still real.
  jest.useFakeTimers();
  const endless = { renderAsync: () => new Promise(() => {}) } as never;
  // Only the first picture hangs; the second goes through the real manipulator.
  jest.spyOn(ImageManipulator, 'manipulate').mockReturnValueOnce(endless);
  const added = addPhotos('scene', [bad, good]);
  // Covers both limits of preparePhoto, 120 seconds and then 10 more. After that the first photo
  // is given up and the second gets its turn.
  await jest.advanceTimersByTimeAsync(130_000);
  await added;
  expect(accidentDraft.get()).toMatchObject({ unprepared: [], photos: [{ name: '2.jpg' }] });
  jest.useRealTimers();
  // Giving up the photo has shown a dialog, which would otherwise stay for the next test.
  dropDialogs();
});

test('a photo whose half-made copy has gone with a sign-out is made again', async () => {
  // Fails once only, so the single retry in preparePhoto succeeds and no photo is dropped.
  jest.spyOn(ImageManipulator, 'manipulate').mockImplementationOnce(() => {
    throw new Error('There is no such file.');
  });
  await addPhotos('scene', [await pickedImage('1.jpg', '10x10')]);
  expect(accidentDraft.get()).toMatchObject({ photos: [{ kind: 'scene' }], unprepared: [] });
});
