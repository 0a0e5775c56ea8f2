import { FileMode } from 'expo-file-system';
import { phoneFile } from './phoneFile';

/** How a file begins, and what then stands at its end. Some cameras write a few notes of their own behind that. */
const ENDS: [beginning: string, end: string][] = [
  ['\xff\xd8', '\xff\xd9'],
  ['\x89PNG', 'IEND'],
  ['%PDF', '%%EOF'],
];
const END_BYTES = 0x4000;

const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes);

function readBothEnds(uri: string): [string, string] {
  const file = phoneFile(uri).open(FileMode.ReadOnly);
  try {
    const beginning = textOf(file.readBytes(4));
    file.offset = Math.max(0, (file.size ?? 0) - END_BYTES);
    return [beginning, textOf(file.readBytes(END_BYTES))];
  } finally {
    file.close();
  }
}

/** Whether a picture or a PDF was written to its end. Of any other kind it only tells that the file isn't empty. */
export function isWhole(uri: string): boolean {
  const [beginning, end] = readBothEnds(uri);
  const mark = ENDS.find(([start]) => beginning.startsWith(start))?.[1] ?? '';
  return beginning !== '' && end.includes(mark);
}

export const cutOff = (): Error => new Error('No space left: the file was cut off.');

/**
 * Gives a new file's address back if the file is whole, and throws if not: on a full phone, what makes the pictures and
 * PDFs writes as much as fits and reports success.
 */
export function wholeFile(uri: string): string {
  if (isWhole(uri)) return uri;
  phoneFile(uri).delete();
  throw cutOff();
}
