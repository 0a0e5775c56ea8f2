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
  const folders = [uploadsFolder, ...pickedFolders];
  // Before anybody is asked: a file that comes in after that may be in use already.
  const names = await Promise.all(folders.map(listFolder));
  const used = await filesInUse();
  // A file left over is a nuisance; a deleted one that a driver still had to send is lost.
  if (used === null) return;
  const needed = [...used, ...filesInWork()];
  await Promise.all(folders.map((folder, place) => deleteUnneeded(folder, names[place] ?? [], needed)));
}

/** Empties a folder that all accounts share, but for the files of other accounts' work. */
export const emptyFolder = async (folder: string): Promise<void> =>
  deleteUnneeded(folder, await listFolder(folder), []);

async function deleteUnneeded(folder: string, names: string[], needed: string[]): Promise<void> {
  const folderName = folder.split('/').at(-2) ?? '';
  const spared = new Set([...needed, ...filesSetAside()].map((uri) => nameWithin(folderName, uri)));
  await deleteEach(
    folder,
    names.filter((name) => !spared.has(readable(name))),
  );
}

const clearSharedPdfs = async (folder: string) =>
  deleteEach(
    folder,
    (await listFolder(folder)).filter((name) => SHARED_PDF.test(name)),
  );

const deleteEach = (folder: string, names: string[]) =>
  Promise.allSettled(names.map((name) => deleteFile(folder + name)));

/** The entry directly below a folder to which an address leads, whatever way the address was written. */
const nameWithin = (folder: string, uri: string) => readable(uri.split(`/${folder}/`).at(-1)?.split('/')[0] ?? '');

function readable(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}
