import { LEAVING_TIMEOUT_MS } from '@/core/api/timeLimit';
import { cacheFolder, deleteFile, documentFolder, listFolder } from '@/platform/files/files';
import { pickedFolders } from '@/platform/files/pickedFolders';
import { dismissNotifications, setIconNumber } from '@/platform/notifications/notifications';
import { withTimeLimit } from '@/platform/timeLimit';
import { dropDialogs } from '@/platform/ui/dialogs';
import { forgetPictures } from '@/platform/ui/pictureSource';
import { clearAccountData, filesInUse } from './accountData';

/** The app's folders for what people have entered. Each file there is named by a text on the phone. */
const OWN_FOLDERS = ['uploads', 'chats', 'listing-draft', 'parking'] as const;

export const ownFolder = (name: (typeof OWN_FOLDERS)[number]): string => `${documentFolder}${name}/`;

/** Where files wait for their upload. */
export const uploadsFolder = ownFolder('uploads');

/** Where a file lies while the share sheet has it. */
export const sharedFolder = `${cacheFolder}shared/`;

/** Where the driver's papers lie for times without signal. */
export const walletFolder = `${cacheFolder}wallet/`;

/** Where Android's HTTP client keeps answers, unless a request says `no-store`. */
const answersFolder = `${cacheFolder}http-cache/`;

const SHARED_PDF = /^(statement|calculation|lumper-receipt|dna-receipt)-.+\.pdf$/i;

/**
 * Removes what one account leaves on the phone at every sign-in and sign-out. Never fails. The texts are gone when the
 * call returns, and the files wait for nothing: the phone's notification service may never answer.
 */
export async function clearLocalUserData(): Promise<void> {
  dropDialogs();
  await Promise.all([
    clearAccountData('sign-out'),
    deleteAccountFiles(),
    withTimeLimit(setIconNumber(0), LEAVING_TIMEOUT_MS),
    withTimeLimit(dismissNotifications(), LEAVING_TIMEOUT_MS),
  ]);
}

/** Never fails. */
export async function deleteAccountFiles(): Promise<void> {
  await Promise.allSettled([
    // Also the originals of photographed licences and receipts.
    deleteUnneeded(...OWN_FOLDERS.map(ownFolder), ...pickedFolders),
    forgetPictures(),
    deleteFile(sharedFolder),
    deleteFile(walletFolder),
    deleteFile(answersFolder),
    clearSharedPdfs(documentFolder),
    clearSharedPdfs(cacheFolder),
  ]);
}

/** Deletes the files in these folders that nobody needs any more, whoever has the phone. */
export async function deleteUnneeded(...folders: string[]): Promise<void> {
  // Before anybody is asked: a file that comes in after that may be in use already.
  const names = await Promise.all(folders.map(listFolder));
  // Fails when nobody can tell. A file left over is a nuisance; a deleted one that a driver still had to send is lost.
  const needed = await filesInUse();
  await Promise.all(
    folders.map((folder, place) => {
      const folderName = folder.split('/').at(-2) ?? '';
      const spared = new Set(needed.map((uri) => nameWithin(folderName, uri)));
      return deleteEach(
        folder,
        (names[place] ?? []).filter((name) => !spared.has(readable(name))),
      );
    }),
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
