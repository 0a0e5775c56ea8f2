import { whileSignedIn } from '@/core/api/signIn';
import { followLink } from '@/core/links/followLink';
import { directionsLink } from '@/core/links/mapLinks';
import { positionHere } from '@/core/position';
import { showUnstored } from '@/core/session/showPhoneFull';
import { t } from '@/i18n/i18n';
import { copyFile, deleteFile } from '@/platform/files/files';
import type { Position } from '@/platform/places';
import { showDialog } from '@/platform/ui/dialogs';
import type { ParkingPin } from './pins';
import { renewReminder, replaceReminder } from './reminder';
import { clearActivePin, loadParking, photoFolder, setActivePin, useParkingState } from './store';

const POSITION_MS = 20_000;

export type NewPin = {
  note?: string;
  photoUri?: string | null;
  /** None for 0. */
  reminderHours?: number;
  label?: string;
  /** Aborted when the user discards it while it is on its way. */
  signal?: AbortSignal;
};

/** The way back to the truck. */
export const parkingMapsUrl = ({ latitude, longitude }: ParkingPin): string =>
  directionsLink({ lat: latitude, lng: longitude });

const textOrNull = (text = '') => text.trim() || null;

/** Drops a pin where the phone is. Null when the user has discarded it, or when it couldn't, which they have been told. */
async function capture(entries: NewPin = {}): Promise<ParkingPin | null> {
  let position: Position | null = null;
  try {
    position = await positionHere({ accuracy: 'balanced', timeoutMs: POSITION_MS });
    if (entries.signal?.aborted) return null;
    if (position) return await dropPin(position, entries);
    showDialog({ title: t('parking.permTitle'), message: t('parking.permBody') });
  } catch (failure) {
    if (entries.signal?.aborted) return null;
    if (position) showUnstored(failure, { title: t('parking.failedTitle') });
    else showDialog({ title: t('parking.failedTitle'), message: t('parking.failedBody') });
  }
  return null;
}

async function dropPin(
  { lat, lng }: Position,
  { note, photoUri, reminderHours = 0, label, signal }: NewPin,
): Promise<ParkingPin | null> {
  const now = new Date();
  const id = `pin-${now.getTime()}`;
  const pin: ParkingPin = {
    id,
    latitude: lat,
    longitude: lng,
    label: textOrNull(label),
    note: textOrNull(note),
    photoUri: photoUri ? await whileSignedIn(keepPhoto(photoUri, id)) : null,
    createdAt: now.toISOString(),
    reminderAt: await whileSignedIn(replaceReminder(reminderHours)),
  };
  const takeBack = () => {
    if (pin.photoUri) void deleteFile(pin.photoUri);
    void renewReminder(loadParking().active);
  };
  if (signal?.aborted) {
    takeBack();
    return null;
  }
  try {
    setActivePin(pin);
  } catch (failure) {
    // A full phone keeps the earlier pin, and so its reminder.
    takeBack();
    throw failure;
  }
  return pin;
}

/** The system may delete what the camera and the picker give. */
async function keepPhoto(picked: string, name: string): Promise<string> {
  const kept = `${photoFolder}${name}.jpg`;
  await copyFile(picked, kept);
  return kept;
}

async function clear(): Promise<void> {
  try {
    clearActivePin();
  } catch (failure) {
    return showUnstored(failure, { title: t('common.error') });
  }
  await replaceReminder(0);
}

const navigate = (pin: ParkingPin): Promise<void> => followLink(parkingMapsUrl(pin));

export const useParking = () => ({ state: useParkingState(), capture, clear, navigate });
