import { UploadType } from 'expo-file-system';
import { phoneFile } from '../files/phoneFile';
import { superviseUpload, type UploadAnswer, UploadError, type UploadRequest } from './transfer';

export { type UploadAnswer, UploadError, type UploadRequest } from './transfer';

/**
 * Sends one file as a part of a multipart form, straight from its place on the phone. Every answer of the server
 * is a result, whatever its status. The part's file name is the name under which the phone keeps the file.
 */
export function startUpload(request: UploadRequest): Promise<UploadAnswer> {
  const { url, method = 'POST', headers, file, fields } = request;
  return superviseUpload(request, async (report) => {
    const stored = phoneFile(file.uri);
    if (!stored.exists) throw new UploadError('missing-file');
    const task = stored.createUploadTask(url, {
      httpMethod: method,
      uploadType: UploadType.MULTIPART,
      headers,
      fieldName: file.field,
      mimeType: file.mimeType,
      parameters: Object.fromEntries(fields),
      onProgress: ({ bytesSent, totalBytes }) => report(totalBytes > 0 ? bytesSent / totalBytes : 0),
    });
    return { answer: task.uploadAsync(), abort: () => task.cancel() };
  });
}
