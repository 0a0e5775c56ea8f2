import { shouldConvertToPdf } from '@/media/documentTypes';
import { imagesToPdf } from '@/media/imagesToPdf';
import { makeFile, makeImage, type PreparedFile, persistForUpload } from '@/media/prepare';
import { fileExists } from '@/platform/files/files';
import { MissingFileError } from '@/platform/network/formParts';
import { withTimeLimit } from '@/platform/timeLimit';
import type { UnpreparedItem } from './items';

/** A PDF keeps its pages in memory until it is finished: with so many of them the next one waits, but not for ever. */
const MOST_PAPERS = 3;
const PAPER_MS = 60_000;
const papers = new Set<Promise<unknown>>();

async function makePaper({ unprepared, docType, createdAt }: UnpreparedItem & { kind: 'document' }) {
  if (papers.size >= MOST_PAPERS) await Promise.race(papers);
  const paper = imagesToPdf([...unprepared], `${docType}-${createdAt}`);
  // Some are never finished, and each "Retry" would take another place from the papers that come later.
  const place: Promise<unknown> = withTimeLimit(paper, PAPER_MS).then(() => papers.delete(place));
  papers.add(place);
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
