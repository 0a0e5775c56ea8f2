import { cacheFolder, deleteFile, documentFolder, listFolder } from '@/platform/files/files';
import { pickedFolders } from '@/platform/files/pickedFolders';
import { dropDialogs } from '@/platform/ui/dialogs';
import { forgetPictures } from '@/platform/ui/pictureSource';
import { clearAccountData, filesInUse } from './accountData';
import { filesInWork, filesSetAside } from './ownWork';

/** Where files wait for their upload. */
export const uploadsFolder = `${documentFolder}uploads/`;

/** Where a file lies while the share sheet has it. */
export const sharedFolder = `${cacheFolder}shared/`;

const SHARED_PDF = /^(statement|calculation|lumper-receipt|dna-receipt)-.+\.pdf$/i;

/** Removes what one account leaves on the phone at every sign-in and sign-out. Never fails. */
export async function clearLocalUserData(): Promise<void> {
  dropDialogs();
  await Promise.allSettled([
    clearAccountData('sign-out'),
    clearFolders(),
    forgetPictures(),
    deleteFile(sharedFolder),
    clearSharedPdfs(documentFolder),
    clearSharedPdfs(cacheFolder),
  ]);
}

/** Copies that were on their way, and the originals of photographed licences and receipts. */
async function clearFolders(): Promise<void> {
  const used = await filesInUse();
  // A file left over is a nuisance; a deleted one that a driver still had to send is lost.
  if (used === null) return;
  await emptyFolder(uploadsFolder, used);
  const inDrafts = [...used, ...filesInWork()];
  await Promise.all(pickedFolders.map((folder) => emptyFolder(folder, inDrafts)));
}

/** Empties a folder that all accounts share, but for the files in `used` and those of other accounts' work. */
export async function emptyFolder(folder: string, used: string[] = []): Promise<void> {
  const folderName = folder.split('/').at(-2) ?? '';
  const spared = new Set([...used, ...filesSetAside()].map((uri) => nameWithin(folderName, uri)));
  await deleteEach(folder, (name) => !spared.has(readable(name)));
}

const clearSharedPdfs = (folder: string) => deleteEach(folder, (name) => SHARED_PDF.test(name));

async function deleteEach(folder: string, isDue: (name: string) => boolean): Promise<void> {
  const names = await listFolder(folder);
  await Promise.allSettled(names.filter(isDue).map((name) => deleteFile(folder + name)));
}

/** The entry directly below a folder to which an address leads, whatever way the address was written. */
const nameWithin = (folder: string, uri: string) => readable(uri.split(`/${folder}/`).at(-1)?.split('/')[0] ?? '');

function readable(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}
