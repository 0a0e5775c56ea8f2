/*
 * Holds the market's category tree and the lookups on it. The tree is built once on loading, from
 * short rows of id, slug and two names, and then flattened so that a category at either level can
 * be found by its id. The lookups rely on the tree being two levels deep: they go up to a parent
 * once and no further.
 */
import { bodyTypesForCategory } from '@/core/catalog/vehicleCatalog';

type AttributeField = {
  key: string;
  label: string;
  type: 'string' | 'number' | 'boolean' | 'select';
  /**
   * Filled for fields of type select, which choice builds.
   */
  options?: string[];
};

export type Category = {
  id: number;
  /**
   * Null marks a top-level category; a child has the id of its group.
   */
  parent_id: number | null;
  slug: string;
  names: { en: string; uk: string };
  kind_scope: string[];
  body_types: readonly string[];
  attribute_schema: AttributeField[];
  children: Category[];
};

const field = (key: string, label: string, type: AttributeField['type'] = 'string'): AttributeField => ({
  key,
  label,
  type,
});
/**
 * Spreads a select field and adds the options, so the last arguments are the choices themselves.
 */
const choice = (key: string, label: string, ...options: string[]) => ({ ...field(key, label, 'select'), options });

const TRUCK = [
  field('engine', 'Engine'),
  field('horsepower', 'Horsepower', 'number'),
  choice('transmission', 'Transmission', 'manual', 'automatic', 'amt'),
  field('axles', 'Axles', 'number'),
  field('sleeper', 'Sleeper', 'boolean'),
  field('apu', 'APU', 'boolean'),
];
const TRAILER = [
  field('length_ft', 'Length (ft)', 'number'),
  field('gvwr_lbs', 'GVWR (lbs)', 'number'),
  choice('suspension', 'Suspension', 'Air ride', 'Spring'),
];
const PART = [field('part_number', 'Part number'), field('oem', 'OEM', 'boolean')];
const SERVICE = [
  field('coverage_states', 'Coverage states'),
  field('years_in_business', 'Years in business', 'number'),
];

const ANY_TERMS = ['equipment_sale', 'equipment_rent', 'equipment_lease'];
const SALE = ['equipment_sale'];

/**
 * The order of the values counts: both names are plain strings, so swapping them would pass the
 * type check.
 */
type Row = [id: number, slug: string, en: string, uk: string];

/**
 * Children are built by the same function, which gives them their own body types by slug and an
 * empty list of children. The null parent is then replaced by this group's id. Kinds and schema
 * are shared with the parent as the same arrays, so changing one in place would change the whole
 * group.
 */
function group([id, slug, en, uk]: Row, kinds: string[], schema: AttributeField[], ...children: Row[]): Category {
  return {
    id,
    parent_id: null,
    slug,
    names: { en, uk },
    kind_scope: kinds,
    body_types: bodyTypesForCategory(slug),
    attribute_schema: schema,
    children: children.map((child) => ({ ...group(child, kinds, schema), parent_id: id })),
  };
}

/** The ids 2 to 13 mean what they mean in the app's built-in list, which a seller without signal chooses from. */
export const CATEGORIES: Category[] = [
  group([2, 'trucks', 'Trucks', 'Вантажівки'], ANY_TERMS, TRUCK),
  group([3, 'trailers', 'Trailers', 'Причепи'], ANY_TERMS, TRAILER),
  group(
    [4, 'parts', 'Parts', 'Запчастини'],
    ANY_TERMS,
    PART,
    [20, 'engine-parts', 'Engines & parts', 'Двигуни та деталі'],
    [21, 'tires-wheels', 'Tires & wheels', 'Шини та диски'],
  ),
  group([14, 'electronics', 'Electronics', 'Електроніка'], SALE, PART),
  group([15, 'yard-equipment', 'Yard equipment', 'Складська техніка'], ANY_TERMS, [
    field('capacity_lbs', 'Capacity (lbs)', 'number'),
  ]),
  group([16, 'tools-supplies', 'Tools & supplies', 'Інструменти'], SALE, []),
  group([17, 'merch', 'Merch', 'Мерч'], SALE, []),
  group(
    [18, 'repair-services', 'Repair services', 'Ремонт'],
    ['service'],
    [...SERVICE, field('around_the_clock', 'Open 24/7', 'boolean')],
    [10, 'repair', 'Truck repair', 'Ремонт вантажівок'],
    [22, 'tire-service', 'Tire service', 'Шиномонтаж'],
    [23, 'towing', 'Towing', 'Евакуація'],
  ),
  group(
    [5, 'business-services', 'Business services', 'Послуги для бізнесу'],
    ['service'],
    SERVICE,
    [6, 'dispatch', 'Dispatch', 'Диспетчинг'],
    [7, 'factoring', 'Factoring', 'Факторинг'],
    [8, 'insurance', 'Insurance', 'Страхування'],
    [9, 'eld', 'ELD', 'ELD'],
    [12, 'permits', 'Permits', 'Дозволи'],
    [13, 'accounting', 'Accounting', 'Бухгалтерія'],
  ),
  group([11, 'cdl-school', 'CDL School', 'Школа CDL'], ['service'], SERVICE),
  group([19, 'parking-property', 'Parking & property', 'Стоянки'], ['service'], [field('spaces', 'Spaces', 'number')]),
];

/**
 * One level of flattening is enough, because a row for a child has no place for children of its
 * own.
 */
const ALL = CATEGORIES.flatMap((category) => [category, ...category.children]);

/**
 * Gives undefined for an unknown id, which the callers here handle with optional chaining.
 */
export const findCategory = (id: number) => ALL.find((category) => category.id === id);

/** The slug of the top-level category that this one is, or lies under. */
export const groupOf = (id: number) => findCategory(findCategory(id)?.parent_id ?? id)?.slug ?? null;

/**
 * True for the category itself and for its direct parent, but not the other way round: liesIn(20,
 * 4) holds because engine parts lie under parts, while liesIn(4, 20) doesn't.
 */
export const liesIn = (id: number, wanted: number) => id === wanted || findCategory(id)?.parent_id === wanted;
