/*
 * Derives the quick chips and the title of a feed from the route's parameters and the loaded
 * options or categories. The functions are pure: each chip carries the change to the route that
 * its press makes, and whether it is on is worked out from the route again afterwards. An empty
 * list of chips means that there is nothing useful to choose.
 */
import type { Translate } from '@/i18n/i18n';
import { leadingInteger, type MarketFeedParams, type ParamsChange, parseSegment } from '../feedParams';
import { categoryLabel, segmentLabel } from '../labels';
import type { JobFilterOptions } from '../records';
import { categoriesForSegment, categoryById, holderOf } from '../taxonomy/lookups';
import type { MarketCategory } from '../taxonomy/records';

/** `change` is what a press does to the route. */
export type QuickChip = { key: string; label: string; isOn: boolean; change: ParamsChange };

export function jobChips(params: MarketFeedParams, options: JobFilterOptions, t: Translate): QuickChip[] {
  const any = {
    key: 'any',
    label: t('market.filters.any'),
    isOn: !params.driver_type && !params.home_time,
    change: { driver_type: undefined, home_time: undefined },
  };
  // Pressing a chip that is on removes its parameter; another value of the same name replaces the
  // old one, so at most one value per name is on.
  const chipsOf = (name: 'driver_type' | 'home_time') =>
    options[name].map(({ value, label }) => {
      const isOn = params[name] === value;
      return { key: `${name}-${value}`, label, isOn, change: { [name]: isOn ? undefined : value } };
    });
  return [any, ...chipsOf('driver_type'), ...chipsOf('home_time')];
}

/** Without a category, the topmost ones that fit the feed; within one, its children. */
export function categoryChips(params: MarketFeedParams, categories: MarketCategory[], t: Translate): QuickChip[] {
  const chosen = leadingInteger(params.category);
  // With a `kind` in the route, a category without a `kind_scope` is dropped along with those
  // whose scope lacks that kind.
  const candidates = categoriesForSegment(categories, parseSegment(params.segment)).filter(
    ({ kind_scope }) => !params.kind || kind_scope?.some((kind) => kind === params.kind),
  );
  const chip = (category: MarketCategory, label = categoryLabel(category)): QuickChip => ({
    key: String(category.id),
    label,
    isOn: category.id === chosen,
    change: { category: String(category.id) },
  });

  // A single candidate offers no choice, so it gets no chips. "Any" is already on here, and its
  // empty change alters nothing.
  if (chosen === null) {
    const any = { key: 'any', label: t('market.filters.any'), isOn: true, change: {} };
    return candidates.length > 1 ? [any, ...candidates.map((category) => chip(category))] : [];
  }
  // The chosen category may lie at any depth: 2, 20 and 200 all lead to Trucks in the tests.
  // Without a holder, or with one that has no children, the row is empty.
  const top = holderOf(candidates, chosen);
  if (!top?.children?.length) return [];
  // The same category as `top` under another label, so it is on just when the top itself is
  // chosen.
  const all = chip(top, t('market.categories.allIn', { name: categoryLabel(top) }));
  return [all, ...top.children.map((child) => chip(child))];
}

/**
 * The category comes first, then the search, then the segment. An id that isn't in `categories` is
 * passed over.
 */
export function feedTitle(params: MarketFeedParams, categories: MarketCategory[], t: Translate): string {
  const category = categoryById(categories, leadingInteger(params.category));
  if (category) return categoryLabel(category);
  return params.q ? t('market.searchTitle', { q: params.q }) : segmentLabel(parseSegment(params.segment), t);
}
