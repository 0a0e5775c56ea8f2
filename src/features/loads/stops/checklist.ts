import type { StopChecklistPatch } from '@/outbox/payloads';
import type { StopOfLoad } from '../offline/changes';
import type { Load, LoadDocument } from '../records';

/** In the order in which they are offered. */
export const TRAILER_ACTIONS = ['live', 'hook', 'drop', 'drop_hook'] as const satisfies readonly TrailerAction[];

export type TrailerAction = NonNullable<StopChecklistPatch['trailer_action']>;

/** What one leg calls the stop that a checklist is about. */
export type ChecklistTarget = StopOfLoad & { loadNumber: string | null };

/** Where freight is taken along: its papers and its seal begin there. */
export const isLoadingStop = (type: string | null | undefined): boolean => type === 'pickup' || type === 'drop_hook';

type Papers = Pick<Load, 'documents' | 'trip'>;

const ofLeg = ({ documents, trip }: Papers, legUlid: string | null): LoadDocument[] =>
  (trip?.documents ?? documents).filter(({ load_ulid }) => !legUlid || !load_ulid || load_ulid === legUlid);

/** Whether the server has such a paper of the leg; of any leg when none is named. */
export const hasDocument = (load: Papers, legUlid: string | null, type: LoadDocument['type']): boolean =>
  ofLeg(load, legUlid).some((document) => document.type === type);

export const isSealPhoto = (type: LoadDocument['type'], stage: LoadDocument['photo_stage']): boolean =>
  type === 'photo' && stage === 'seal';

export const hasSealPhoto = (load: Papers, legUlid: string | null): boolean =>
  ofLeg(load, legUlid).some(({ type, photo_stage }) => isSealPhoto(type, photo_stage));
