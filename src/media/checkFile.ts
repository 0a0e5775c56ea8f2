import { fileSize } from '@/platform/files/files';
import { readPdfInfo } from './pdfInfo';
import type { PickedFile, UploaderFile } from './picked';
import { MAX_UPLOAD_BYTES } from './prepare';

/** A chosen file as the uploader takes it, or why it can't be used. */
export async function checkFile(file: PickedFile): Promise<UploaderFile | 'too-large' | 'unusable'> {
  const size = file.size ?? (await fileSize(file.uri)) ?? 0;
  if (size > MAX_UPLOAD_BYTES) return 'too-large';
  if (size === 0) return 'unusable';
  if (file.mimeType.startsWith('image/')) return file;
  if (file.mimeType !== 'application/pdf') return 'unusable';
  const { valid, pageCount } = await readPdfInfo(file.uri, size);
  return valid ? { ...file, size, pageCount } : 'unusable';
}
