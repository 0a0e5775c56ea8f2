import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setToken } from '@/core/api/credentials';
import { resetPhone } from '@/core/session/session.testing';
import { startApp } from '@/core/shell/app.testing';
import { snap } from '@/features/books/books.testing';
import { kv } from '@/platform/storage/kv';
import { type BackEnd, connectBackEnd } from './backEnd.testing';

jest.mock('expo-image-picker');

type Typed = Record<string, string>;

type Form = {
  address: string;
  /** What is pressed before there is a form. */
  opened?: string[];
  photo?: string;
  first: Typed;
  corrected: Typed;
  save: string;
  /** Where the server lists what the form makes. */
  list: string;
  /** What the one new record says. */
  record: object;
};

const UNIT = 'equipable_type=truck&equipable=ET1';
const OF_UNIT = 'equipable=ET1&equipableType=truck';

const forms: Record<string, Form> = {
  'an inspection': {
    address: `/equipment/pti-new?${OF_UNIT}`,
    photo: 'pti-camera',
    first: { 'pti-date': '2025-07-01', 'pti-odometer': '5123' },
    corrected: { 'pti-odometer': '512300' },
    save: 'pti-save',
    list: `/api/v1/personal/pti?${UNIT}`,
    record: { inspected_on: '2025-07-01', odometer: 512300, photos: [expect.anything()] },
  },
  'a handover': {
    address: `/equipment/handover-new?${OF_UNIT}`,
    photo: 'handover-camera',
    first: { Driver: 'Ana', 'Handed on': '2025-07-01' },
    corrected: { Driver: 'Ana Ruiz' },
    save: 'handover-save',
    list: `/api/v1/personal/handovers?${UNIT}`,
    record: { driver_name: 'Ana Ruiz', photos: [expect.anything()] },
  },
  'a truck': {
    address: '/equipment/new?type=truck',
    first: { 'unit-number': '90' },
    corrected: { 'unit-number': '901' },
    save: 'unit-submit',
    list: '/api/v1/personal/trucks',
    record: { unit_number: '901' },
  },
  'a service in the plan': {
    address: '/equipment/service?ulid=ET1&type=truck&unit=801',
    opened: ['service-add', 'service-add-alignment'],
    first: { 'service-add-miles': '5000' },
    corrected: { 'service-add-miles': '50000' },
    save: 'service-add-save',
    list: `/api/v1/personal/service-schedules?${UNIT}`,
    record: { service_type: 'alignment', interval_miles: 50000 },
  },
  'a service that was done': {
    address: `/equipment/maintenance-new?${OF_UNIT}&service=tires`,
    first: { 'mn-cost': '1200' },
    corrected: { 'mn-cost': '120' },
    save: 'mn-save',
    list: `/api/v1/personal/maintenance?${UNIT}`,
    record: { service_type: 'tires', cost_cents: 12000 },
  },
  'a contact': {
    address: '/wallet/emergency-contacts',
    opened: ['ec-add-another'],
    first: { 'ec-name': 'Ann', 'ec-phone': '5551234567', 'ec-email': 'ann@home.example' },
    corrected: { 'ec-phone': '5551234568' },
    save: 'ec-save',
    list: '/api/v1/personal/emergency-contacts',
    record: { name: 'Ann', phone: '(555) 123-4568' },
  },
  'a forecast’s actual': {
    address: '/calculations/CALC1',
    opened: ['Convert to actual'],
    first: { 'Loaded mi': '2000' },
    corrected: { 'Loaded mi': '2100' },
    save: 'Convert',
    list: '/api/v1/personal/calculations',
    record: { kind: 'actual', input_payload: expect.objectContaining({ loaded_miles: 2100 }) },
  },
  'a forum post': {
    address: '/forum/compose?topic=safety',
    first: { 'compose-title': 'Ice', 'compose-body': 'I-80 is closed.' },
    corrected: { 'compose-body': 'I-80 is open.' },
    save: 'compose-submit',
    list: '/api/v1/community/forum/posts',
    record: { title: 'Ice', body: 'I-80 is open.' },
  },
};

let backEnd: BackEnd;

beforeEach(async () => {
  backEnd = await connectBackEnd();
  await resetPhone();
  kv.set('tarvelo.onboarding_seen', '1');
});

afterEach(async () => {
  cleanup();
  jest.useRealTimers();
  await backEnd.stop();
});

const pathOf = (address: string) => address.replace(/\?.*/, '');
const find = (name: string) =>
  screen.queryByTestId(name) ?? screen.queryByLabelText(name) ?? screen.getAllByText(name).at(-1);
const press = (name: string) => fireEvent.press(find(name) as never);
const typeIn = (fields: Typed) => {
  for (const [name, text] of Object.entries(fields)) fireEvent.changeText(find(name) as never, text);
};

test.each(Object.entries(forms))(
  '%s that is corrected after a lost answer is one record, with the last values',
  async (_, { address, opened = [], photo, first, corrected, save, list, record }) => {
    const token = await backEnd.signIn('owner');
    const rows = async (): Promise<{ ulid: string }[]> => {
      const { data } = (await backEnd.call(`GET ${list}`, { token })).body;
      return data.items ?? data;
    };
    const before = (await rows()).map(({ ulid }) => ulid);
    await setToken(token);
    startApp(address);
    for (const name of [...opened, ...Object.keys(first)]) {
      await waitFor(() => expect(find(name)).toBeTruthy());
      if (opened.includes(name)) press(name);
    }
    if (photo) await snap(photo);

    typeIn(first);
    backEnd.loseNextAnswer(pathOf(list));
    press(save);
    await screen.findByText(/Check your connection/);
    if (screen.queryByText('OK')) press('OK');

    typeIn(corrected);
    press(save);
    await waitFor(async () => {
      const made = (await rows()).filter(({ ulid }) => !before.includes(ulid));
      expect(made).toEqual([expect.objectContaining(record)]);
    });
  },
);
