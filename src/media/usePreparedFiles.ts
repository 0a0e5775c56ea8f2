import { useEffect, useState } from 'react';
import { deleteFile } from '@/platform/files/files';
import type { ImageSource } from './compressImage';
import { type PreparedFile, prepareImageForUpload } from './prepare';

/** A copy that can't be deleted now goes with the uploads folder at sign-out. */
export async function discardFiles(files: Iterable<{ uri: string }>): Promise<void> {
  await Promise.allSettled([...files].map(({ uri }) => deleteFile(uri)));
}

/** For a file that is prepared as soon as it was picked: once the copy is there, nothing needs the original. */
export async function takeCopy<Picked extends { uri: string }>(
  picked: Picked,
  prepare: (picked: Picked) => Promise<PreparedFile>,
): Promise<PreparedFile> {
  const copy = await prepare(picked);
  void discardFiles([picked]);
  return copy;
}

/** For one image that is sent at once. Its copy is deleted again, whatever becomes of it. */
export async function sendPrepared<Answer>(image: ImageSource, send: (file: PreparedFile) => Promise<Answer>) {
  const file = await prepareImageForUpload(image);
  try {
    return await send(file);
  } finally {
    await discardFiles([file]);
  }
}

function createCopies<Source extends { uri: string }>(prepare: (source: Source) => Promise<PreparedFile>) {
  const copies = new Map<string, PreparedFile>();
  let attempt: Promise<unknown> = Promise.resolve();

  function discard() {
    const files = [...copies.values()];
    copies.clear();
    return discardFiles(files);
  }

  async function run(sources: readonly Source[], send: (files: PreparedFile[]) => Promise<unknown>) {
    const files: PreparedFile[] = [];
    for (const source of sources) {
      const file = copies.get(source.uri) ?? (await prepare(source));
      copies.set(source.uri, file);
      files.push(file);
    }
    await send(files);
    await discard();
  }

  return {
    sendWith(...given: Parameters<typeof run>): Promise<void> {
      const running = run(...given);
      attempt = running.catch(() => {});
      return running;
    },
    giveUp: () => void attempt.then(discard),
  };
}

/**
 * For a form that sends its files at once, without the outbox: `sendWith(picked, (files) => create({ files }))`.
 * Each file is prepared once, so that a second try sends the same bytes. The copies are deleted when they have been
 * sent, or when the form has gone and no request needs them any more.
 */
export function usePreparedFiles<Source extends { uri: string }>(prepare: (source: Source) => Promise<PreparedFile>) {
  const [{ sendWith, giveUp }] = useState(() => createCopies(prepare));
  useEffect(() => giveUp, [giveUp]);
  return sendWith;
}
