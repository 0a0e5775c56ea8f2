/*
 * Gathers the local copies of one unit's papers and chooses by their number: a dialog for none,
 * the page's own share for one, a zip archive for several. The archive lies in the shared folder
 * until sharing has ended or failed.
 */
import { sharedFolder } from '@/core/session/localUserData';
import type { Translate } from '@/i18n/i18n';
import { zipOf } from '@/media/zip';
import { safeFileName } from '@/platform/files/fileName';
import { deleteFile, fileExists, readBytes, writeBytes } from '@/platform/files/files';
import { shareFile } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { nameAndType, sharePage } from '@/wallet/paper/shareFile';
import { localUriFor, type WalletCache, type WalletDocument } from '@/wallet/records';

/** Hands over the unit's papers that are on the phone. The share sheet takes one file, so several go as an archive. */
export async function shareUnitPapers(wallet: WalletCache, unitUlid: string, title: string, t: Translate) {
  const copies: { page: WalletDocument; uri: string }[] = [];
  for (const page of wallet.items) {
    const uri = page.equipable?.ulid === unitUlid && localUriFor(wallet, page.ulid);
    // A uri doesn't prove that the file is still there. A page without its file is left out, and
    // the others are shared without it.
    if (uri && (await fileExists(uri))) copies.push({ page, uri });
  }
  const [first] = copies;
  if (!first) return showDialog({ title: t('equipment.share.emptyTitle'), message: t('equipment.share.emptyBody') });
  if (copies.length === 1) return sharePage(first.page, first.uri, t);

  // `Promise.all` keeps the order of the copies, so the numbers follow the wallet. Two pages named
  // scan.pdf become 1-scan.pdf and 2-scan.pdf.
  const files = await Promise.all(
    copies.map(async ({ page, uri }, index) => ({
      // Numbered, because two pages may have one name.
      name: `${index + 1}-${safeFileName((await nameAndType(page, uri, t)).name)}`,
      bytes: await readBytes(uri),
    })),
  );
  const archive = sharedFolder + safeFileName(`${title}.zip`);
  try {
    await writeBytes(archive, zipOf(files));
    await shareFile(archive, { mimeType: 'application/zip', title });
  } finally {
    // Runs after a failed write or share too, and the error still reaches the caller.
    await deleteFile(archive);
  }
}
