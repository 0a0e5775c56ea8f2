/*
 * Answers position questions through the browser's geolocation, while the description of a place
 * comes from the simulator. Both the permission question and the reading of a position go through
 * `ask`, which turns the callbacks into a promise.
 */
import type { Place, Position, PositionRequest } from '../places';
import { simulator } from '../simulator.web';
import { withTimeLimit } from '../timeLimit';

function ask(options: PositionOptions): Promise<GeolocationPosition> {
  return new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject, options));
}

function fromBrowser({ coords, timestamp }: GeolocationPosition): Position {
  return { lat: coords.latitude, lng: coords.longitude, accuracy: coords.accuracy, at: timestamp };
}

export async function positionAccess(options: { ask: boolean }): Promise<boolean> {
  if (!('geolocation' in navigator)) return false;
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  // Only 'prompt' leaves something to ask; a decision already made is returned without a question.
  if (state !== 'prompt') return state === 'granted';
  if (!options.ask) return false;
  try {
    // A browser asks its user only when a position is wanted.
    await ask({ maximumAge: Number.POSITIVE_INFINITY, timeout: 60_000 });
    return true;
  } catch {
    // The request can also fail for want of a position after the user agreed, so the permission is
    // read again.
    return (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted';
  }
}

export async function currentPosition(options: PositionRequest): Promise<Position | null> {
  // The browser's own timeout doesn't count the time that its permission question stays open; the
  // limit around the request starts at once.
  const request = ask({ enableHighAccuracy: options.accuracy === 'high', timeout: options.timeoutMs });
  const position = await withTimeLimit(request, options.timeoutMs);
  return position && fromBrowser(position);
}

export async function describePlace(_lat: number, _lng: number): Promise<Place | null> {
  return simulator.place;
}
