import { printToFileAsync } from 'expo-print';
import { wholeFile } from '../files/wholeFile';

type PrintedPdf = { uri: string; pages: number | null };

/** Prints a page to a PDF file in the cache folder; sizes in points, US Letter when none is given. */
export async function htmlToPdf(html: string, size: { width?: number; height?: number } = {}): Promise<PrintedPdf> {
  const { uri, numberOfPages } = await printToFileAsync({ html, ...size });
  return { uri: wholeFile(uri), pages: numberOfPages > 0 ? numberOfPages : null };
}
