import { Directory, type File, FileMode, Paths } from 'expo-file-system';
import { type DownloadAnswer, type DownloadOptions, download } from './download';
import { fileAddress, phoneFile } from './phoneFile';
import { cutOff } from './wholeFile';

const withSlash = (uri: string) => (uri.endsWith('/') ? uri : `${uri}/`);
const folder = (uri: string) => new Directory(fileAddress(uri));

/** Kept until the app deletes it. */
export const documentFolder: string = withSlash(Paths.document.uri);
/** The system may empty it when the phone runs out of room. */
export const cacheFolder: string = withSlash(Paths.cache.uri);

/** Makes a folder and those above it; one that is there already stays as it is. */
async function makeFolder(uri: string): Promise<void> {
  folder(uri).create({ intermediates: true, idempotent: true });
}

/** Names of the files and folders directly in a folder; none when it doesn't exist. */
export async function listFolder(uri: string): Promise<string[]> {
  const listed = folder(uri);
  return listed.exists ? listed.list().map((entry) => entry.name) : [];
}

/** Makes the target's folder, and replaces a file that is there already. */
export async function moveFile(from: string, to: string): Promise<void> {
  if (from === to) return;
  const source = phoneFile(from);
  // The phone deletes the older file before it looks for the new one.
  if (!source.exists) throw new Error(`There is no file at ${from}.`);
  const target = phoneFile(to);
  await makeFolder(target.parentDirectory.uri);
  await source.move(target, { overwrite: true });
}

/** Writes a file whole or not at all, and makes its folder. A file that is there already stays until then. */
async function writeWhole(uri: string, write: (unfinished: File) => unknown): Promise<void> {
  // The unfinished file's name begins and ends as the finished one's: by that a clean-up finds what it must delete.
  const unfinished = uri.replace(/(\.[^./]*)?$/, '.part$1');
  try {
    await makeFolder(phoneFile(uri).parentDirectory.uri);
    await write(phoneFile(unfinished));
    await moveFile(unfinished, uri);
  } catch (error) {
    await deleteFile(unfinished);
    throw error;
  }
}

export async function copyFile(from: string, to: string): Promise<void> {
  if (from !== to) await writeWhole(to, (unfinished) => phoneFile(from).copy(unfinished, { overwrite: true }));
}

/** Deletes a file, or a folder with all that is in it. Nothing there is no error. */
export async function deleteFile(uri: string): Promise<void> {
  const found = [phoneFile(uri), folder(uri)].find((entry) => entry.exists);
  found?.delete();
}

export const fileExists = async (uri: string): Promise<boolean> => phoneFile(uri).exists;

export async function fileSize(uri: string): Promise<number | null> {
  const file = phoneFile(uri);
  return file.exists ? file.size : null;
}

/** With the reserve that the system keeps for itself. */
export const freeBytes = (): number => Paths.availableDiskSpace;

export const readBytes = (uri: string): Promise<Uint8Array> => phoneFile(uri).bytes();

/** The first bytes of a file, without reading the rest. */
export async function readStart(uri: string, length: number): Promise<Uint8Array> {
  // Opened to write, too, a missing file would come into being.
  const handle = phoneFile(uri).open(FileMode.ReadOnly);
  try {
    return handle.readBytes(Math.min(length, handle.size ?? length));
  } finally {
    handle.close();
  }
}

export const readBase64 = (uri: string): Promise<string> => phoneFile(uri).base64();

export function writeBytes(uri: string, bytes: Uint8Array): Promise<void> {
  return writeWhole(uri, (unfinished) => {
    unfinished.write(bytes);
    // A full phone takes what fits and says nothing.
    if (unfinished.size !== bytes.length) throw cutOff();
  });
}

/** Fetches a file to a place on the phone. It is written only for a status from 200 to 299, whole or not at all. */
export async function downloadFile(url: string, to: string, options: DownloadOptions = {}): Promise<DownloadAnswer> {
  const { answer, bytes } = await download(url, options);
  if (bytes) await writeBytes(to, bytes);
  return answer;
}
