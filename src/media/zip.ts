const CRC_TABLE = Int32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc;
});

function crc32(bytes: Uint8Array): number {
  let crc = -1;
  // By index: an iterator over megabytes is many times slower on the phone's engine.
  for (let at = 0; at < bytes.length; at++) crc = (CRC_TABLE[(crc ^ (bytes[at] ?? 0)) & 0xff] ?? 0) ^ (crc >>> 8);
  return ~crc >>> 0;
}

/** Little-endian, as everything in the format. */
const u16 = (value: number) => [value & 0xff, (value >>> 8) & 0xff];
const u32 = (value: number) => [...u16(value), ...u16(value >>> 16)];

/** How the parts of an archive begin. */
const FILE_HEADER = u32(0x04034b50);
const DIRECTORY_ENTRY = u32(0x02014b50);
const DIRECTORY_END = u32(0x06054b50);

const VERSION = u16(20);
const UTF8_NAMES = u16(0x800);
const UNCOMPRESSED = u16(0);

/** A ZIP archive of the files as they are: pictures and PDFs are compressed already. */
export function zipOf(files: { name: string; bytes: Uint8Array }[], now = new Date()): Uint8Array {
  const time = u16((now.getHours() << 11) | (now.getMinutes() << 5));
  const day = u16(((now.getFullYear() - 1980) << 9) | ((now.getMonth() + 1) << 5) | now.getDate());
  const pieces: [offset: number, bytes: ArrayLike<number>][] = [];
  const directory: number[] = [];
  let size = 0;
  const append = (bytes: ArrayLike<number>) => {
    pieces.push([size, bytes]);
    size += bytes.length;
  };

  for (const { name, bytes } of files) {
    const title = [...new TextEncoder().encode(name)];
    const sizes = [u32(bytes.length), u32(bytes.length), u16(title.length), u16(0)].flat();
    const facts = [VERSION, UTF8_NAMES, UNCOMPRESSED, time, day, u32(crc32(bytes)), sizes].flat();
    // No comment, the first disk, no attributes; then where the file's own header lies.
    directory.push(...[DIRECTORY_ENTRY, VERSION, facts, u16(0), u16(0), u16(0), u32(0), u32(size), title].flat());
    append([FILE_HEADER, facts, title].flat());
    append(bytes);
  }
  const count = u16(files.length);
  append([directory, DIRECTORY_END, u16(0), u16(0), count, count, u32(directory.length), u32(size), u16(0)].flat());

  const archive = new Uint8Array(size);
  for (const [offset, bytes] of pieces) archive.set(bytes, offset);
  return archive;
}
