import { protectedSource } from '@/core/api/address';
import { ApiError, apiErrorFromResponse, networkError } from '@/core/api/errors';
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
export async function sharePdfFrom(path: string, fileName: string, mimeType = PDF): Promise<void> {
  if (!(await canShareFiles())) {
    throw new ApiError({ kind: 'client', status: 0, message: 'Sharing is not available.' });
  }
  const { uri: address, headers } = protectedSource(path);
  const copy = sharedFolder + safeFileName(fileName);
  try {
    const accept = mimeType === PDF ? PDF : '*/*';
    const { status } = await downloadFile(address, copy, { headers: { Accept: accept, ...headers } });
    if (status < 200 || status > 299) throw apiErrorFromResponse(status);
    await shareFile(copy, { mimeType });
  } catch (error) {
    throw error instanceof DownloadError ? networkError() : error;
  } finally {
    await removeSharedFile(copy);
  }
}
