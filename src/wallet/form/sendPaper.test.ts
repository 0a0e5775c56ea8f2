import { waitFor } from '@testing-library/react-native';
import { File as StoredFile, type UploadOptions, type UploadTask } from 'expo-file-system';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { t } from '@/i18n/i18n';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { listFolder } from '@/platform/files/files';
import type { UnitRef } from '../records';
import { emptyDraft, type PaperDraft } from './draft';
import { sendPaper } from './sendPaper';

type Sent = { content: string; key: string | undefined; fields: Record<string, string> };

const network = fakeNetwork();
const sent: Sent[] = [];
/** What the server answers next; 201 once there is nothing left. Status 0 is a lost connection. */
const answers: (number | Promise<number>)[] = [];
const saveCost = jest.fn((_: object): Promise<unknown> => Promise.resolve());
const truck: UnitRef = { type: 'truck', ulid: 'ET1' };

beforeAll(() => {
  jest.spyOn(StoredFile.prototype, 'createUploadTask').mockImplementation(function (
    this: StoredFile,
    _: string,
    { headers = {}, parameters = {} }: UploadOptions = {},
  ) {
    const uploadAsync = async () => {
      sent.push({ content: await this.text(), key: headers['Idempotency-Key'], fields: parameters });
      const status = (await answers.shift()) ?? 201;
      if (status === 0) throw new Error('No connection');
      return { status, body: JSON.stringify({ data: { ulid: `P${sent.length}` } }), headers: {} };
    };
    return { uploadAsync, cancel: () => {} } as Partial<UploadTask> as UploadTask;
  });
});

afterEach(async () => {
  sent.length = 0;
  saveCost.mockReset();
  await deleteFiles();
});

const pageOf = async (size: string) => ({
  uri: await pickedFile(`${size}.jpg`, size),
  name: 'photo.jpg',
  mimeType: 'image/jpeg',
});

async function draftOf(type: string, changes: Partial<PaperDraft>): Promise<PaperDraft> {
  return { ...emptyDraft(type), front: await pageOf('2000x1'), back: await pageOf('2000x2'), ...changes };
}

const send = (draft: PaperDraft, unit: UnitRef | null = null) => sendPaper(draft, unit, saveCost, t);
const pages = () => sent.map(({ content }) => content);

test('another try sends only the page that has not arrived, under its first key', async () => {
  const draft = await draftOf('cdl', { number: 'D1', endorsements: 'N,H', expiresAt: '2028-05-01' });
  answers.push(201, 0);
  await expect(send(draft)).rejects.toMatchObject({ kind: 'network' });
  expect(await listFolder(uploadsFolder)).toEqual([]);
  await send({ ...draft });
  await send(draft);
  expect(pages()).toEqual(['2000x1', '2000x2', '2000x2']);
  const [front, back, again] = sent;
  expect([back?.key, back?.fields]).toEqual([again?.key, front?.fields]);
  expect(back?.key).not.toBe(front?.key);
  expect(front?.fields).toEqual({
    type: 'cdl',
    expires_at: '2028-05-01',
    notes: 'Number: D1\nEndorsements: N,H',
  });
  expect(await listFolder(uploadsFolder)).toEqual([]);
});

test('a field changed between two tries leaves each page in the wallet once, with the new facts', async () => {
  const REMOVAL = 'DELETE /api/v1/personal/documents/P1';
  network.answer(REMOVAL, 'offline', { status: 204 });
  const draft = await draftOf('cdl', { expiresAt: '2028-05-01' });
  answers.push(201, 0);
  await expect(send(draft)).rejects.toThrow();
  const corrected = { ...draft, expiresAt: '2029-05-01' };
  // While the first front can't be removed, no second one goes up.
  await expect(send(corrected)).rejects.toMatchObject({ kind: 'network' });
  expect(sent).toHaveLength(2);

  await send(corrected);
  expect(network.sentTo(REMOVAL)).toHaveLength(2);
  const [oldFront, lostBack, front, back] = sent;
  expect([front, back]).toMatchObject(
    ['2000x1', '2000x2'].map((content) => ({ content, fields: { expires_at: '2029-05-01' } })),
  );
  expect(front?.key).not.toBe(oldFront?.key);
  // The back may have arrived after all.
  expect(back?.key).toBe(lostBack?.key);
});

test('what was refused goes out anew once it is put right', async () => {
  const draft = await draftOf('other', { expiresAt: '2020-01-01' });
  answers.push(422);
  await expect(send(draft)).rejects.toMatchObject({ kind: 'validation' });
  await send({ ...draft, hasExpiry: false, title: 'Road test', notes: ' Keep ' });
  expect(sent.map(({ fields }) => fields)).toEqual([
    { type: 'other', expires_at: '2020-01-01' },
    { type: 'other', notes: 'Title: Road test\nKeep' },
  ]);
  expect(sent[0]?.key).not.toBe(sent[1]?.key);
});

test("when only the cost of a unit's insurance fails, only the cost is sent again", async () => {
  const draft = await draftOf('physical_damage', {
    issuedAt: '2026-01-01',
    expiresAt: '2027-01-01',
    insuranceValue: '1,200.50',
  });
  saveCost.mockRejectedValueOnce(new Error('No connection'));
  await expect(send(draft, truck)).rejects.toThrow();
  await send(draft, truck);
  expect(pages()).toEqual(['2000x1']);
  expect(sent[0]?.fields).toMatchObject({ issued_at: '2026-01-01', equipable_type: 'truck', equipable: 'ET1' });
  const [[first], [second]] = saveCost.mock.calls as [[object], [object]];
  expect(second).toEqual(first);
  expect(first).toMatchObject({
    label: 'Physical damage insurance',
    amount: 120050,
    frequency: 'annual',
    equipable: 'ET1',
    idempotencyKey: expect.any(String),
  });
});

test("a medical card's facts go into its details, and a driver's own insurance costs no truck anything", async () => {
  const facts = {
    examinerName: 'Dr. Example',
    registryNumber: '0123456789',
    restrictions: 'hearing_aid,grandfathered',
  };
  await send(await draftOf('medical_card', { ...facts, issuedAt: '2026-01-15', notes: 'Copy' }));
  await send(await draftOf('insurance', { insuranceValue: '100' }));
  expect(saveCost).not.toHaveBeenCalled();
  expect(sent[0]?.fields).toMatchObject({ issued_at: '2026-01-15', notes: 'Copy' });
  expect(JSON.parse(String(sent[0]?.fields.details))).toEqual({
    examiner: 'Dr. Example',
    registry: '0123456789',
    restrictions: ['hearing_aid', 'grandfathered'],
  });
});

test('the pages of somebody who has signed out meanwhile go to nobody else', async () => {
  await setToken('token-1');
  let answer = (_: number) => {};
  answers.push(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const ended = jest.fn();
  void send(await draftOf('cdl', {})).then(ended, ended);
  await waitFor(() => expect(pages()).toHaveLength(1));
  await setToken('token-2');
  answer(201);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(ended).not.toHaveBeenCalled();
  expect(pages()).toEqual(['2000x1']);
  await clearAuthStorage();
});
