/*
 * Uploads one stored file with its text fields from a browser. The content is read first, then a
 * multipart form is sent by XMLHttpRequest, whose progress and outcome go to superviseUpload; that
 * one decides when the upload is over.
 */
import { findFile } from '../files/fileStore.web';
import { superviseUpload, type UploadAnswer, UploadError, type UploadRequest } from './transfer';

export { type UploadAnswer, UploadError, type UploadRequest } from './transfer';

/** `fetch` tells nothing about the progress of what it sends; the older request object does. */
export function startUpload(request: UploadRequest): Promise<UploadAnswer> {
  const { url, method = 'POST', headers, file, fields } = request;
  return superviseUpload(request, async (report) => {
    const content = await findFile(file.uri);
    if (!content) throw new UploadError('missing-file');
    const form = new FormData();
    for (const [name, value] of fields) form.append(name, value);
    form.append(file.field, new File([content], file.name, { type: file.mimeType }));

    const http = new XMLHttpRequest();
    const answer = new Promise<UploadAnswer>((resolve, reject) => {
      // A load event comes with any HTTP status, so a 422 resolves too. An abort fires neither
      // handler, and this promise then stays pending.
      http.onload = () => resolve({ status: http.status, body: http.responseText, headers: answerHeaders(http) });
      http.onerror = () => reject(new UploadError('network'));
    });
    http.upload.onprogress = ({ loaded, total }) => report(total > 0 ? loaded / total : 0);
    // Headers can be set only after open and before send.
    http.open(method, url);
    for (const [name, value] of Object.entries(headers)) http.setRequestHeader(name, value);
    http.send(form);
    return { answer, abort: () => http.abort() };
  });
}

function answerHeaders(http: XMLHttpRequest): Record<string, string> {
  const lines = http.getAllResponseHeaders().split('\r\n').filter(Boolean);
  return Object.fromEntries(
    lines.map((line) => {
      // Only the first colon separates, as a value such as a time may hold more. Names are
      // lowercased so that lookups need one spelling.
      const colon = line.indexOf(':');
      return [line.slice(0, colon).toLowerCase(), line.slice(colon + 1).trim()];
    }),
  );
}
