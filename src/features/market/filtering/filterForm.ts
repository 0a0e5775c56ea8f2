/*
 * Translates between the feed's parameters and the text typed into the filter controls. Incoming
 * parameters become entries, the segment and category in those entries decide which controls
 * exist, and reading back keeps only what the existing controls hold. Nothing is stored here, so
 * the shape handed to the reading step has to be worked out from the same entries. Otherwise a
 * hidden control could slip into the request or a visible one be dropped.
 */
import { bodyTypesForCategory } from '@/core/catalog/vehicleCatalog';
import { centsToDollarsInput, parseAmount, parseWhole } from '@/kit';
import { leadingInteger, type MarketFeedParams, parseSegment, withoutEmpty } from '../feedParams';
import { bodyTypesOf, categoriesForSegment, categoryById, holderOf } from '../taxonomy/lookups';
import type { MarketCategory } from '../taxonomy/records';

/** The controls' contents, under the names of the feed's parameters. Prices are typed dollars here, and cents there. */
export type FilterEntries = MarketFeedParams;

const NUMBER_FIELDS = ['experience', 'price_min', 'price_max', 'year_min', 'year_max', 'mileage_max'] as const;
export type NumberField = (typeof NUMBER_FIELDS)[number];

export const isNumberField = (name: string): boolean => NUMBER_FIELDS.some((field) => field === name);
export const isPrice = (name: NumberField): boolean => name.startsWith('price_');

/**
 * Slugs of top categories; a subcategory follows the category that holds it.
 */
const WITH_CONDITION = ['trucks', 'trailers', 'parts', 'electronics', 'tools-supplies', 'merch', 'yard-equipment'];

function dollars(centsText: string | undefined): string {
  // Compared with null because 0 cents is a real amount. A parameter of 1250000 is shown as 12500.
  const cents = leadingInteger(centsText);
  return cents === null ? '' : centsToDollarsInput(cents);
}

export const entriesFrom = (params: MarketFeedParams): FilterEntries => ({
  ...params,
  price_min: dollars(params.price_min),
  price_max: dollars(params.price_max),
});

/** Which controls there are, by the segment and the chosen category. */
export function formShape(entries: FilterEntries, tree: MarketCategory[]) {
  const segment = parseSegment(entries.segment);
  const categories = segment === 'jobs' ? [] : categoriesForSegment(tree, segment);
  const id = leadingInteger(entries.category);
  // The parameter may name a top category or one of its children. For a child, `top` is its parent
  // and `subcategory` the child itself; an id outside this segment's categories leaves both unset.
  const top = holderOf(categories, id);
  const subcategory = categoryById(top?.children ?? [], id);
  const slug = top?.slug ?? '';
  const isVehicle = segment === 'products' && (slug === 'trucks' || slug === 'trailers');
  const ownBodyTypes = bodyTypesOf(subcategory ?? top);
  return {
    segment,
    categories,
    top,
    subcategory,
    isVehicle,
    hasCondition: segment === 'products' && (!top || WITH_CONDITION.includes(slug)),
    hasMake: isVehicle || slug === 'parts',
    bodyTypes: ownBodyTypes.length > 0 ? ownBodyTypes : bodyTypesForCategory(slug),
  };
}

type FormShape = ReturnType<typeof formShape>;

/** What "Apply" sends, and the numbers that can't be read. Hidden controls keep their contents and count for nothing. */
export function readEntries(entries: FilterEntries, shape: FormShape) {
  const { segment, top, subcategory, isVehicle, hasCondition, hasMake } = shape;
  const from = (...names: (keyof FilterEntries)[]) =>
    Object.fromEntries(names.map((name) => [name, entries[name]?.trim()]));
  // Later spreads win, so for jobs the fixed kind replaces whatever kind was entered. The category
  // is sent by the id that was found, which drops an unknown one.
  const params = withoutEmpty({
    segment,
    ...from('q', 'sort', 'kind', 'country', 'state'),
    category: (subcategory ?? top)?.id.toString(),
    ...(hasMake && from('make')),
    ...(hasCondition && from('condition')),
    ...(isVehicle && from('body_type', 'model', 'year_min', 'year_max', 'mileage_max', 'tech_condition', 'vin')),
    ...(segment === 'jobs'
      ? { kind: 'job', ...from('driver_type', 'employment_type', 'home_time', 'experience') }
      : from('price_min', 'price_max', 'city')),
  });

  const unreadable: NumberField[] = [];
  for (const name of NUMBER_FIELDS) {
    // Hidden fields are already gone from `params`, so bad text in them is read as empty and
    // blocks nothing.
    const typed = (isPrice(name) ? parseAmount : parseWhole)(params[name] ?? '');
    if (typed === 'unreadable') unreadable.push(name);
    // Testing the type rather than truthiness keeps a typed 0. "2,019" goes out as 2019, while
    // empty and unreadable text is removed.
    if (typeof typed === 'number') params[name] = String(typed);
    else delete params[name];
  }
  return { params, unreadable };
}
