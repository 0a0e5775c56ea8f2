/*
 * Plays the document scanner in a browser, with the simulator's pages copied into the cache as the
 * scanned result.
 */
import { loadBlob, storeInCache } from '../files/cacheFile.web';
import { simulator } from '../simulator.web';

type ScanOutcome = { status: 'scanned'; uris: string[] } | { status: 'cancelled' | 'unavailable' };

export async function scanPages(max?: number): Promise<ScanOutcome> {
  const pages = simulator.scannerPages;
  // No list means there is no scanner, while an empty list means the user left without scanning.
  if (!pages) return { status: 'unavailable' };
  if (pages.length === 0) return { status: 'cancelled' };
  try {
    const blobs = await Promise.all(pages.slice(0, max ?? pages.length).map((page) => loadBlob(page)));
    return { status: 'scanned', uris: await Promise.all(blobs.map((page) => storeInCache(page))) };
  } catch {
    // One page that fails to load or store fails the whole scan.
    return { status: 'unavailable' };
  }
}
