/*
 * Defines the marketplace's sections and maps each to its categories and its feed. `kind` picks
 * the categories and, together with `segment`, the listings.
 */
import type { MarketFeedParams } from '../feedParams';
import type { MarketCategory } from './records';

export const MARKET_SECTIONS = [
  { key: 'sale', kind: 'equipment_sale', segment: 'products' },
  { key: 'rent', kind: 'equipment_rent', segment: 'products' },
  { key: 'services', kind: 'service', segment: 'services' },
] as const;

export type MarketSection = (typeof MARKET_SECTIONS)[number];

export const sectionByKey = (key: string): MarketSection | undefined =>
  MARKET_SECTIONS.find((section) => section.key === key);

/** Of this level only. */
export const sectionCategories = (categories: readonly MarketCategory[], { kind }: MarketSection): MarketCategory[] =>
  categories.filter(({ kind_scope }) => kind_scope?.includes(kind));

/**
 * Without an id the `category` key is left out altogether. For sale and id 2 the result is
 * products, `equipment_sale` and category '2'.
 */
export const sectionFeedParams = ({ segment, kind }: MarketSection, categoryId?: number): MarketFeedParams => ({
  segment,
  kind,
  ...(categoryId !== undefined && { category: String(categoryId) }),
});
