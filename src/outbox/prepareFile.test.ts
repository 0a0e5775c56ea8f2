import { printToFileAsync } from 'expo-print';
import { deleteFiles, pickedFile, pickedImage } from '@/media/pictures.testing';
import type { UnpreparedItem } from './items';
import { prepareFile } from './prepareFile';

jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }));

afterEach(deleteFiles);

test('PDFs that are never finished keep no more than three papers in memory; the next one waits for an end', async () => {
  const finish: (() => void)[] = [];
  const print = jest.mocked(printToFileAsync);
  print.mockImplementation(
    () =>
      new Promise((resolve) =>
        finish.push(async () => resolve({ uri: await pickedFile('print.pdf', '%PDF %%EOF'), numberOfPages: 1 })),
      ),
  );
  const item = { kind: 'document', docType: 'bol', createdAt: 1 };
  const papers = ['1.jpg', '2.jpg', '3.jpg', '4.jpg'].map(async (name) =>
    prepareFile({ ...item, unprepared: [await pickedImage(name, '10x10')] } as unknown as UnpreparedItem),
  );
  for (let turn = 0; turn < 50; turn += 1) await new Promise((resolve) => setImmediate(resolve));
  expect(print).toHaveBeenCalledTimes(3);
  finish[0]?.();
  await Promise.race(papers);
  for (let turn = 0; turn < 50; turn += 1) await new Promise((resolve) => setImmediate(resolve));
  expect(print).toHaveBeenCalledTimes(4);
});
