import { offlineQueue } from '@/outbox/offlineQueue';
import { accidentDraft } from './draft';
import { draftOf } from './report';

/** A report with its photos can't be made again: the cars are gone. What the server refuses is a draft again. */
offlineQueue.returnRefusedTo((item, message) => {
  if (item.kind !== 'accident') return false;
  accidentDraft.takeBack(draftOf(item, message));
  return true;
});
