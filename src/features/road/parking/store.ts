import { useSyncExternalStore } from 'react';
import { emptyFolder } from '@/core/session/localUserData';
import { deleteFile, documentFolder } from '@/platform/files/files';
import { createListeners } from '@/platform/listeners';
import { kv } from '@/platform/storage/kv';
import { applyClearActive, applyNewPin, NO_PINS, type ParkingPin, type ParkingState } from './pins';

export const PARKING_KEY = 'tarvelo.parking';

/** The system empties neither this folder nor the store. */
export const photoFolder = `${documentFolder}parking/`;

const listeners = createListeners();

function parse(text: string | null): ParkingState {
  try {
    return { ...NO_PINS, ...JSON.parse(text || '{}') };
  } catch {
    return NO_PINS;
  }
}

export const loadParking = (): ParkingState => parse(kv.get(PARKING_KEY));

function save(state: ParkingState | null) {
  if (state) kv.set(PARKING_KEY, JSON.stringify(state));
  else kv.remove(PARKING_KEY);
  listeners.notify();
}

/** Writes what becomes of the stored pins, and drops the photos of those that are gone. */
function change(apply: (state: ParkingState) => ParkingState): ParkingState {
  const before = loadParking();
  const after = apply(before);
  save(after);
  for (const { id, photoUri } of before.history) {
    if (photoUri && !after.history.some((pin) => pin.id === id)) void deleteFile(photoUri);
  }
  return after;
}

export const setActivePin = (pin: ParkingPin): ParkingState => change((state) => applyNewPin(state, pin));
export const clearActivePin = (): ParkingState => change(applyClearActive);

export async function forgetParking(): Promise<void> {
  save(null);
  await emptyFolder(photoFolder);
}

/** The stored pins, drawn again whoever changes them. */
export const useParkingState = (): ParkingState =>
  parse(useSyncExternalStore(listeners.subscribe, () => kv.get(PARKING_KEY)));
