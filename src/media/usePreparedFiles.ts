import { useEffect, useState } from 'react';
import { isUnanswered } from '@/core/api/errors';
import { showFailure } from '@/core/form/failures';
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

/** `isGivenUp` tells between two requests whether the rest may still go. */
type Send = (files: PreparedFile[], isGivenUp: () => boolean) => Promise<unknown>;

function createCopies<Source extends { uri: string }>(prepare: (source: Source) => Promise<PreparedFile>) {
  const copies = new Map<string, PreparedFile>();
  let attempt: Promise<unknown> = Promise.resolve();
  let isGivenUp = false;

  function discard() {
    const files = [...copies.values()];
    copies.clear();
    return discardFiles(files);
  }

  async function run(sources: readonly Source[], send: Send) {
    const files: PreparedFile[] = [];
    for (const source of sources) {
      if (isGivenUp) return;
      const file = copies.get(source.uri) ?? (await prepare(source));
      copies.set(source.uri, file);
      files.push(file);
    }
    if (isGivenUp) return;
    await send(files, () => isGivenUp);
    await discard();
  }

  return {
    sendWith(...given: Parameters<typeof run>): Promise<void> {
      const running = run(...given);
      attempt = running.catch(() => {});
      return new Promise((resolve, reject) => {
        running.then(
          () => isGivenUp || resolve(),
          (failure) => isGivenUp || reject(failure),
        );
      });
    },
    takeBack(remove: () => Promise<unknown>): void {
      isGivenUp = true;
      // Without an answer nobody knows whether the record is gone: the text for a lost write says so.
      attempt = attempt
        .then(remove)
        .catch((failure) => showFailure(isUnanswered(failure) ? Object.assign(failure, { isWrite: true }) : failure));
    },
    close: () => void attempt.then(discard),
  };
}

/**
 * For a form that sends its files at once, without the outbox: `sendWith(picked, (files) => create({ files }))`.
 * Each file is prepared once, so that a second try sends the same bytes. The copies are deleted when they have been
 * sent, or when the form has gone and no request needs them any more. `takeBack` is for who discards them on their way:
 * the form hears no more of it, and `remove` deletes what has arrived.
 */
export function usePreparedFiles<Source extends { uri: string }>(prepare: (source: Source) => Promise<PreparedFile>) {
  const [{ close, ...sending }] = useState(() => createCopies(prepare));
  useEffect(() => close, [close]);
  return sending;
}
