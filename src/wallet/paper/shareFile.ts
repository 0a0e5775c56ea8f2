/*
 * Gives a page's file to another app under a readable name and with its type. The file is first
 * copied into the shared folder under that name, the copy is shared, and then it is removed again;
 * the wallet's own file stays as it is.
 */
import { sharedFolder } from '@/core/session/localUserData';
import type { Translate } from '@/i18n/i18n';
import { safeFileName } from '@/platform/files/fileName';
import { copyFile, deleteFile, readStart } from '@/platform/files/files';
import { canShareFiles, shareFile } from '@/platform/sharing/share';
import { documentTypeLabel } from '../documentTypes';
import type { WalletDocument } from '../records';

const TYPES = new Map([
  ['pdf', 'application/pdf'],
  ['png', 'image/png'],
  ['heic', 'image/heic'],
  ['heif', 'image/heif'],
  ['gif', 'image/gif'],
  ['webp', 'image/webp'],
  ['jpeg', 'image/jpeg'],
  ['jpg', 'image/jpeg'],
]);

/** The wallet keeps its files without an ending, and another app opens a file by nothing else. */
export async function nameAndType({ original_name, type }: WalletDocument, uri: string, t: Translate) {
  const name = original_name || documentTypeLabel(type, t);
  // "Scan.PDF" is known by its ending, whatever its case. "Licence 2.0" yields "0", which is no
  // known ending, so the file itself has to tell.
  const mimeType = TYPES.get(name.split('.').at(-1)?.toLowerCase() ?? '');
  if (mimeType) return { name, mimeType };
  // Four bytes are enough to know a PDF. Anything else is passed on as a JPEG: "Scan" becomes
  // "Scan.pdf" or "Scan.jpg".
  const isPdf = String.fromCharCode(...(await readStart(uri, 4))) === '%PDF';
  return isPdf ? { name: `${name}.pdf`, mimeType: 'application/pdf' } : { name: `${name}.jpg`, mimeType: 'image/jpeg' };
}

/** Hands a page's file to another app under the document's own name. */
export async function sharePage(page: WalletDocument, uri: string, t: Translate): Promise<void> {
  if (!(await canShareFiles())) return;
  const { name, mimeType } = await nameAndType(page, uri, t);
  const copy = sharedFolder + safeFileName(name);
  try {
    await copyFile(uri, copy);
    await shareFile(copy, { mimeType });
  } finally {
    // Runs after a failure, too, so that no copy stays behind. It has to wait for the sharing,
    // which needs the copy.
    await deleteFile(copy);
  }
}
