/*
 * Offers the same file functions as the phone, on top of the browser's store of blobs. An address
 * is only a key there, so no folder has to be made before a write. Reads go through `fileBlob`,
 * which throws for a missing file, while `fileExists` and `fileSize` ask the store directly and
 * take absence as an answer. Writes end in `writeBlob`, where one transaction replaces an older
 * file, so no part file is needed.
 */
import { bytesToBase64 } from '../base64';
import { type DownloadAnswer, type DownloadOptions, download } from './download';
import { addressesUnder, findFile, putFile, removeFile, removeUnder, renameFile } from './fileStore.web';

export const documentFolder: string = 'file:///document/';
export const cacheFolder: string = 'file:///cache/';

const withSlash = (uri: string) => (uri.endsWith('/') ? uri : `${uri}/`);
const missing = (uri: string) => new Error(`There is no file at ${uri}.`);

/** A file's content, for the other browser twins. */
export async function fileBlob(uri: string): Promise<Blob> {
  const content = await findFile(uri);
  if (!content) throw missing(uri);
  return content;
}

/** Keeps what the browser handed over (a picked file, a drawn picture) with its media type. */
export async function writeBlob(uri: string, content: Blob): Promise<void> {
  await putFile(uri, content);
}

/** Folders are only the beginnings of addresses here. */
export async function listFolder(uri: string): Promise<string[]> {
  const folder = withSlash(uri);
  const names = (await addressesUnder(folder)).map((address) => address.slice(folder.length).split('/')[0] ?? '');
  return [...new Set(names)];
}

export async function moveFile(from: string, to: string): Promise<void> {
  // Must come before `renameFile`, which would delete the record if both addresses were the same.
  if (from === to) return;
  if (!(await renameFile(from, to))) throw missing(from);
}

export const copyFile = async (from: string, to: string): Promise<void> => writeBlob(to, await fileBlob(from));

export async function deleteFile(uri: string): Promise<void> {
  await removeFile(uri);
  // The slash keeps neighbours apart: deleting 'wallet' removes 'wallet/a.pdf' but not
  // 'wallet2/a.pdf'.
  await removeUnder(withSlash(uri));
}

export const fileExists = async (uri: string): Promise<boolean> => (await findFile(uri)) !== undefined;

export const fileSize = async (uri: string): Promise<number | null> => (await findFile(uri))?.size ?? null;

/** A browser tells that it is full only by refusing a write. */
export const freeBytes = (): number => Number.POSITIVE_INFINITY;

export const readBytes = async (uri: string): Promise<Uint8Array> =>
  new Uint8Array(await (await fileBlob(uri)).arrayBuffer());

/**
 * A slice ends with the blob, so a shorter file gives fewer bytes.
 */
export const readStart = async (uri: string, length: number): Promise<Uint8Array> =>
  new Uint8Array(await (await fileBlob(uri)).slice(0, length).arrayBuffer());

export const readBase64 = async (uri: string): Promise<string> => bytesToBase64(await readBytes(uri));

export const writeBytes = (uri: string, bytes: Uint8Array): Promise<void> =>
  writeBlob(uri, new Blob([new Uint8Array(bytes)]));

export async function downloadFile(url: string, to: string, options: DownloadOptions = {}): Promise<DownloadAnswer> {
  const { answer, bytes } = await download(url, options);
  // `bytes` is missing when the answer isn't to be stored; an older file then stays.
  if (bytes) await writeBlob(to, new Blob([new Uint8Array(bytes)], { type: answer.headers['content-type'] ?? '' }));
  return answer;
}
