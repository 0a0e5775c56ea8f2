/*
 * Picks the card component for a market item. The kind of item is settled first and the list's
 * layout second, and the remaining props go to the chosen card untouched.
 */
import { isJobRow } from '../labels';
import type { MarketItem } from '../records';
import { type CardLayout, type CardProps, cardTypeOf } from './cardRules';
import { EquipmentGridCard, PartsListingCard, ServiceGridCard } from './gridCards';
import { EquipmentListCard, JobListingCard, ServiceListingCard } from './listCards';

type MarketItemCardProps = CardProps & { item: MarketItem; layout?: CardLayout | undefined };

/** The card that fits an item and the layout of its list. */
export function MarketItemCard({ item, layout = 'list', ...card }: MarketItemCardProps) {
  // Jobs look the same in both layouts. Returning here also narrows item to a listing for the
  // lines below.
  if (isJobRow(item)) return <JobListingCard row={item} {...card} />;
  const props = { listing: item, ...card };
  const type = cardTypeOf(item);
  if (type === 'service') return layout === 'grid' ? <ServiceGridCard {...props} /> : <ServiceListingCard {...props} />;
  if (layout === 'list') return <EquipmentListCard {...props} />;
  // Only the grid gets this far; in a list, parts share the equipment card.
  return type === 'parts' ? <PartsListingCard {...props} /> : <EquipmentGridCard {...props} />;
}
