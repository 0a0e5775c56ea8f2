/*
 * Gives each picture a context in two stages: `known` can be used at once, and `ready` settles
 * when the lookups are over. A new picture waits for the position and then its address, while a
 * library picture brings its coordinates along. Both paths end in `withAddress`.
 */
import { currentPosition, positionAccess } from '@/platform/device/position';
import { contextFromExif } from './exifContext';
import { localIso } from './localIso';
import { type Capture, type CaptureContext, captureOf } from './picked';
import { type PlaceFields, reverseGeocode } from './reverseGeocode';

type Fix = Pick<CaptureContext, 'lat' | 'lng' | 'accuracyM'>;

const POSITION_MS = 12_000;

/** For a picture that has just been taken: position and address follow. */
export function captureNow(): Capture {
  // Read before any waiting, so a slow position can't delay the time.
  const known: CaptureContext = { capturedAt: localIso(new Date()), captureSource: 'camera' };
  return captureOf(
    known,
    currentFix().then((fix) => withAddress({ ...fix, ...known })),
  );
}

/** For a picture from the library, which keeps its own place and time: the address follows. */
export function captureFromExif(exif?: Record<string, unknown> | null): Capture {
  const known = contextFromExif(exif);
  return captureOf(known, withAddress(known));
}

async function currentFix(): Promise<Fix> {
  try {
    if (!(await positionAccess({ ask: true }))) return {};
    const position = await currentPosition({ accuracy: 'high', timeoutMs: POSITION_MS, unasked: true });
    if (!position) return {};
    const { lat, lng, accuracy } = position;
    return { lat, lng, ...(Number.isFinite(accuracy) && { accuracyM: Math.round(Number(accuracy)) }) };
  } catch {
    // A failed lookup counts as no place, because `ready` must not reject.
    return {};
  }
}

async function withAddress<Context extends Fix>(context: Context): Promise<Context & PlaceFields> {
  const { lat, lng } = context;
  // Compared with undefined because 0 is a valid coordinate.
  return lat === undefined || lng === undefined ? context : { ...context, ...(await reverseGeocode(lat, lng)) };
}
