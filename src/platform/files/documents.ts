import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { fromOtherApp } from '../device/otherApp';
import { randomUuid } from '../security/random';
import { safeFileName } from './fileName';
import { cacheFolder, copyFile, fileSize, readBytes, writeBytes } from './files';

/** A chosen file, copied into the app's cache folder. */
export type PickedDocument = { uri: string; name: string; mimeType: string | null; size: number | null };

/** `types` are media types such as "application/pdf" or "image/*". Null when the user chose nothing. */
export async function pickDocuments(options: { multiple: boolean; types: string[] }): Promise<PickedDocument[] | null> {
  const { types, multiple } = options;
  // The picker copies on the thread that draws: the app would stand still while a cloud drive fetches the file.
  const result = await fromOtherApp(() => getDocumentAsync({ type: types, multiple, copyToCacheDirectory: false }));
  if (!result.assets) return null;
  const documents: PickedDocument[] = [];
  for (const asset of result.assets) documents.push(await copyOf(asset));
  return documents;
}

async function copyOf({ uri, name, mimeType, size }: DocumentPickerAsset): Promise<PickedDocument> {
  const copy = `${cacheFolder}documents/${randomUuid()}-${safeFileName(name || 'document')}`;
  await copyFile(uri, copy);
  // Some drives send a file as a stream, whose size nobody knows: copying then stops at once and reports success.
  if (!(await fileSize(copy))) await writeBytes(copy, await readBytes(uri));
  return { uri: copy, name: name || 'document', mimeType: mimeType || null, size: size || (await fileSize(copy)) };
}
