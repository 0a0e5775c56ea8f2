import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location';
import type { Place, Position, PositionRequest } from '../places';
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
export async function currentPosition({
  accuracy,
  timeoutMs,
  unasked = false,
}: PositionRequest): Promise<Position | null> {
  const request = getCurrentPositionAsync({
    accuracy: accuracy === 'high' ? Accuracy.High : Accuracy.Balanced,
    mayShowUserSettingsDialog: !unasked,
  });
  const location = await withTimeLimit(request, timeoutMs);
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
