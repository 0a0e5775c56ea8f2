import { ApiError, type ApiErrorKind, hasRefused, isMuteRefusal, isWithdrawn, OUTAGE_MS } from '@/core/api/errors';
import { TOO_LARGE } from '@/core/api/json';
import { t } from '@/i18n/i18n';
import { ImageError } from '@/media/compressImage';
import { isPhoneFull } from '@/platform/files/isPhoneFull';
import { MissingFileError } from '@/platform/network/formParts';
import { UploadError } from '@/platform/network/transfer';

const EVERYBODYS: ApiErrorKind[] = ['unauthorized', 'rate_limited'];

export type Failure = {
  /** The submission can never get through as it is. */
  permanent: boolean;
  /** Would other entries fail now, too? Perhaps, when no usable answer came: the connection may be to blame. */
  concerns: 'only this one' | 'perhaps all' | 'all';
  message: string;
  /** Whether the entry stays in the list once it is refused. Left out, its row in `kinds.ts` decides. */
  isKept?: boolean;
  /** Whether the refusal may be a gateway's, and is asked about once more. */
  isDoubted?: boolean;
};

/** `doubtedFor` tells how long ago the same entry was first refused without a word. */
export function classifyError(error: unknown, doubtedFor = 0): Failure {
  const ofItsOwn = { permanent: false, concerns: 'only this one' } as const;
  // Trying again can't bring the file back, and would hold up everything behind it.
  const isFileGone =
    error instanceof MissingFileError ||
    (error instanceof UploadError && error.kind === 'missing-file') ||
    (error instanceof ImageError && !isPhoneFull(error));
  if (isFileGone) return { ...ofItsOwn, permanent: true, message: t('offline.fileGone') };
  if (error instanceof UploadError) {
    const concerns = error.kind === 'not-begun' ? 'only this one' : 'perhaps all';
    return { permanent: false, concerns, message: error.message };
  }
  // A 403 or 404 without a word may be a gateway's, unless it still comes a minute later.
  if (isMuteRefusal(error) && doubtedFor < OUTAGE_MS) {
    return { permanent: false, concerns: 'perhaps all', isDoubted: true, message: error.message };
  }
  if (isWithdrawn(error)) return { ...ofItsOwn, permanent: true, isKept: true, message: reasonsIn(error) };
  if (hasRefused(error)) return { ...ofItsOwn, permanent: true, message: reasonsIn(error) };
  // Its request could not even be built, of a damaged entry for example.
  if (!(error instanceof ApiError)) return { ...ofItsOwn, message: 'Network error' };
  const concerns = EVERYBODYS.includes(error.kind) ? 'all' : 'perhaps all';
  return { permanent: false, concerns, message: error.message };
}

/** The server's words, with those under the fields that they don't repeat. For a record that is gone it has none. */
const reasonsIn = ({ status, kind, words = '', fieldErrors }: ApiError): string =>
  [kind === 'not_found' ? '' : words, ...Object.values(fieldErrors).flat()]
    .filter((reason, place, all) => reason && !all.some((other, at) => at < place && other.includes(reason)))
    .join('\n') || (status === TOO_LARGE ? t('offline.docConflictBody') : '');
