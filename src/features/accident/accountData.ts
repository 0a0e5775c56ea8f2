import { registerAccountData, registerFilesInUse } from '@/core/session/accountData';
import { accidentDraft } from './draft';

/** An unfinished report waits for its driver, also through a sign-out that the server forced. */
registerFilesInUse('accident draft', () => accidentDraft.get().photos.map(({ uri }) => uri));
registerAccountData('accident draft', accidentDraft.discard);
