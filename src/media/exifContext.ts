import { isRecord } from '@/core/api/json';
import { aheadOfUtc, withOffset } from './localIso';
import type { CaptureContext } from './picked';

type Tags = Record<string, unknown>;

/** What a library picture tells about itself, in either of the two layouts that phones use. */
export function contextFromExif(exif?: Tags | null): CaptureContext {
  if (!exif) return { captureSource: 'gallery' };
  const gps = isRecord(exif['{GPS}']) ? exif['{GPS}'] : {};
  const details = isRecord(exif['{Exif}']) ? exif['{Exif}'] : {};
  const capturedAt = timeOf(
    details.DateTimeOriginal ?? exif.DateTimeOriginal ?? exif.DateTime,
    details.OffsetTimeOriginal ?? exif.OffsetTimeOriginal ?? exif.OffsetTime,
  );
  return {
    ...pointOf(
      signed(degrees(gps.Latitude ?? exif.GPSLatitude), gps.LatitudeRef ?? exif.GPSLatitudeRef, 'S'),
      signed(degrees(gps.Longitude ?? exif.GPSLongitude), gps.LongitudeRef ?? exif.GPSLongitudeRef, 'W'),
      readNumber(gps.HPositioningError ?? exif.GPSHPositioningError),
    ),
    ...(capturedAt && { capturedAt }),
    captureSource: 'gallery',
  };
}

function pointOf(lat: number | null, lng: number | null, accuracy: number | null) {
  if (lat === null || lng === null || Math.abs(lat) > 90 || Math.abs(lng) > 180) return {};
  // Cameras without a fix write two zeros.
  if (lat === 0 && lng === 0) return {};
  return { lat, lng, ...(accuracy !== null && { accuracyM: Math.round(accuracy) }) };
}

const signed = (value: number | null, reference: unknown, negative: 'S' | 'W') =>
  value !== null && typeof reference === 'string' && reference.toUpperCase().startsWith(negative)
    ? -Math.abs(value)
    : value;

/** One coordinate: a number, a text, a fraction, or degrees, minutes and seconds as a list or a text with commas. */
export function degrees(value: unknown): number | null {
  const given = Array.isArray(value) ? value.join(',') : value;
  const plain = readNumber(given);
  if (plain !== null || typeof given !== 'string') return plain;
  const parts = given.split(',').map(readNumber);
  const [whole, minutes, seconds] = parts;
  if (parts.length !== 3 || whole == null || minutes == null || seconds == null) return null;
  return whole + minutes / 60 + seconds / 3600;
}

/** A number, also written as a text or as a fraction such as "5/2". */
function readNumber(value: unknown): number | null {
  const text = typeof value === 'string' ? value.trim() : value;
  if (text === '' || (typeof text !== 'string' && typeof text !== 'number')) return null;
  const fraction = /^(-?\d*\.?\d+)\/(\d*\.?\d+)$/.exec(String(text));
  const number = fraction ? Number(fraction[1]) / Number(fraction[2]) : Number(text);
  return Number.isFinite(number) ? number : null;
}

const EXIF_TIME = /^(\d{4}):(\d{2}):(\d{2})[ T](\d{2}):(\d{2}):(\d{2})/;

function timeOf(time: unknown, offset: unknown): string | null {
  const found = typeof time === 'string' ? EXIF_TIME.exec(time) : null;
  if (!found) return null;
  const [year = 0, month = 0, day = 0, hours = 0, minutes = 0, seconds = 0] = found.slice(1).map(Number);
  const written = `${found.slice(1, 4).join('-')}T${found.slice(4).join(':')}`;
  const clock = Date.UTC(year, month - 1, day, hours, minutes, seconds);
  // A month 13 or a 30 February rolls over into another date.
  if (!new Date(clock).toISOString().startsWith(written)) return null;
  if (typeof offset === 'string' && /^[+-]\d{2}:\d{2}$/.test(offset)) return written + offset;
  // Read as UTC, the time is hours off, perhaps across a change of the clocks: so the offset is asked for twice.
  return withOffset(clock, aheadOfUtc(clock - aheadOfUtc(clock)));
}
