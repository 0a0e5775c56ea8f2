import { phoneFile } from '../files/phoneFile';
import { type FormPart, MissingFileError } from './formParts';

export { type FormPart, MissingFileError } from './formParts';

/** The phone writes the name into the part's header as it stands; a browser escapes these three. */
const headerSafe = (name: string) => name.replace(/["\r\n]/g, encodeURIComponent);

/** A multipart form for `fetch`, its parts in the given order. Files are read when the form is sent. */
export async function buildForm(parts: FormPart[]): Promise<FormData> {
  const form = new FormData();
  for (const part of parts) {
    if ('value' in part) {
      form.append(headerSafe(part.name), part.value);
      continue;
    }
    const { uri, name, mimeType } = part.file;
    const file = phoneFile(uri);
    if (!file.exists) throw new MissingFileError(uri);
    // The phone's `fetch` refuses the old `{ uri }` parts. It takes any object that can give its bytes.
    const content: Pick<File, 'name' | 'type' | 'bytes'> = { name, type: mimeType, bytes: () => file.bytes() };
    form.append(headerSafe(part.name), content as File);
  }
  return form;
}
