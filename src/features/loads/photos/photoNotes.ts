import type { Translate } from '@/i18n/i18n';
import { formatDate } from '@/kit';
import { formatCoordinates, formatPlaceTime } from './captureTexts';
import type { PhotoTile } from './photoTiles';

/** Which photo it is, and whether the office has it: "2 of 5 · Mar 3, 2026". */
export function photoState(tile: PhotoTile, position: number, total: number, t: Translate, language: string): string {
  const counter = t('loads.photos.counter', { n: position + 1, total });
  if (tile.queued) return `${counter} · ${t('loads.photos.queued')}`;
  return tile.uploadedAt ? `${counter} · ${formatDate(tile.uploadedAt, language)}` : counter;
}

/** The lines about when and where a photo was taken. */
export function captureNotes({ capture, queued }: PhotoTile, t: Translate, language: string): string[] {
  if (!capture) return [];
  const { capturedAt, lat, lng, accuracyM, address, fromGallery } = capture;
  const accuracy = accuracyM === null ? '' : ` ±${accuracyM} m`;
  const isPlaced = lat !== null && lng !== null;
  // The phone may still look for the place of a photo that has just been taken.
  const isLookedFor = queued && !fromGallery;
  return [
    capturedAt && formatPlaceTime(capturedAt, language),
    isPlaced ? formatCoordinates(lat, lng) + accuracy : !isLookedFor && t('loads.photos.noLocation'),
    address.join(', '),
    fromGallery && t('loads.photos.fromGallery'),
  ].flatMap((line) => line || []);
}
