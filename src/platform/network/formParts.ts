/**
 * The parts of a form, either text or a file; `buildForm` tells them apart by `value`.
 */
export type FormPart =
  { name: string; value: string } | { name: string; file: { uri: string; name: string; mimeType: string } };

export class MissingFileError extends Error {
  override name = 'MissingFileError';
  constructor(readonly uri: string) {
    super('A file that belongs to this form is gone.');
  }
}
