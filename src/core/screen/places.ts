import { keep, readKept } from '@/platform/storage/kept';

const KEY = 'tarvelo.home_places';

type Heights = Partial<Record<string, number>>;

/** How high the cards of a place stood when they were last drawn. */
export const lastHeight = (place: string): number | undefined => readKept<Heights>(KEY)?.[place];

export function noteHeight(place: string, height: number): void {
  if (lastHeight(place) !== height) keep(KEY, { ...readKept<Heights>(KEY), [place]: height });
}
