import { type DocumentType, shouldConvertToPdf } from '@/media/documentTypes';
import type { PickedImage, UploaderFile } from '@/media/picked';

/** One row of the list of what has been added. Indexes are places in the pages or in the files. */
export type UploaderEntry =
  | { kind: 'scan'; key: string; pages: PickedImage[] }
  | { kind: 'image'; key: string; index: number; image: PickedImage }
  | { kind: 'file'; key: string; index: number; file: UploaderFile };

/** The pages of a paper are one entry, as they become one PDF; photos and files are one each. */
export function entriesOf(docType: DocumentType | null, pages: PickedImage[], files: UploaderFile[]): UploaderEntry[] {
  const isScan = docType !== null && shouldConvertToPdf(docType) && pages.length > 0;
  return [
    ...(isScan
      ? [{ kind: 'scan' as const, key: 'scan', pages }]
      : pages.map((image, index) => ({ kind: 'image' as const, key: `img-${index}`, index, image }))),
    ...files.map((file, index) => ({ kind: 'file' as const, key: `file-${index}-${file.uri}`, index, file })),
  ];
}

export const without = <Item>(list: Item[], index: number): Item[] => list.filter((_, place) => place !== index);

/** Takes an element out and puts it in at another place; places outside the list change nothing. */
export function movePage<Page>(list: Page[], from: number, to: number): Page[] {
  const moved = list[from];
  if (from === to || moved === undefined || !(to in list)) return list;
  const others = without(list, from);
  return [...others.slice(0, to), moved, ...others.slice(to)];
}
