/*
 * Checks how many PDFs are made side by side, with printing that ends only when the test says so.
 */
import { printToFileAsync } from 'expo-print';
import { deleteFiles, pickedFile, pickedImage } from '@/media/pictures.testing';
import type { UnpreparedItem } from './items';
import { prepareFile } from './prepareFile';

jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }));

// The minute runs on faked time, but settle() needs a real setImmediate to let the file work go
// on.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterAll(() => jest.useRealTimers());
afterEach(deleteFiles);

const settle = async () => {
  for (let turn = 0; turn < 50; turn += 1) await new Promise((resolve) => setImmediate(resolve));
};

test('no more than three papers are made at once; the next one waits for an end, and a minute for PDFs that have none', async () => {
  const finish: (() => void)[] = [];
  const print = jest.mocked(printToFileAsync);
  print.mockImplementation(
    () =>
      new Promise((resolve) =>
        finish.push(async () => resolve({ uri: await pickedFile('print.pdf', '%PDF %%EOF'), numberOfPages: 1 })),
      ),
  );
  const item = { kind: 'document', docType: 'bol', createdAt: 1 };
  const make = async (name: string) =>
    prepareFile({ ...item, unprepared: [await pickedImage(name, '10x10')] } as unknown as UnpreparedItem);
  const papers = ['1.jpg', '2.jpg', '3.jpg', '4.jpg'].map(make);
  await settle();
  expect(print).toHaveBeenCalledTimes(3);
  // Ends one of the three, which frees the place that the fourth waits for.
  finish[0]?.();
  await Promise.race(papers);
  await settle();
  expect(print).toHaveBeenCalledTimes(4);

  // Three papers are still printing and never end, yet this minute takes their places from them.
  // So the next three start at once: 4 prints and 3 more make 7.
  jest.advanceTimersByTime(60_000);
  await settle();
  for (const name of ['5.jpg', '6.jpg', '7.jpg']) void make(name);
  await settle();
  expect(print).toHaveBeenCalledTimes(7);
});
