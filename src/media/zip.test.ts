/*
 * Builds a small archive and reads it back from its end: the end record leads to the directory,
 * and each directory entry to its file.
 */
import { zipOf } from './zip';

const bytesOf = (text: string) => new TextEncoder().encode(text);

test('each file is found from the archive’s directory, with its name, its bytes and their checksum', () => {
  const archive = zipOf([
    { name: 'Título.pdf', bytes: bytesOf('123456789') },
    { name: 'b.jpg', bytes: bytesOf('a') },
  ]);
  const view = new DataView(archive.buffer);
  const short = (at: number) => view.getUint16(at, true);
  const long = (at: number) => view.getUint32(at, true);
  const text = (at: number, length: number) => Buffer.from(archive.slice(at, at + length)).toString();

  // Without a comment the end record is 22 bytes long, so it starts that far before the end.
  const end = archive.length - 22;
  const found = [];
  // An entry is 46 bytes and its name in UTF-8: `Título.pdf` takes 11 bytes, so the next entry
  // begins 57 further on.
  for (let entry = long(end + 16); entry < end; entry += 46 + short(entry + 28)) {
    const header = long(entry + 42);
    const content = text(header + 30 + short(header + 26), long(entry + 20));
    found.push([text(entry + 46, short(entry + 28)), content, long(entry + 16)]);
  }
  expect([text(end, 4), short(end + 10)]).toEqual(['PK\x05\x06', 2]);
  // The published check values of CRC-32.
  expect(found).toEqual([
    ['Título.pdf', '123456789', 0xcbf43926],
    ['b.jpg', 'a', 0xe8b7be43],
  ]);
});
