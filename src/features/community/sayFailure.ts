import { showFailure } from '@/core/form/failures';
import { t } from '@/i18n/i18n';

/** For a write without a form. It speaks also when the screen that began the write has gone. */
export const sayFailure = (failure: unknown): void => showFailure(failure, t);
