/*
 * Sends a built form through Expo's own conversion, so that the test sees the bytes that would go
 * out and not just the form's entries.
 */
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import { documentFolder, writeBytes } from '../files/files';
import { buildForm, MissingFileError } from './forms';

const uri = `${documentFolder}uploads/1-photo.jpg`;

test("the phone's own fetch can send the form, parts in order, files with their bytes", async () => {
  await writeBytes(uri, new TextEncoder().encode('JPEG'));
  const form = await buildForm([
    { name: 'kind', value: 'dvir' },
    { name: 'photos[]', file: { uri, name: 'photo.jpg', mimeType: 'image/jpeg' } },
    { name: 'a"\r\nb', value: 'Ёлка' },
  ]);
  // A fixed boundary makes the whole body predictable.
  const { body } = await convertFormDataAsync(form, 'EDGE');
  // Splitting at line ends also tests the escaping: a raw line break in the third name would tear
  // its header into two entries.
  expect(new TextDecoder().decode(body).split('\r\n')).toEqual([
    '--EDGE',
    'content-disposition: form-data; name="kind"',
    '',
    'dvir',
    '--EDGE',
    'content-disposition: form-data; name="photos[]"; filename="photo.jpg"',
    'content-type: image/jpeg',
    '',
    'JPEG',
    '--EDGE',
    'content-disposition: form-data; name="a%22%0D%0Ab"',
    '',
    'Ёлка',
    '--EDGE--',
    '',
  ]);
});

test('a file that is gone stops the form', async () => {
  // Never written, so `buildForm` rejects while building, before anything is sent.
  const file = { uri: `${documentFolder}gone.jpg`, name: 'gone.jpg', mimeType: 'image/jpeg' };
  await expect(buildForm([{ name: 'photo', file }])).rejects.toBeInstanceOf(MissingFileError);
});
