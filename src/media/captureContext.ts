import { currentPosition, positionAccess } from '@/platform/device/position';
import { contextFromExif } from './exifContext';
import { localIso } from './localIso';
import type { CaptureContext } from './picked';
import { type PlaceFields, reverseGeocode } from './reverseGeocode';

type Fix = Pick<CaptureContext, 'lat' | 'lng' | 'accuracyM'>;

const POSITION_MS = 12_000;

/** The context of a picture that has just been taken. Waits for position and address, and never fails. */
export async function captureNow(): Promise<CaptureContext> {
  const capturedAt = localIso(new Date());
  return { ...(await withAddress(await currentFix())), capturedAt, captureSource: 'camera' };
}

/** The context of a picture from the library, which keeps its own place and time. Never fails. */
export async function captureFromExif(exif?: Record<string, unknown> | null): Promise<CaptureContext> {
  return withAddress(contextFromExif(exif));
}

async function currentFix(): Promise<Fix> {
  try {
    if (!(await positionAccess({ ask: true }))) return {};
    const position = await currentPosition({ accuracy: 'high', timeoutMs: POSITION_MS, unasked: true });
    if (!position) return {};
    const { lat, lng, accuracy } = position;
    return { lat, lng, ...(Number.isFinite(accuracy) && { accuracyM: Math.round(Number(accuracy)) }) };
  } catch {
    return {};
  }
}

async function withAddress<Context extends Fix>(context: Context): Promise<Context & PlaceFields> {
  const { lat, lng } = context;
  return lat === undefined || lng === undefined ? context : { ...context, ...(await reverseGeocode(lat, lng)) };
}
