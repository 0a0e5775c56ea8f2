import { whileSignedIn } from '@/core/api/signIn';
import { deleteUnneeded, ownFolder } from '@/core/session/localUserData';
import { deleteFile, moveFile } from '@/platform/files/files';
import { randomUuid } from '@/platform/security/random';

/** The pickers leave their files in the cache, which the system may empty before the draft is finished. */
const FOLDER = ownFolder('listing-draft');

async function keep(picked: string, name: string): Promise<string> {
  await whileSignedIn(moveFile(picked, FOLDER + name));
  return FOLDER + name;
}

export const keepPhoto = (picked: string) => keep(picked, randomUuid() + (/\.\w{1,5}$/.exec(picked)?.[0] ?? ''));

/** The phone uploads a file under the name that it is kept by. */
export const keepVideo = (picked: string) => keep(picked, `${randomUuid()}/video.mp4`);

/** Never fails: a file that stays behind only takes room. */
export const dropFile = (uri: string | null): Promise<void> =>
  uri ? deleteFile(uri).catch(() => {}) : Promise.resolve();

export const dropDraftFiles = (): Promise<void> => deleteUnneeded(FOLDER).catch(() => {});
