import { fileSize, readBytes, readStart } from '@/platform/files/files';

export type PdfInfo = {
  /** Whether the file begins like a PDF. */
  valid: boolean;
  /** Null when the pages were not counted or could not be found. */
  pageCount: number | null;
};

/** Pages are counted by reading the whole file, so a larger one is accepted without. */
const PAGE_COUNT_MAX_BYTES = 8 * 1024 * 1024;

/** Never rejects: a file that can't be read is not valid. */
export async function readPdfInfo(uri: string, size?: number): Promise<PdfInfo> {
  try {
    if (textOf(await readStart(uri, 8)).slice(0, 4) !== '%PDF') return { valid: false, pageCount: null };
    const bytes = size ?? (await fileSize(uri)) ?? 0;
    if (bytes > PAGE_COUNT_MAX_BYTES) return { valid: true, pageCount: null };
    return { valid: true, pageCount: countPdfPages(await wholeText(uri)) };
  } catch {
    return { valid: false, pageCount: null };
  }
}

const PIECE = 0x8000;

const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes);

/** The bytes as text, one character each. Lets the screen draw in between. */
async function wholeText(uri: string): Promise<string> {
  const bytes = await readBytes(uri);
  const pieces: string[] = [];
  for (let start = 0; start < bytes.length; start += PIECE) {
    pieces.push(textOf(bytes.subarray(start, start + PIECE)));
    if (pieces.length % 16 === 0) await new Promise((resolve) => setTimeout(resolve));
  }
  return pieces.join('');
}

/**
 * The nodes of the page tree carry the number of pages below them, the root the total. A file that hides its tree in
 * compressed parts shows neither nodes nor pages.
 */
export function countPdfPages(text: string): number | null {
  return largestCount(text) || (text.match(/\/Type\s*\/Page(?![A-Za-z])/g)?.length ?? null);
}

/** Reads the text once: a search that looks back and forth would take forever on a file made to that end. */
function largestCount(text: string): number {
  let largest = 0;
  let isNode = false;
  let countBefore: number | null = null;
  for (const [found, digits] of text.matchAll(/>|\/Type\s*\/Pages(?!\w)|\/Count\s+(\d+)/g)) {
    if (found === '>') {
      isNode = false;
      countBefore = null;
    } else if (digits === undefined) {
      largest = Math.max(largest, countBefore ?? 0);
      isNode = true;
      countBefore = null;
    } else {
      if (isNode) largest = Math.max(largest, Number(digits));
      isNode = false;
      countBefore ??= Number(digits);
    }
  }
  return largest;
}
