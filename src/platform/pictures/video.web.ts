import { chooseFiles } from '../files/fileInput.web';
import { writeBlob } from '../files/files.web';
import { withTimeLimit } from '../timeLimit';
import { newVideoAddress, type PickedVideo } from './pickedVideo';

const METADATA_MS = 5000;

export async function pickVideo(): Promise<PickedVideo | null> {
  const file = (await chooseFiles({ accept: 'video/*' }))?.[0];
  if (!file) return null;
  const uri = newVideoAddress();
  await writeBlob(uri, file);
  return { uri, durationMs: await durationOf(file), fileSize: file.size };
}

/** Null for a format that this browser can't play, and for a recording that doesn't state its length. */
export async function durationOf(file: File): Promise<number | null> {
  const video = document.createElement('video');
  const read = new Promise((resolve) => {
    video.onloadedmetadata = resolve;
    video.onerror = resolve;
  });
  video.preload = 'metadata';
  video.src = URL.createObjectURL(file);
  await withTimeLimit(read, METADATA_MS);
  const seconds = video.duration;
  const address = video.src;
  // Stops the reading, which would otherwise run into the revoked address.
  video.removeAttribute('src');
  video.load();
  URL.revokeObjectURL(address);
  return Number.isFinite(seconds) ? Math.round(seconds * 1000) : null;
}
