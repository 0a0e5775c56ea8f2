import type { QueueItem } from '@/outbox/items';
import type { Load, LoadDocument } from '../records';

/** Tells one sort of papers or photos from the others. */
export type Belongs = (type: LoadDocument['type'], stage: LoadDocument['photo_stage']) => boolean;

/** The files of one sort that a load has: on the server, and on their way there. */
export type LoadFiles = { documents: LoadDocument[]; queued: QueueItem<'document'>[] };

export function pickFiles(
  load: Pick<Load, 'ulid' | 'documents'>,
  items: readonly QueueItem[],
  belongs: Belongs,
): LoadFiles {
  return {
    documents: load.documents.filter(({ type, photo_stage }) => belongs(type, photo_stage)),
    queued: waitingFiles(load.ulid, items, belongs),
  };
}

/** What has been taken of a load and is on its way to the server. */
export const waitingFiles = (ulid: string, items: readonly QueueItem[], belongs: Belongs) =>
  items.filter(
    (item): item is QueueItem<'document'> =>
      item.kind === 'document' &&
      item.loadUlid === ulid &&
      item.state !== 'refused' &&
      belongs(item.docType, item.photoStage),
  );

/** The pictures' addresses, the newest first. */
export const picturesOf = ({ documents, queued }: LoadFiles): string[] => [
  ...queued.map(({ fileUri }) => fileUri),
  ...documents.flatMap(({ url }) => url || []).reverse(),
];
