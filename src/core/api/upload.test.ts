/*
 * Checks which answers to a file upload count as arrived and which kind of error stands for the
 * others. The upload task is faked and answers at once, so what is tested is the reading of
 * status, body and headers.
 */
import { File, type UploadTask } from 'expo-file-system';
import { cacheFolder, writeBytes } from '@/platform/files/files';
import { uploadFile } from './upload';

async function uploadAnswered(status: number, body: string, headers = {}) {
  const task: Partial<UploadTask> = { uploadAsync: async () => ({ status, body, headers }) };
  jest.spyOn(File.prototype, 'createUploadTask').mockReturnValue(task as UploadTask);
  const file = { field: 'file', uri: `${cacheFolder}bol.pdf`, name: 'bol.pdf', mimeType: 'application/pdf' };
  // The file must exist, or the upload could fail as in the missing-file test before any answer is
  // read.
  await writeBytes(file.uri, new Uint8Array(1));
  return uploadFile('/api/v1/documents', { file, fields: [] });
}

test('an upload has arrived when our server says so, with JSON, a word or nothing', async () => {
  expect(await uploadAnswered(201, '{"data":1}')).toEqual({ data: 1 });
  expect(await uploadAnswered(201, 'Created')).toBeUndefined();
  expect(await uploadAnswered(200, '')).toBeUndefined();
  expect(await uploadAnswered(204, '')).toBeUndefined();
});

test('a file that is no longer there has not been sent, so nobody is told that it may have arrived', async () => {
  const file = { field: 'file', uri: `${cacheFolder}gone.pdf`, name: 'gone.pdf', mimeType: 'application/pdf' };
  const upload = uploadFile('/api/v1/documents', { file, fields: [] });
  // `uploadFile` passes this kind on unchanged, whereas an `UploadError` from a transfer that had
  // begun becomes a network error.
  await expect(upload).rejects.toMatchObject({ name: 'UploadError', kind: 'missing-file' });
});

// An empty 201 fails here only because its header announces 10 bytes.
test.each([
  [200, '<html>Welcome</html>', {}, 'network'],
  [201, '{"data":', {}, 'network'],
  [201, '', { 'Content-Length': '10' }, 'network'],
  [403, '<html>Blocked</html>', {}, 'network'],
  [413, '<html>Too large</html>', {}, 'client'],
])('an upload answered %i with %j has failed', (status, body, headers, kind) =>
  expect(uploadAnswered(status, body, headers)).rejects.toMatchObject({ kind }),
);
