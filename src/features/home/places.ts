import { registerAccountData } from '@/core/session/accountData';
import { keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';

const KEY = 'tarvelo.home_places';

type Heights = Partial<Record<string, number>>;

/** How high the cards of a place stood when they were last drawn. */
export const lastHeight = (place: string): number => readKept<Heights>(KEY)?.[place] ?? 0;

export function noteHeight(place: string, height: number): void {
  if (lastHeight(place) !== height) keep(KEY, { ...readKept<Heights>(KEY), [place]: height });
}

registerAccountData('places on Home', () => kv.remove(KEY));
