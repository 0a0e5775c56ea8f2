/*
 * Tests readExif on JPEG beginnings that are built byte by byte, in both byte orders. The builder
 * lays out a main list that points to one for details and one for the place, as the reader expects
 * to follow them. The cases cover a full reading, unusable fractions, and files that are cut
 * short, damaged or of another kind.
 */
import { readExif } from './exif';

/**
 * Type 2 takes a text with its closing zero, 3 and 4 a whole number, 5 a row of fractions as top
 * and bottom.
 */
type Entry = [tag: number, type: 2 | 3 | 4 | 5, value: string | number | [number, number][]];

/** Writes a JPEG's beginning with one list of entries for each of the three blocks. */
function jpeg(little: boolean, main: Entry[], details: Entry[], gps: Entry[]): Uint8Array {
  const bytes = new Uint8Array(2000);
  const view = new DataView(bytes.buffer);
  view.setUint16(0, 0xffd8);
  // A block that other programs write first and that a reader has to step over.
  view.setUint32(2, 0xffe00004);
  // The first block's length of 4 counts its own two bytes, so the next marker lies at 2 + 2 + 4 =
  // 8.
  const app1 = 8;
  view.setUint16(app1, 0xffe1);
  view.setUint16(app1 + 2, 1900);
  view.setUint32(app1 + 4, 0x45786966);
  const tiff = app1 + 10;
  view.setUint16(tiff, little ? 0x4949 : 0x4d4d);
  view.setUint16(tiff + 2, 42, little);
  view.setUint32(tiff + 4, 8, little);
  // Addresses count from the TIFF header, not from the start of the file. The lists lie at 8, 200
  // and 400, and values too long for their entry from 800 on.
  let free = 800;
  const writeFolder = (at: number, entries: Entry[]) => {
    view.setUint16(tiff + at, entries.length, little);
    entries.forEach(([tag, type, value], index) => {
      // A list is a two-byte count followed by entries of 12 bytes each.
      const entry = tiff + at + 2 + index * 12;
      view.setUint16(entry, tag, little);
      view.setUint16(entry + 2, type, little);
      view.setUint32(entry + 4, typeof value === 'number' ? 1 : value.length, little);
      if (type === 3) view.setUint16(entry + 8, Number(value), little);
      if (type === 4) view.setUint32(entry + 8, Number(value), little);
      if (typeof value === 'number') return;
      // A value of up to four bytes stands in the entry itself, where otherwise its address would
      // be.
      const isShort = typeof value === 'string' && value.length <= 4;
      const target = isShort ? entry + 8 : tiff + free;
      if (!isShort) view.setUint32(entry + 8, free, little);
      if (typeof value === 'string') {
        for (let i = 0; i < value.length; i++) view.setUint8(target + i, value.charCodeAt(i));
      } else {
        value.forEach(([top, bottom], i) => {
          view.setUint32(target + i * 8, top, little);
          view.setUint32(target + i * 8 + 4, bottom, little);
        });
      }
      // 40 bytes are enough for the longest values here: 20 for the time, 24 for three fractions.
      if (!isShort) free += 40;
    });
  };
  // Both pointers are of type 4, the type whose numbers the reader hands back for following.
  writeFolder(8, [...main, [34665, 4, 200], [34853, 4, 400]]);
  writeFolder(200, details);
  writeFolder(400, gps);
  return bytes;
}

const details: Entry[] = [
  [36867, 2, '2024:05:01 14:03:09\0'],
  [36881, 2, '-05:00\0'],
];
const gps: Entry[] = [
  [1, 2, 'N\0'],
  [
    2,
    5,
    [
      [41, 1],
      [52, 1],
      [4122, 100],
    ],
  ],
  [3, 2, 'W\0'],
  [
    4,
    5,
    [
      [87, 1],
      [37, 1],
      [0, 1],
    ],
  ],
  [31, 5, [[5, 2]]],
];

describe('readExif', () => {
  it.each([true, false])('reads time, zone and place (low byte first: %s)', (little) => {
    const exif = readExif(jpeg(little, [[274, 3, 6]], details, gps));
    // The latitude is 41 + 52/60 + 41.22/3600 = 41.878117. The positioning error is not converted
    // and stays the text '5/2'.
    expect(exif).toEqual({
      Orientation: 6,
      DateTimeOriginal: '2024:05:01 14:03:09',
      OffsetTimeOriginal: '-05:00',
      GPSLatitudeRef: 'N',
      GPSLatitude: expect.closeTo(41.878117, 6),
      GPSLongitudeRef: 'W',
      GPSLongitude: expect.closeTo(87.616667, 6),
      GPSHPositioningError: '5/2',
    });
  });

  it('gives no place when its numbers are unusable', () => {
    // A bottom of 0 makes the fraction NaN, so the latitude is dropped while time and zone remain.
    const exif = readExif(
      jpeg(true, [], details, [
        [
          2,
          5,
          [
            [41, 0],
            [0, 0],
            [0, 0],
          ],
        ],
      ]),
    );
    expect(exif).toEqual({ DateTimeOriginal: '2024:05:01 14:03:09', OffsetTimeOriginal: '-05:00' });
  });

  it('survives files that are cut short, damaged or no JPEG at all', () => {
    const whole = jpeg(true, [], details, gps);
    // slice copies the bytes, so the buffer itself ends at the cut and a read beyond it raises the
    // RangeError that the reader catches.
    for (let length = 0; length < whole.length; length += 7)
      expect(() => readExif(whole.slice(0, length))).not.toThrow();
    // The first 21 bytes stay, so the block is still found. Byte 24 belongs to the main list's
    // address, which turns from 8 into 16,711,688, far outside the file.
    const looping = whole.map((byte, index) => (index > 20 && index % 3 === 0 ? 0xff : byte));
    expect(() => readExif(looping)).not.toThrow();
    expect(readExif(new TextEncoder().encode('%PDF-1.7 and more'))).toBeNull();
  });
});
