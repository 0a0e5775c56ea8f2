import type { QueueItem } from '@/outbox/items';
import { pickFiles } from '../documents/loadFiles';
import { isDeliveryShot, isPickupShot } from '../documents/photoShots';
import type { Load, LoadDocument } from '../records';

/** The two sets that a load's photos are sorted into. */
export type PhotoBucket = 'pickup' | 'delivery';

/** Where and when a photo was taken. */
export type PhotoCapture = {
  /** The clock where it was taken. */
  capturedAt: string | null;
  lat: number | null;
  lng: number | null;
  accuracyM: number | null;
  address: string[];
  fromGallery: boolean;
};

export type PhotoTile = {
  key: string;
  /** A file on the phone while it is queued, the server's address of it afterwards. */
  uri: string;
  queued: boolean;
  uploadedAt: string | null;
  capture: PhotoCapture | null;
};

const BELONGS = { pickup: isPickupShot, delivery: isDeliveryShot };

/** What waits in the outbox comes first, then what the server has, the newest first. */
export function bucketPhotos(
  bucket: PhotoBucket,
  load: Pick<Load, 'ulid' | 'documents'>,
  items: readonly QueueItem[],
): PhotoTile[] {
  const { queued, documents } = pickFiles(load, items, BELONGS[bucket]);
  return [...queued.flatMap(queuedTile), ...documents.flatMap(uploadedTile).reverse()];
}

function queuedTile(item: QueueItem<'document'>): PhotoTile[] {
  const { id: key, fileUri: uri } = item;
  if (!uri) return [];
  const capture = captureOf({
    capturedAt: item.capturedAt,
    lat: item.lat,
    lng: item.lng,
    accuracyM: item.accuracyM,
    fromGallery: item.captureSource === 'gallery',
    address: [item.addressLine, item.city, item.county, item.region],
  });
  return [{ key, uri, queued: true, uploadedAt: null, capture }];
}

function uploadedTile(document: LoadDocument): PhotoTile[] {
  const { ulid, url: uri } = document;
  if (!uri) return [];
  const capture = captureOf({
    capturedAt: document.captured_at,
    lat: document.lat,
    lng: document.lng,
    accuracyM: document.accuracy_m,
    fromGallery: document.capture_source === 'gallery',
    address: [document.address_line, document.city, document.county, document.state],
  });
  return [{ key: ulid || uri, uri, queued: false, uploadedAt: document.uploaded_at ?? null, capture }];
}

type Taken = {
  capturedAt?: string | null | undefined;
  lat?: number | null | undefined;
  lng?: number | null | undefined;
  accuracyM?: number | null | undefined;
  address: (string | null | undefined)[];
  fromGallery: boolean;
};

/** Nothing for a photo that says neither when nor where it was taken. */
function captureOf({ capturedAt, lat, lng, accuracyM, address, fromGallery }: Taken): PhotoCapture | null {
  if (!capturedAt && typeof lat !== 'number' && !fromGallery) return null;
  return {
    capturedAt: capturedAt || null,
    lat: lat ?? null,
    lng: lng ?? null,
    accuracyM: accuracyM ?? null,
    address: address.flatMap((part) => (part?.trim() ? part : [])),
    fromGallery,
  };
}
