import { protectedSource } from '@/core/api/address';
import { getTokenSync } from '@/core/api/credentials';
import { ApiError, apiErrorFromResponse, networkError } from '@/core/api/errors';
import { isSignedInWith, whileSignedIn } from '@/core/api/signIn';
import { sharedFolder } from '@/core/session/localUserData';
import { DownloadError } from '@/platform/files/download';
import { safeFileName } from '@/platform/files/fileName';
import { deleteFile, downloadFile } from '@/platform/files/files';
import { canShareFiles, shareFile } from '@/platform/sharing/share';

const PDF = 'application/pdf';

/** Never fails: a copy that stays behind goes at sign-out, and doesn't make the sharing a failure. */
export const removeSharedFile = (uri: string): Promise<void> => deleteFile(uri).catch(() => {});

/**
 * Hands a file that only the server has to another app: downloads it, opens the share sheet on it and deletes the copy
 * once the user is back. One share at a time under the same name.
 */
export const sharePdfFrom = (path: string, fileName: string, mimeType = PDF): Promise<void> =>
  whileSignedIn(downloadAndShare(path, fileName, mimeType));

async function downloadAndShare(path: string, fileName: string, mimeType: string): Promise<void> {
  const token = getTokenSync();
  const { uri: address, headers } = protectedSource(path);
  if (!(await canShareFiles())) {
    throw new ApiError({ kind: 'client', status: 0 });
  }
  const copy = sharedFolder + safeFileName(fileName);
  try {
    const accept = mimeType === PDF ? PDF : '*/*';
    const { status } = await downloadFile(address, copy, { headers: { Accept: accept, ...headers } });
    if (status < 200 || status > 299) throw apiErrorFromResponse(status);
    // Or the sheet would open on the next user's screen.
    if (isSignedInWith(token)) await shareFile(copy, { mimeType });
  } catch (error) {
    throw error instanceof DownloadError ? networkError() : error;
  } finally {
    await removeSharedFile(copy);
  }
}
