import { getDocumentAsync } from 'expo-document-picker';
import { fromOtherApp } from '../device/otherApp';

/** A chosen file, copied into the app's cache folder. */
export type PickedDocument = { uri: string; name: string; mimeType: string | null; size: number | null };

/** `types` are media types such as "application/pdf" or "image/*". Null when the user chose nothing. */
export async function pickDocuments(options: { multiple: boolean; types: string[] }): Promise<PickedDocument[] | null> {
  const { types, multiple } = options;
  const result = await fromOtherApp(() => getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true }));
  if (!result.assets) return null;
  return result.assets.map(({ uri, name, mimeType, size }) => ({
    uri,
    name: name || 'document',
    mimeType: mimeType || null,
    size: size ?? null,
  }));
}
