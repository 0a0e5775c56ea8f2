const FORBIDDEN = '/\\:*?"<>|#%\u007f';
// A name may take 255 bytes on the phone, a letter up to four of them.
const LONGEST = 50;
const LONGEST_ENDING = 10;

/**
 * Makes a plain file name of one that another app, a server or a link chose: it stays in the folder it is put into,
 * also after an address with it has been decoded, and it can stand in a request's header.
 */
export function safeFileName(name: string, fallback = 'file'): string {
  const plain = [...name]
    .map((letter) => (letter < ' ' || FORBIDDEN.includes(letter) ? '_' : letter))
    .join('')
    .replace(/^[.\s]+|[.\s]+$/g, '');
  const ending = plain.match(/\.[^.]+$/)?.[0] ?? '';
  if (ending.length > LONGEST_ENDING) return [...plain].slice(0, LONGEST).join('');
  const stem = plain.slice(0, plain.length - ending.length);
  return [...stem].slice(0, LONGEST).join('') + ending || fallback;
}
