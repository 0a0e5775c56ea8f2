import type { AttributeField, MarketCategory, MarketRegion, Subdivision } from './records';

type Categories = readonly MarketCategory[];

/** The first category that fits, a category before those below it. */
export function findCategory(
  categories: Categories,
  fits: (category: MarketCategory) => boolean,
): MarketCategory | undefined {
  for (const category of categories) {
    const found = fits(category) ? category : findCategory(category.children ?? [], fits);
    if (found) return found;
  }
  return undefined;
}

export const categoryById = (categories: Categories, id: number | null | undefined) =>
  findCategory(categories, (category) => category.id === id);

/** The category of this level that has the id, or holds it anywhere below. */
export const holderOf = (categories: Categories, id: number | null) =>
  categories.find((category) => categoryById([category], id));

export const attributeSchemaOf = (category?: MarketCategory | null): AttributeField[] =>
  category?.attribute_schema ?? [];

export const bodyTypesOf = (category?: MarketCategory | null): readonly string[] => category?.body_types ?? [];

export const categoryCount = (category: MarketCategory): number => category.active_count ?? 0;

/** Of this level only. Every segment but the products gets the services' categories. */
export const categoriesForSegment = (categories: Categories, segment: string): MarketCategory[] =>
  categories.filter(({ kind_scope }) =>
    kind_scope?.some((kind) => (segment === 'products' ? kind.startsWith('equipment_') : kind === 'service')),
  );

export function subdivisionsFromRegions(regions: readonly MarketRegion[], country: string | null): Subdivision[] {
  const subdivisions = regions.find((region) => region.country === country)?.subdivisions ?? [];
  return subdivisions.map(({ code, name }) => ({ code: code ?? '', name: name ?? '' }));
}
