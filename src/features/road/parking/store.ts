import { useSyncExternalStore } from 'react';
import { ownFolder } from '@/core/session/localUserData';
import { deleteFile } from '@/platform/files/files';
import { createListeners } from '@/platform/listeners';
import { kv } from '@/platform/storage/kv';
import { applyClearActive, applyNewPin, NO_PINS, type ParkingPin, type ParkingState } from './pins';

const KEY = 'tarvelo.parking';

/** The system empties neither this folder nor the store. */
export const photoFolder = ownFolder('parking');

const listeners = createListeners();

function parse(text: string | null): ParkingState {
  try {
    return { ...NO_PINS, ...JSON.parse(text || '{}') };
  } catch {
    return NO_PINS;
  }
}

export const loadParking = (): ParkingState => parse(kv.get(KEY));

/** Writes what becomes of the stored pins, and drops the photos of those that are gone. */
function change(apply: (state: ParkingState) => ParkingState): ParkingState {
  const before = loadParking();
  const after = apply(before);
  kv.set(KEY, JSON.stringify(after));
  listeners.notify();
  for (const { id, photoUri } of before.history) {
    if (photoUri && !after.history.some((pin) => pin.id === id)) void deleteFile(photoUri);
  }
  return after;
}

export const setActivePin = (pin: ParkingPin): ParkingState => change((state) => applyNewPin(state, pin));
export const clearActivePin = (): ParkingState => change(applyClearActive);

/** The stored pins, drawn again whoever changes them. */
export const useParkingState = (): ParkingState => parse(useSyncExternalStore(listeners.subscribe, () => kv.get(KEY)));
