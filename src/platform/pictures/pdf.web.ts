import { loadBlob, storeInCache } from '../files/cacheFile.web';
import { imageSize } from './images.web';
import { picturePdf } from './picturePdf';

type PrintedPdf = { uri: string; pages: number | null };

// US Letter in points, the phone's own default.
const LETTER = { width: 612, height: 792 };

/**
 * Makes a real PDF of the pages that the app prints: one JPEG on each. Text would be lost, so a page with text is
 * refused.
 */
export async function htmlToPdf(html: string, size: { width?: number; height?: number } = {}): Promise<PrintedPdf> {
  const page = new DOMParser().parseFromString(html, 'text/html');
  if (page.body.textContent?.trim()) throw new Error('The browser prints pages of pictures only, not text');
  const pictures = await Promise.all(
    [...page.images].map(async ({ src }) => ({ jpeg: await loadBlob(src), ...(await imageSize(src)) })),
  );
  const pdf = picturePdf(pictures, { ...LETTER, ...size });
  return { uri: await storeInCache(pdf), pages: pictures.length };
}
