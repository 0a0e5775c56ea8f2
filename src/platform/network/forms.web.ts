/*
 * Builds a multipart form for the browser: text parts go in as they are, and a file part's content
 * is first looked up by its uri.
 */
import { findFile } from '../files/fileStore.web';
import { type FormPart, MissingFileError } from './formParts';

export { type FormPart, MissingFileError } from './formParts';

export async function buildForm(parts: FormPart[]): Promise<FormData> {
  const form = new FormData();
  for (const part of parts) {
    if ('value' in part) {
      form.append(part.name, part.value);
      continue;
    }
    const { uri, name, mimeType } = part.file;
    const content = await findFile(uri);
    // One missing file rejects the whole form.
    if (!content) throw new MissingFileError(uri);
    form.append(part.name, new File([content], name, { type: mimeType }));
  }
  return form;
}
