import { placeAt, positionHere } from '@/core/position';
import type { Translate } from '@/i18n/i18n';
import { joined } from '@/kit';

const POSITION_TIMEOUT_MS = 20_000;

type Spot = { lat: number; lng: number; label: string };

/** Where the user is, or why that is not known. A place without a name is still a place. */
export async function locate(t: Translate): Promise<Spot | 'permission' | 'failed'> {
  const position = await positionHere({ accuracy: 'balanced', timeoutMs: POSITION_TIMEOUT_MS }).catch(
    () => 'failed' as const,
  );
  if (position === 'failed') return position;
  if (!position) return 'permission';
  const place = await placeAt(position);
  const name = joined([place?.city || place?.subregion, place?.region], ', ');
  return { lat: position.lat, lng: position.lng, label: name || t('market.location.current') };
}
