/** Tags that are read from a JPEG: their numbers, with the names that Android's own reader uses. */
type Tags = Record<number, string>;

const MAIN: Tags = { 274: 'Orientation', 306: 'DateTime' };
const DETAILS: Tags = {
  36867: 'DateTimeOriginal',
  36880: 'OffsetTime',
  36881: 'OffsetTimeOriginal',
};
const GPS: Tags = {
  1: 'GPSLatitudeRef',
  2: 'GPSLatitude',
  3: 'GPSLongitudeRef',
  4: 'GPSLongitude',
  31: 'GPSHPositioningError',
};
const DETAILS_POINTER = 34665;
const GPS_POINTER = 34853;

/** The metadata lies in the first segments, each at most 64 KB: this many bytes hold it. */
export const EXIF_BYTES = 131_072;

/** Null when the bytes are no JPEG or carry nothing readable; a damaged block gives what could be read. */
export function readExif(bytes: Uint8Array): Record<string, unknown> | null {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const start = findTiff(view);
  if (start === null) return null;
  const found: Record<string, unknown> = {};
  try {
    readTiff(new DataView(view.buffer, view.byteOffset + start), found);
  } catch (error) {
    // A length or an address in the file points outside it.
    if (!(error instanceof RangeError)) throw error;
  }
  return Object.keys(found).length > 0 ? found : null;
}

/** How the parts of a JPEG begin. */
const JPEG_START = 0xffd8;
const METADATA = 0xffe1;
const PICTURE_DATA = 0xffda;
/** The letters "Exif". */
const EXIF = 0x45786966;

function findTiff(view: DataView): number | null {
  if (view.byteLength < 4 || view.getUint16(0) !== JPEG_START) return null;
  for (let at = 2; at + 10 <= view.byteLength; ) {
    const marker = view.getUint16(at);
    if (marker < 0xff00 || marker === PICTURE_DATA) return null;
    if (marker === METADATA && view.getUint32(at + 4) === EXIF) return at + 10;
    at += 2 + view.getUint16(at + 2);
  }
  return null;
}

function readTiff(tiff: DataView, found: Record<string, unknown>) {
  // The letters "II": each number begins with its lowest byte.
  const little = tiff.getUint16(0) === 0x4949;
  const pointers = readFolder(tiff, little, tiff.getUint32(4, little), MAIN, found);
  const details = pointers[DETAILS_POINTER];
  const gps = pointers[GPS_POINTER];
  if (details !== undefined) readFolder(tiff, little, details, DETAILS, found);
  if (gps === undefined) return;
  readFolder(tiff, little, gps, GPS, found);
  for (const name of ['GPSLatitude', 'GPSLongitude']) {
    const [degrees, minutes = 0, seconds = 0] = String(found[name] ?? '')
      .split(',')
      .map(asNumber);
    if (degrees === undefined || !Number.isFinite(degrees + minutes + seconds)) delete found[name];
    else found[name] = degrees + minutes / 60 + seconds / 3600;
  }
}

function asNumber(rational: string): number {
  const [top, bottom] = rational.split('/').map(Number);
  return top !== undefined && bottom ? top / bottom : Number.NaN;
}

/** Reads a list of entries into `found`. Returns its long whole numbers by tag: some of them point to other lists. */
function readFolder(tiff: DataView, little: boolean, at: number, tags: Tags, found: Record<string, unknown>) {
  const numbers: Record<number, number> = {};
  const count = tiff.getUint16(at, little);
  for (let entry = at + 2; entry < at + 2 + count * 12; entry += 12) {
    const tag = tiff.getUint16(entry, little);
    const type = tiff.getUint16(entry + 2, little);
    if (type === 4) numbers[tag] = tiff.getUint32(entry + 8, little);
    const name = tags[tag];
    if (name) found[name] = readValue(tiff, little, entry, type);
  }
  return numbers;
}

/** The types of TIFF: 2 is a text, 3 and 4 are a short and a long whole number, 5 is a row of fractions. */
function readValue(tiff: DataView, little: boolean, entry: number, type: number): unknown {
  const count = tiff.getUint32(entry + 4, little);
  if (type === 3) return tiff.getUint16(entry + 8, little);
  if (type === 2) {
    const from = count > 4 ? tiff.getUint32(entry + 8, little) : entry + 8;
    const codes = Array.from({ length: Math.min(count, 64) }, (_, index) => tiff.getUint8(from + index));
    return String.fromCharCode(...codes)
      .split('\0')[0]
      ?.trim();
  }
  if (type !== 5) return undefined;
  const from = tiff.getUint32(entry + 8, little);
  return Array.from({ length: Math.min(count, 3) }, (_, index) => {
    const at = from + index * 8;
    return `${tiff.getUint32(at, little)}/${tiff.getUint32(at + 4, little)}`;
  }).join(',');
}
