/*
 * Holds the decisions that the cards share: which type of card an item gets, which promotion it
 * shows and what its subtitle says. These are plain functions of the item, so the list and grid
 * cards agree.
 */
import type { Translate } from '@/i18n/i18n';
import { dotted, joined } from '@/kit';
import { bodyTypeLabel, conditionLabel, isJobRow, mileageLabel } from '../labels';
import type { ListingSummary, MarketItem, PromotionTier } from '../records';

export type CardLayout = 'list' | 'grid';

/** A card only draws and reports taps. It has a heart, or a small button, only where it is told what they do. */
export type CardProps = {
  onPress: () => void;
  onAction?: (() => void) | undefined;
  favorited?: boolean | undefined;
  onToggleFavorite?: (() => void) | undefined;
};

export type ListingCardProps = CardProps & { listing: ListingSummary };

const PARTS_CATEGORY_GROUPS = ['parts', 'electronics', 'tools-supplies', 'merch'];

export function cardTypeOf(item: MarketItem): 'job' | 'service' | 'parts' | 'equipment' {
  if (isJobRow(item)) return 'job';
  if (item.kind === 'service') return 'service';
  // An item without a group is looked up as an empty string, isn't found and counts as equipment.
  return PARTS_CATEGORY_GROUPS.includes(item.category_group ?? '') ? 'parts' : 'equipment';
}

type Placed = { kind: string; promotion?: PromotionTier | null; featured?: boolean | null };

/**
 * An explicit promotion wins over the featured flag: 'premium' with featured set gives 'premium'.
 * For jobs the flag alone counts for nothing.
 */
export const promotionOf = ({ kind, promotion, featured }: Placed): PromotionTier | null =>
  promotion || (kind !== 'job' && featured ? 'featured' : null);

/**
 * A 2019 day cab with 0 miles reads "2019 · 0 mi · Day Cab".
 */
export const equipmentSubtitle = (listing: ListingSummary, t: Translate, language: string): string =>
  dotted(
    listing.year?.toString(),
    mileageLabel(listing, t, language),
    listing.body_type && bodyTypeLabel(listing.body_type, t),
  );

/**
 * Make and model are joined by a space into one part before the dot goes in: "Used · Mack" when
 * there is no model.
 */
export const partsSubtitle = ({ condition, make, model }: ListingSummary, t: Translate): string =>
  dotted(condition && conditionLabel(condition, t), joined([make, model], ' '));
