import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location';
import type { Place, Position } from '../places';
import { withTimeLimit } from '../timeLimit';
import { fromOtherApp } from './otherApp';

/** Whether the app may read the position while it is open; the user is asked only with `ask`. */
export async function positionAccess({ ask }: { ask: boolean }): Promise<boolean> {
  try {
    if ((await getForegroundPermissionsAsync()).granted) return true;
    return ask && (await fromOtherApp(requestForegroundPermissionsAsync)).granted;
  } catch {
    return false;
  }
}

function fromLocation({ coords, timestamp }: LocationObject): Position {
  return { lat: coords.latitude, lng: coords.longitude, accuracy: coords.accuracy, at: timestamp };
}

/** Null when there is no position in time. */
export async function currentPosition(options: {
  accuracy: 'balanced' | 'high';
  timeoutMs: number;
}): Promise<Position | null> {
  const accuracy = options.accuracy === 'high' ? Accuracy.High : Accuracy.Balanced;
  const location = await withTimeLimit(getCurrentPositionAsync({ accuracy }), options.timeoutMs);
  return location && fromLocation(location);
}

/** The address of a point, or null when the phone finds none. */
export async function describePlace(lat: number, lng: number): Promise<Place | null> {
  try {
    const [found] = await reverseGeocodeAsync({ latitude: lat, longitude: lng });
    if (!found) return null;
    const { name, streetNumber, street, city, subregion, region } = found;
    return { name, streetNumber, street, city, subregion, region };
  } catch {
    return null;
  }
}
