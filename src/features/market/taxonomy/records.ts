import type { Optional, SellKind } from '../records';

/** A field that the listings of one category have; `key` is its name in a listing's `attributes`. */
export type AttributeField = { key: string } & Optional<{
  label: string;
  type: 'string' | 'number' | 'boolean' | 'select';
  options: string[];
}>;

/** A category of the marketplace, with those below it. */
export type MarketCategory = { id: number; slug: string } & Optional<{
  parent_id: number;
  /** The kinds of listing that it takes. */
  kind_scope: SellKind[];
  name: string;
  body_types: readonly string[];
  attribute_schema: AttributeField[];
  children: MarketCategory[];
  active_count: number;
}>;

export type Subdivision = { code: string; name: string };

export type MarketRegion = { country: string } & Optional<{ name: string; subdivisions: Optional<Subdivision>[] }>;
