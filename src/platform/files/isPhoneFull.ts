import { freeBytes } from './files';

const NO_ROOM = /ENOSPC|no space left|disk is full|QuotaExceeded/i;
/** Android keeps 128 MB of what it calls free for itself. */
const LEAST_FREE_BYTES = 160 * 1024 * 1024;

/** Whether work with files failed for lack of room. The camera and the printer don't say so, so the room is asked too. */
export const isPhoneFull = (failure: unknown): boolean => saysSo(failure) || freeBytes() < LEAST_FREE_BYTES;

const saysSo = (failure: unknown): boolean =>
  NO_ROOM.test(String(failure)) || (failure instanceof Error && saysSo(failure.cause));
