import { whileSignedIn } from '@/core/api/signIn';
import { registerFilesInUse } from '@/core/session/accountData';
import { uploadsFolder } from '@/core/session/localUserData';
import { safeFileName } from '@/platform/files/fileName';
import { copyFile, moveFile } from '@/platform/files/files';
import { compressImage, type ImageSource } from './compressImage';

/** The most that the server takes of one file: 15 MiB, which the app calls 15 MB. */
export const MAX_UPLOAD_BYTES = 15 * 1024 * 1024;

/** A file in the uploads folder, ready for a multipart request. Whoever sends it deletes it. */
export type PreparedFile = { uri: string; name: string; mimeType: 'image/jpeg' | 'application/pdf' };

export const isPdf = (mimeType: string): boolean => mimeType.endsWith('/pdf');

/**
 * Makes a JPEG of an image and keeps it where it survives a restart. The image itself stays where it is. For what
 * outlives a sign-in, as the outbox does; a form takes `prepareImageForUpload`.
 */
export async function makeImage(image: ImageSource): Promise<PreparedFile> {
  const { uri, name, mimeType } = await compressImage(image);
  return { ...(await persistForUpload(uri, name)), mimeType };
}

type ChosenFile = { uri: string; name: string; mimeType: string };

/** The same for a chosen file: a PDF is kept as it is, anything else is taken for an image. */
export async function makeFile(file: ChosenFile): Promise<PreparedFile> {
  if (!isPdf(file.mimeType)) return makeImage({ uri: file.uri, fileName: file.name });
  const name = /\.pdf$/i.test(file.name) ? file.name : `${file.name}.pdf`;
  return { ...(await persistForUpload(file.uri, name, copyFile)), mimeType: 'application/pdf' };
}

/** For a form's request: whoever has signed out meanwhile hears no more of it. */
export const prepareImageForUpload = (image: ImageSource): Promise<PreparedFile> => whileSignedIn(makeImage(image));

export const prepareFileForUpload = (file: ChosenFile): Promise<PreparedFile> => whileSignedIn(makeFile(file));

/** Files on their way in: no clearing may delete them before the entry or the draft that they are for names them. */
const arriving = new Set<string>();
registerFilesInUse('files that arrive', () => [...arriving]);

/** Takes a file into the uploads folder under a path of its own and a name that can't lead out of it. */
export async function persistForUpload(from: string, name: string, take = moveFile) {
  const safeName = safeFileName(name);
  const uri = `${uploadsFolder}${nextStamp()}-${safeName}`;
  arriving.add(uri);
  try {
    await take(from, uri);
    return { uri, name: safeName };
  } finally {
    setTimeout(() => arriving.delete(uri));
  }
}

let lastStamp = 0;

/** The time in milliseconds, or the next number when two files fall into the same one. */
function nextStamp(): number {
  lastStamp = Math.max(Date.now(), lastStamp + 1);
  return lastStamp;
}
