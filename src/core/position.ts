import { currentPosition, describePlace, positionAccess } from '@/platform/device/position';
import type { Place, Position, PositionRequest } from '@/platform/places';
import { withTimeLimit } from '@/platform/timeLimit';
import { whileSignedIn } from './api/signIn';

const ADDRESS_MS = 6_000;

/**
 * Where the phone is, for whoever asks: a user who has signed out meanwhile gets no answer. Null when they refuse the
 * permission, or haven't given it and aren't asked; an error when there is no position in time.
 */
export async function positionHere(request: PositionRequest, { ask = true } = {}): Promise<Position | null> {
  if (!(await whileSignedIn(positionAccess({ ask })))) return null;
  const position = await whileSignedIn(currentPosition(request));
  if (!position) throw new Error('The phone found no position in time.');
  return position;
}

/** The address of a point, or null when there is none to be had in time. */
export const placeAt = ({ lat, lng }: Pick<Position, 'lat' | 'lng'>): Promise<Place | null> =>
  whileSignedIn(withTimeLimit(describePlace(lat, lng), ADDRESS_MS));
