import { shouldConvertToPdf } from '@/media/documentTypes';
import { imagesToPdf } from '@/media/imagesToPdf';
import { makeFile, makeImage, type PreparedFile, persistForUpload } from '@/media/prepare';
import { fileExists } from '@/platform/files/files';
import { MissingFileError } from '@/platform/network/formParts';
import type { UnpreparedItem } from './items';

/** A PDF that is never finished keeps its pages in memory: the phone takes so many of them at once. */
const MOST_PAPERS = 3;
const papers = new Set<Promise<unknown>>();

async function makePaper({ unprepared, docType, createdAt }: UnpreparedItem & { kind: 'document' }) {
  while (papers.size >= MOST_PAPERS) await Promise.race(papers);
  const paper = imagesToPdf([...unprepared], `${docType}-${createdAt}`);
  const end = () => void papers.delete(over);
  const over = paper.then(end, end);
  papers.add(over);
  return paper;
}

/** Makes the next file of an entry. The pages of a paper become one PDF; whatever was chosen as a file stays one. */
export async function prepareFile(item: UnpreparedItem): Promise<PreparedFile> {
  const [{ mimeType, ...picture }] = item.unprepared;
  if (mimeType) {
    // Its form may have gone, with what it held.
    if (!(await fileExists(picture.uri))) throw new MissingFileError(picture.uri);
    return makeFile({ uri: picture.uri, name: picture.fileName ?? 'document', mimeType });
  }
  if (item.kind !== 'document' || !shouldConvertToPdf(item.docType)) return makeImage(picture);
  const paper = await makePaper(item);
  return { ...(await persistForUpload(paper.uri, paper.name)), mimeType: paper.mimeType };
}
