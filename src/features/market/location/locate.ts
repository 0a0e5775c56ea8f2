import type { Translate } from '@/i18n/i18n';
import { joined } from '@/kit';
import { currentPosition, describePlace, positionAccess } from '@/platform/device/position';
import { withTimeLimit } from '@/platform/timeLimit';

const POSITION_TIMEOUT_MS = 20_000;
const NAME_TIMEOUT_MS = 5_000;

type Spot = { lat: number; lng: number; label: string };

/** Where the user is, or why that is not known. A place without a name is still a place. */
export async function locate(t: Translate): Promise<Spot | 'permission' | 'failed'> {
  if (!(await positionAccess({ ask: true }))) return 'permission';
  const position = await currentPosition({ accuracy: 'balanced', timeoutMs: POSITION_TIMEOUT_MS });
  if (!position) return 'failed';
  const { lat, lng } = position;
  const place = await withTimeLimit(describePlace(lat, lng), NAME_TIMEOUT_MS);
  const name = joined([place?.city || place?.subregion, place?.region], ', ');
  return { lat, lng, label: name || t('market.location.current') };
}
