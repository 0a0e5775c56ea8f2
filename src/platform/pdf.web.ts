import { loadBlob, storeInCache } from './cacheFile.web';

export type PrintedPdf = { uri: string; pages: number | null };

// US Letter in points, the phone's own default.
const LETTER = { width: 612, height: 792 };

/**
 * Makes a real PDF of the pages that the app prints: one picture on each, centred and scaled down to fit. Text would
 * be lost, so a page with text is refused.
 */
export async function htmlToPdf(html: string, size: { width?: number; height?: number } = {}): Promise<PrintedPdf> {
  const page = new DOMParser().parseFromString(html, 'text/html');
  if (page.body.textContent?.trim()) throw new Error('The browser prints pages of pictures only, not text');
  const { PDFDocument } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  const { width, height } = { ...LETTER, ...size };
  for (const { src } of page.body.querySelectorAll('img')) {
    const blob = await loadBlob(src);
    const bytes = await blob.arrayBuffer();
    const picture = blob.type === 'image/png' ? await pdf.embedPng(bytes) : await pdf.embedJpg(bytes);
    const fitted = picture.scale(Math.min(1, width / picture.width, height / picture.height));
    pdf.addPage([width, height]).drawImage(picture, {
      ...fitted,
      x: (width - fitted.width) / 2,
      y: (height - fitted.height) / 2,
    });
  }
  const pages = pdf.getPageCount();
  // Packed objects would hide the page tree from whoever counts pages by reading the file.
  const bytes = await pdf.save({ useObjectStreams: false });
  return { uri: await storeInCache(new Blob([new Uint8Array(bytes)], { type: 'application/pdf' })), pages };
}
