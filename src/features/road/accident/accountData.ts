import { registerFilesInUse } from '@/core/session/accountData';
import { registerOwnWork } from '@/core/session/ownWork';
import { offlineQueue } from '@/outbox/offlineQueue';
import { ACCIDENT_DRAFT_KEY, accidentDraft } from './draft';
import { draftOf } from './report';

/** An unfinished report waits for its driver, through any sign-out and whoever has the phone meanwhile. */
registerFilesInUse('accident draft', accidentDraft.photoUris);
registerOwnWork('accident draft', {
  keys: () => [ACCIDENT_DRAFT_KEY],
  reread: accidentDraft.reread,
  discard: accidentDraft.discardAll,
});

/** A report with its photos can't be made again: the cars are gone. What the server refuses is a draft again. */
offlineQueue.addForm((item, message) => {
  if (item.kind !== 'accident') return false;
  accidentDraft.takeBack(draftOf(item, message));
  return true;
});
