import { joined } from '@/kit';

/** By what a place is known to its reviews: "Dock 7 – North" in "Springfield, IL" is "dock-7-north-springfield-il". */
export const placeSlug = (...parts: (string | null | undefined)[]): string =>
  joined(parts, ' ')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
