/*
 * Plays a whole upload through `sendPaper` against a server kept in memory, and checks what is
 * stored after failures, corrections and a change of account. The stubbed upload task notes the
 * content in `sent`, takes its outcome from `fates` and files the page in `wallet` under its
 * idempotency key; the DELETE answers take pages out again. A test queues its fates before it
 * saves, and saves again through the same open form, because the page writers remember there what
 * has arrived.
 */
import { waitFor } from '@testing-library/react-native';
import { File as StoredFile, type UploadOptions, type UploadTask } from 'expo-file-system';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { t } from '@/i18n/i18n';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import type { UnitRef } from '../records';
import { emptyDraft, type PaperDraft } from './draft';
import { rulesOf } from './rules';
import { pagesOf, pageWriters, sendPaper } from './sendPaper';

/**
 * What a test compares: the text of the file and the form fields sent with it, without the id that
 * the server gave.
 */
type StoredPage = { content: string; fields: Record<string, string> };

const network = fakeNetwork();
/** What the server holds, by the keys under which it came. */
const wallet = new Map<string, StoredPage & { ulid: string }>();
/** The content of each upload. */
const sent: string[] = [];
/** What becomes of the next uploads; they arrive once there is nothing left. A lost one was stored. */
const fates: (number | 'lost' | Promise<number>)[] = [];
/**
 * Stands in for the unit's costs. It is called with null for a paper without a premium, so the
 * calls tell both that the step was reached and what it was given.
 */
const savePremium = jest.fn((_: object | null): Promise<unknown> => Promise.resolve());
const truck: UnitRef = { type: 'truck', ulid: 'ET1' };

beforeAll(() => {
  // A plain `function`, since `this` must be the file whose task is made; the arrow function
  // inside keeps that `this` and reads the file's text.
  jest.spyOn(StoredFile.prototype, 'createUploadTask').mockImplementation(function (
    this: StoredFile,
    _: string,
    { headers = {}, parameters = {} }: UploadOptions = {},
  ) {
    const uploadAsync = async () => {
      const content = await this.text();
      sent.push(content);
      // The upload is in `sent` before its fate is awaited, so a test can see that a page is on
      // its way while the answer is still held back.
      const fate = (await fates.shift()) ?? 201;
      // A refusal resolves with its status instead of throwing, and returns before anything is
      // stored: a 422 leaves the wallet as it was.
      if (typeof fate === 'number' && fate > 299) return { status: fate, body: '{}', headers: {} };
      const key = String(headers['Idempotency-Key']);
      // A key seen before gives back the page already stored, with its first ulid, content and
      // fields. A repeat under the same key therefore adds nothing, and a correction sent under an
      // old key would show up as stale fields.
      const page = wallet.get(key) ?? { ulid: `P${sent.length}`, content, fields: parameters };
      wallet.set(key, page);
      // Thrown after storing: the server has the page, but the app never learns its ulid.
      if (fate === 'lost') throw new Error('No connection');
      return { status: 201, body: JSON.stringify({ data: { ulid: page.ulid } }), headers: {} };
    };
    return { uploadAsync, cancel: () => {} } as Partial<UploadTask> as UploadTask;
  });
});

beforeEach(() => {
  // The ulids come from the length of `sent`, refused and repeated uploads included, and start at
  // P1 again in each test because the list is emptied.
  for (const ulid of ['P1', 'P2', 'P3', 'P4']) {
    network.answer(`DELETE /api/v1/personal/documents/${ulid}`, () => {
      for (const [key, page] of wallet) if (page.ulid === ulid) wallet.delete(key);
      return { status: 204 };
    });
  }
});

afterEach(async () => {
  // `fates` isn't emptied here, so a test has to use up what it queues; a leftover would decide
  // the first upload of the next one.
  wallet.clear();
  sent.length = 0;
  savePremium.mockReset();
  await deleteFiles();
});

/**
 * Both photos are there whatever the type. For a type with one side `pagesOf` drops the back,
 * which is why such papers send just "front".
 */
async function draftOf(type: string, changes: Partial<PaperDraft>): Promise<PaperDraft> {
  const photo = { name: 'photo.jpg', mimeType: 'image/jpeg' };
  const front = { ...photo, uri: await pickedFile('front.jpg', 'front') };
  const back = { ...photo, uri: await pickedFile('back.jpg', 'back') };
  return { ...emptyDraft(type), front, back, ...changes };
}

/** Gives what happens on "Save" in one open form. */
function openForm(unit: UnitRef | null = null) {
  // Made once per form, outside the returned function: a second call is another try of the same
  // paper, while another `openForm()` starts a new one.
  const writers = pageWriters();
  return (draft: PaperDraft) => {
    const pages = pagesOf(draft, rulesOf(draft.type, unit !== null));
    const files = pages.map(({ uri, name }) => ({ uri, name, mimeType: 'image/jpeg' as const }));
    return sendPaper({ draft, files, unit, t }, writers, savePremium);
  };
}

const stored = () => [...wallet.values()].map(({ content, fields }) => ({ content, fields }));

test('another try sends only the page that has not arrived, and it is stored once', async () => {
  const save = openForm();
  const draft = await draftOf('cdl', { number: 'D1', endorsements: 'N,H', expiresAt: '2028-05-01' });
  // The front arrives and the answer for the back is lost. The second save repeats the back under
  // its old key, and the third finds nothing left to send, which makes three uploads for two
  // stored pages.
  fates.push(201, 'lost');
  await expect(save(draft)).rejects.toMatchObject({ kind: 'network' });
  // A copy of the draft: the writers have to recognise what is unchanged by its content, not by
  // the object.
  await save({ ...draft });
  await save(draft);
  expect(sent).toEqual(['front', 'back', 'back']);
  const fields = { type: 'cdl', expires_at: '2028-05-01', notes: 'Number: D1\nEndorsements: N,H' };
  expect(stored()).toEqual(['front', 'back'].map((content) => ({ content, fields })));
});

// Each case begins with a stored front and a back whose answer was lost. A new date replaces both
// pages; without a back, or with a type that has one side, the second writer gets null and the
// stored back has to go.
test.each<[string, Partial<PaperDraft>, string[]]>([
  ['another expiry date', { expiresAt: '2029-05-01' }, ['cdl 2029-05-01 front', 'cdl 2029-05-01 back']],
  ['a page less', { back: null }, ['cdl 2028-05-01 front']],
  ['another type', { type: 'medical_card' }, ['medical_card 2028-05-01 front']],
])('corrected after a lost answer to %s, the paper is in the wallet once', async (_, changes, expected) => {
  const save = openForm();
  const draft = await draftOf('cdl', { expiresAt: '2028-05-01' });
  fates.push(201, 'lost');
  await expect(save(draft)).rejects.toThrow();
  await save({ ...draft, ...changes });
  expect(stored().map(({ content, fields }) => `${fields.type} ${fields.expires_at} ${content}`)).toEqual(expected);
});

test('what was refused goes out anew once it is put right', async () => {
  const save = openForm();
  const draft = await draftOf('other', { expiresAt: '2020-01-01' });
  fates.push(422);
  await expect(save(draft)).rejects.toMatchObject({ kind: 'validation' });
  // Without an expiry the date is left out of the fields, and the title goes into the notes ahead
  // of the trimmed text.
  await save({ ...draft, hasExpiry: false, title: 'Road test', notes: ' Keep ' });
  expect(stored()).toEqual([{ content: 'front', fields: { type: 'other', notes: 'Title: Road test\nKeep' } }]);
});

test("when only the premium of a unit's insurance fails, only the premium is sent again", async () => {
  const save = openForm(truck);
  const draft = await draftOf('physical_damage', {
    issuedAt: '2026-01-01',
    expiresAt: '2027-01-01',
    insuranceValue: '1,200.50',
  });
  // The page is stored before the premium is tried. The next save passes the page writer without
  // an upload and calls `savePremium` again with the same cost.
  savePremium.mockRejectedValueOnce(new Error('No connection'));
  await expect(save(draft)).rejects.toThrow();
  await save(draft);
  expect(sent).toEqual(['front']);
  expect(stored()).toMatchObject([{ fields: { issued_at: '2026-01-01', equipable_type: 'truck', equipable: 'ET1' } }]);
  // "1,200.50" dollars are 120050 cents.
  const premium = { label: 'Physical damage insurance', amount: 120050, frequency: 'annual', equipable: 'ET1' };
  expect(savePremium.mock.calls).toMatchObject([[premium], [premium]]);
});

test("a medical card's facts go into its details, and a driver's own insurance costs no truck anything", async () => {
  const facts = {
    title: 'Typed before the type was chosen',
    examinerName: 'Dr. Example',
    registryNumber: '0123456789',
    restrictions: 'hearing_aid,grandfathered',
  };
  await openForm()(await draftOf('medical_card', { ...facts, issuedAt: '2026-01-15', notes: 'Copy' }));
  await openForm()(await draftOf('insurance', { insuranceValue: '100' }));
  // No unit, no premium: `premiumOf` gives null even though the insurance draft has a value of
  // 100.
  expect(savePremium.mock.calls).toEqual([[null], [null]]);
  const [card] = stored();
  expect(card?.fields).toMatchObject({ issued_at: '2026-01-15', notes: 'Copy' });
  // The registry number stays a string, which keeps its leading zero, and the restrictions are
  // split at the comma. The title typed earlier is gone, since the notes hold "Copy" alone.
  expect(JSON.parse(String(card?.fields.details))).toEqual({
    examiner: 'Dr. Example',
    registry: '0123456789',
    restrictions: ['hearing_aid', 'grandfathered'],
  });
});

test('the pages of somebody who has signed out meanwhile go to nobody else', async () => {
  await setToken('token-1');
  // Replaced by the real `resolve` as soon as the promise below is built, because a promise runs
  // its executor at once.
  let answer = (_: number) => {};
  fates.push(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const ended = jest.fn();
  // Not awaited, since the save is expected never to settle; `ended` is both handlers, so success
  // and failure would each be noticed.
  void openForm()(await draftOf('cdl', {})).then(ended, ended);
  // The front has to be on its way under the first token before the second one is set.
  await waitFor(() => expect(sent).toHaveLength(1));
  await setToken('token-2');
  answer(201);
  // Time enough for a wrong continuation to show itself, be it a settled promise or the back going
  // out under the new token.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(ended).not.toHaveBeenCalled();
  expect(sent).toEqual(['front']);
  await clearAuthStorage();
});
