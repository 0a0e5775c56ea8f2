import { dotted, formatCents, formatMiles } from '@/kit';
import type { Settlement, SettlementItem, SettlementTrip } from './records';

type Figure = number | null | undefined;

export const formatRpm = (cents: Figure, language: string): string =>
  cents == null ? '—' : `${formatCents(cents, 'USD', language)}/mi`;

/** "1,549 mi · $2.66/mi"; nothing without miles. */
export const milesLine = (miles: Figure, rpmCents: Figure, language: string): string | null =>
  miles != null && miles > 0
    ? dotted(formatMiles(miles, language), rpmCents != null && formatRpm(rpmCents, language))
    : null;

export const itemsOf = (items: SettlementItem[], section: SettlementItem['section']): SettlementItem[] =>
  items.filter((item) => item.section === section);

/** The captions of a deduction. A count of fill-ups is left out: the fuel purchases have their own list. */
export const deductionBasis = ({ inline, note }: Pick<SettlementItem, 'inline' | 'note'>): string[] =>
  [/fill-?ups?/i.test(inline ?? '') ? null : inline, note].filter((line): line is string => Boolean(line));

/** Where the server hasn't grouped the earnings by trip, each of their items is one. */
export const tripsOf = ({ trips, items }: Pick<Settlement, 'trips' | 'items'>): SettlementTrip[] =>
  trips ??
  itemsOf(items, 'earnings').map(({ id, load, route, description, amount_cents, miles, rpm_cents }) => ({
    id,
    label: load,
    route: route ?? description,
    loads: 1,
    tonu: false,
    amount_cents,
    miles,
    rpm_cents,
  }));
