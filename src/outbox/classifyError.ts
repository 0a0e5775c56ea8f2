import { ApiError, type ApiErrorKind } from '@/core/api/errors';
import { t } from '@/i18n/i18n';
import { MissingFileError } from '@/platform/network/formParts';
import { UploadError } from '@/platform/network/transfer';
import type { QueueItem } from './items';
import { itemText } from './itemText';

const REFUSALS: ApiErrorKind[] = ['validation', 'forbidden', 'not_found', 'client'];
const REQUEST_TIMEOUT = 408;

type Failure = {
  /** The submission can never get through as it is. */
  permanent: boolean;
  /** It stays, but neither the connection nor the server is to blame: others may get through. */
  isItsOwn?: boolean;
  message: string;
};

export function classifyError(error: unknown, item: QueueItem): Failure {
  // Trying again can't bring the file back, and would hold up everything behind it.
  if (error instanceof MissingFileError || (error instanceof UploadError && error.kind === 'missing-file')) {
    return { permanent: true, message: t('offline.fileGone', { entry: itemText(item, t) }) };
  }
  if (error instanceof UploadError) {
    return { permanent: false, isItsOwn: error.kind === 'not-begun', message: error.message };
  }
  // Its request could not even be built, of a damaged entry for example.
  if (!(error instanceof ApiError)) return { permanent: false, isItsOwn: true, message: 'Network error' };
  const permanent = REFUSALS.includes(error.kind) && error.status !== REQUEST_TIMEOUT;
  return { permanent, message: error.message };
}
