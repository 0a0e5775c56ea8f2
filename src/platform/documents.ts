import { getDocumentAsync } from 'expo-document-picker';

/** A chosen file, copied into the app's cache folder. */
export type PickedDocument = { uri: string; name: string; mimeType: string | null; size: number | null };

/** `types` are media types such as "application/pdf" or "image/*". Null when the user chose nothing. */
export async function pickDocuments(options: { multiple: boolean; types: string[] }): Promise<PickedDocument[] | null> {
  const result = await getDocumentAsync({
    type: options.types,
    multiple: options.multiple,
    copyToCacheDirectory: true,
  });
  if (!result.assets) return null;
  return result.assets.map(({ uri, name, mimeType, size }) => ({
    uri,
    name: name || 'document',
    mimeType: mimeType || null,
    size: size ?? null,
  }));
}
