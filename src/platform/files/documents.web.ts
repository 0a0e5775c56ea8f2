/*
 * Lets the user choose files in the browser and stores each in the cache, so that callers get an
 * address as on a phone.
 */
import { storeInCache } from './cacheFile.web';
import { chooseFiles } from './fileInput.web';

export type PickedDocument = { uri: string; name: string; mimeType: string | null; size: number | null };

export async function pickDocuments(options: { multiple: boolean; types: string[] }): Promise<PickedDocument[] | null> {
  const files = await chooseFiles({ accept: options.types.join(','), multiple: options.multiple });
  if (!files) return null;
  // The results keep the order of the choice; one failed store rejects the whole pick.
  return Promise.all(
    files.map(async (file) => ({
      uri: await storeInCache(file),
      name: file.name || 'document',
      mimeType: file.type || null,
      size: file.size,
    })),
  );
}
