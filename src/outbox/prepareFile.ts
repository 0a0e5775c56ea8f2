import { shouldConvertToPdf } from '@/media/documentTypes';
import { imagesToPdf } from '@/media/imagesToPdf';
import { makeFile, makeImage, type PreparedFile, persistForUpload } from '@/media/prepare';
import { fileExists } from '@/platform/files/files';
import { MissingFileError } from '@/platform/network/formParts';
import type { UnpreparedItem } from './items';

/** Makes the next file of an entry. The pages of a paper become one PDF; whatever was chosen as a file stays one. */
export async function prepareFile(item: UnpreparedItem): Promise<PreparedFile> {
  const [{ mimeType, ...picture }] = item.unprepared;
  if (mimeType) {
    // Its form may have gone, with what it held.
    if (!(await fileExists(picture.uri))) throw new MissingFileError(picture.uri);
    return makeFile({ uri: picture.uri, name: picture.fileName ?? 'document', mimeType });
  }
  if (item.kind !== 'document' || !shouldConvertToPdf(item.docType)) return makeImage(picture);
  const paper = await imagesToPdf([...item.unprepared], `${item.docType}-${item.createdAt}`);
  return { ...(await persistForUpload(paper.uri, paper.name)), mimeType: paper.mimeType };
}
