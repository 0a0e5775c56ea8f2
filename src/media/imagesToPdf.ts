/*
 * Compresses the images one by one, embeds them in a single HTML text and has that printed as a
 * PDF, so the page order is the order of `images`.
 */
import { deleteFile, readBase64 } from '@/platform/files/files';
import { htmlToPdf } from '@/platform/pictures/pdf';
import { compressImage, type ImageSource } from './compressImage';

/** Joins the pages of a paper into one PDF, one image on each page. */
export async function imagesToPdf(images: ImageSource[], baseName: string) {
  const pages: string[] = [];
  for (const image of images) {
    const { uri } = await compressImage(image);
    pages.push(`<div><img src="data:image/jpeg;base64,${await readBase64(uri)}"></div>`);
    // The page already holds the bytes as base64, so the compressed copy is no longer needed.
    await deleteFile(uri);
  }
  const { uri } = await htmlToPdf(`<style>${STYLE}</style>${pages.join('')}`);
  return { uri, name: `${baseName}.pdf`, mimeType: 'application/pdf' as const };
}

const STYLE = `
body { margin: 0 }
div { height: 100vh; display: flex; align-items: center; justify-content: center; break-after: page }
img { max-width: 100%; max-height: 100% }
`;
