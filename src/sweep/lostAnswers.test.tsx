/*
 * Drives whole forms against a back end that is started for each test, and looks at what is left
 * when a save goes wrong. One test loses the answer to the first save, corrects the form and saves
 * again, and then counts the new rows on the server. The other leaves a form while its save is
 * held, lets the server refuse it and counts the messages. Both take their forms from tables whose
 * field names are resolved by `find`, and both need a signed-in token before `fillIn` starts the
 * app.
 */
import { act, cleanup, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { setToken } from '@/core/api/credentials';
import { resetPhone } from '@/core/session/session.testing';
import { startApp } from '@/core/shell/app.testing';
import { snap } from '@/features/books/books.testing';
import { kv } from '@/platform/storage/kv';
import { type BackEnd, connectBackEnd } from './backEnd.testing';

jest.mock('expo-image-picker');

type Typed = Record<string, string>;

type Form = {
  title: string;
  address: string;
  /** What is pressed before there is a form. */
  opened?: string[];
  /**
   * The button that takes the picture, for forms that are also tested with one.
   */
  photo?: string;
  /**
   * What is typed before the first save, by field; the keys are names that `find` can resolve.
   */
  first: Typed;
  save: string;
};

type NewRecord = Form & {
  /**
   * Only the fields that change; the others keep what `first` put into them.
   */
  corrected: Typed;
  /** Where the server lists what the form makes. */
  list: string;
  /** What the one new record says. */
  record: object;
};

/**
 * The same unit twice: this spelling is for the server's lists, the next for the app's addresses.
 */
const UNIT = 'equipable_type=truck&equipable=ET1';
const OF_UNIT = 'equipable=ET1&equipableType=truck';

/**
 * The values of `first` and `corrected` are chosen so that the record shows which save won, and
 * `record` is written as the server returns it. A cost of '1200' corrected to '120' has to be
 * listed as 12000 cents, and the phone '5551234568' as '(555) 123-4568'.
 */
const forms: Record<string, NewRecord> = {
  'an inspection': {
    title: 'Add inspection',
    address: `/equipment/pti-new?${OF_UNIT}`,
    photo: 'pti-camera',
    first: { 'pti-date': '2025-07-01', 'pti-odometer': '5123' },
    corrected: { 'pti-odometer': '512300' },
    save: 'pti-save',
    list: `/api/v1/personal/pti?${UNIT}`,
    record: { inspected_on: '2025-07-01', odometer: 512300, photos: [expect.anything()] },
  },
  'a handover': {
    title: 'Add handover',
    address: `/equipment/handover-new?${OF_UNIT}`,
    photo: 'handover-camera',
    first: { Driver: 'Ana', 'Handed on': '2025-07-01' },
    corrected: { Driver: 'Ana Ruiz' },
    save: 'handover-save',
    list: `/api/v1/personal/handovers?${UNIT}`,
    record: { driver_name: 'Ana Ruiz', photos: [expect.anything()] },
  },
  'a truck': {
    title: 'New truck',
    address: '/equipment/new?type=truck',
    first: { 'unit-number': '90' },
    corrected: { 'unit-number': '901' },
    save: 'unit-submit',
    list: '/api/v1/personal/trucks',
    record: { unit_number: '901' },
  },
  'a service in the plan': {
    title: 'Add a service',
    address: '/equipment/service?ulid=ET1&type=truck&unit=801',
    opened: ['service-add', 'service-add-alignment'],
    first: { 'service-add-miles': '5000' },
    corrected: { 'service-add-miles': '50000' },
    save: 'service-add-save',
    list: `/api/v1/personal/service-schedules?${UNIT}`,
    record: { service_type: 'alignment', interval_miles: 50000 },
  },
  'a service that was done': {
    title: 'Add record',
    address: `/equipment/maintenance-new?${OF_UNIT}&service=tires`,
    first: { 'mn-cost': '1200' },
    corrected: { 'mn-cost': '120' },
    save: 'mn-save',
    list: `/api/v1/personal/maintenance?${UNIT}`,
    record: { service_type: 'tires', cost_cents: 12000 },
  },
  'a contact': {
    title: 'Add contact',
    address: '/wallet/emergency-contacts',
    opened: ['ec-add-another'],
    first: { 'ec-name': 'Ann', 'ec-phone': '5551234567', 'ec-email': 'ann@home.example' },
    corrected: { 'ec-phone': '5551234568' },
    save: 'ec-save',
    list: '/api/v1/personal/emergency-contacts',
    record: { name: 'Ann', phone: '(555) 123-4568' },
  },
  'a forecast’s actual': {
    title: 'Enter actual results',
    address: '/calculations/CALC1',
    opened: ['Convert to actual'],
    first: { 'Loaded mi': '2000' },
    corrected: { 'Loaded mi': '2100' },
    save: 'Convert',
    list: '/api/v1/personal/calculations',
    record: { kind: 'actual', input_payload: expect.objectContaining({ loaded_miles: 2100 }) },
  },
  'a forum post': {
    title: 'New post',
    address: '/forum/compose?topic=safety',
    first: { 'compose-title': 'Ice', 'compose-body': 'I-80 is closed.' },
    corrected: { 'compose-body': 'I-80 is open.' },
    save: 'compose-submit',
    list: '/api/v1/community/forum/posts',
    record: { title: 'Ice', body: 'I-80 is open.' },
  },
};

/** They change what is there already. */
const changes: Record<string, Form> = {
  'the weekly goal': {
    title: 'Weekly goal',
    address: '/weekly-goal',
    first: { 'Weekly goal ($)': '3100' },
    save: 'Save',
  },
  'the odometer': {
    title: 'Odometer',
    address: '/equipment/ET1',
    opened: ['odometer-cell'],
    first: { 'odometer-input': '990000' },
    save: 'odometer-save',
  },
  'a depreciation': {
    title: 'Depreciation',
    address: '/equipment/ET1?section=depreciation',
    opened: ['depreciation-edit'],
    first: { 'Purchase price ($)': '90000' },
    save: 'depreciation-save',
  },
  'an employment': {
    title: 'Add employment',
    address: '/employment',
    first: { 'employment-company': 'Northline', 'employment-from': '2020-01-01' },
    save: 'employment-add',
  },
};

let backEnd: BackEnd;

// The order matters: the back end is there before the phone is reset, and the onboarding mark is
// set last, so that the reset can't take it away.
beforeEach(async () => {
  backEnd = await connectBackEnd();
  await resetPhone();
  kv.set('tarvelo.onboarding_seen', '1');
});

// The screens are unmounted first, so that none of them still asks a back end that has stopped,
// and the real clock is back before the stop is awaited.
afterEach(async () => {
  cleanup();
  jest.useRealTimers();
  await backEnd.stop();
});

/**
 * Turns '/api/v1/personal/trucks?x=1' into '/api/v1/personal/trucks', because the form posts to
 * the list's path without its filter.
 */
const pathOf = (address: string) => address.replace(/\?.*/, '');
/**
 * Tries the test ID, then the label, then the text. Of several equal texts the last is taken, as a
 * heading can read like the button below it. If nothing matches, `getAllByText` throws, which
 * `waitFor` in `fillIn` takes as a reason to try again.
 */
const find = (name: string) =>
  screen.queryByTestId(name) ?? screen.queryByLabelText(name) ?? screen.getAllByText(name).at(-1);
const press = (name: string) => fireEvent.press(find(name) as never);
const typeIn = (fields: Typed) => {
  for (const [name, text] of Object.entries(fields)) fireEvent.changeText(find(name) as never, text);
};

/**
 * Waits for each name in turn, because one press brings up the next element: 'service-add' has to
 * be pressed before 'service-add-alignment' exists, and that before 'service-add-miles'. The names
 * from `first` are only waited for; typing starts when all fields are there and the photo is
 * taken.
 */
async function fillIn({ address, opened = [], photo, first }: Form) {
  startApp(address);
  for (const name of [...opened, ...Object.keys(first)]) {
    await waitFor(() => expect(find(name)).toBeTruthy());
    if (opened.includes(name)) press(name);
  }
  if (photo) await snap(photo);
  typeIn(first);
}

test.each(Object.entries(forms))(
  '%s that is corrected after a lost answer is one record, with the last values',
  async (_, { corrected, save, list, record, ...form }) => {
    const token = await backEnd.signIn('owner');
    // Some lists come as `data.items`, others as `data` itself.
    const rows = async (): Promise<{ ulid: string }[]> => {
      const { data } = (await backEnd.call(`GET ${list}`, { token })).body;
      return data.items ?? data;
    };
    // The account may have rows already, so only ids that are not among these count as made by the
    // form.
    const before = (await rows()).map(({ ulid }) => ulid);
    await setToken(token);
    await fillIn({ save, ...form });
    // Set up right before the save, so that the requests made while the form opened can't use it
    // up.
    backEnd.loseNextAnswer(pathOf(list));
    press(save);
    await screen.findByText(/Check your connection/);
    // Some forms tell it in a dialog that has to be closed first, others within the form.
    if (screen.queryByText('OK')) press('OK');

    typeIn(corrected);
    press(save);
    await waitFor(async () => {
      // The whole list is compared: a second row from the second save fails as surely as one row
      // that still has the first values.
      const made = (await rows()).filter(({ ulid }) => !before.includes(ulid));
      expect(made).toEqual([expect.objectContaining(record)]);
    });
  },
);

test.each(Object.entries({ ...forms, ...changes }))(
  '%s that is left while it is being saved says once that it was refused',
  async (_, form) => {
    await setToken(await backEnd.signIn('owner'));
    await fillIn(form);
    // The next write is kept waiting until `refuse` is called, so the form can be left in between.
    const refuse = backEnd.holdNextWrite();
    press(form.save);
    // Who leaves photos behind is asked first, but any screen can open over them.
    act(() => router[form.photo ? 'push' : 'replace']('/queue'));
    // Proves that the user is on another screen before the refusal arrives.
    await screen.findByText('All actions are sent.');
    await act(async () => refuse('Not like this.'));
    // The message has to stand under the form's title, since the form itself is no longer in view
    // to explain it.
    await waitFor(() => within(screen.getByLabelText(form.title)).getByText('Not like this.'));
    // Hidden elements count too: a form with a photo stays mounted below the queue, and a second
    // copy of the message in there would otherwise go unnoticed.
    expect(screen.getAllByText('Not like this.', { includeHiddenElements: true })).toHaveLength(1);
    press('OK');
    // One press has to be enough; a second dialog waiting behind the first would show its button
    // here.
    expect(screen.queryByText('OK')).toBeNull();
  },
);
