import type { CardLayout } from '../cards/cardRules';
import { isListingSummary } from '../labels';
import type { MarketItem } from '../records';

/** One item, or two photo cards side by side. A row without any is the interstitial's. */
export type FeedRow = MarketItem[];

export const isPhotoCard = (item: MarketItem | undefined): boolean =>
  item !== undefined && isListingSummary(item) && item.kind !== 'service';

/** In a grid, photo cards pair up in their order; a service or a job stands alone and breaks the pairing. */
export function feedRows(items: MarketItem[], layout: CardLayout): FeedRow[] {
  const rows: FeedRow[] = [];
  for (const item of items) {
    const last = rows.at(-1);
    if (layout === 'grid' && last?.length === 1 && isPhotoCard(last[0]) && isPhotoCard(item)) last.push(item);
    else rows.push([item]);
  }
  return rows;
}

/** Makes room after so many rows, or after the last of fewer. An empty list stays empty. */
export const withInterstitial = (rows: FeedRow[], after: number): FeedRow[] =>
  rows.length === 0 ? rows : [...rows.slice(0, after), [], ...rows.slice(after)];

export const rowKey = (row: FeedRow): string =>
  row.length === 0 ? 'interstitial' : row.map(({ ulid }) => ulid).join('-');
