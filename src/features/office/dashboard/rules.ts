/*
 * Holds the reckoning behind the dashboard apart from its components: which chips are shown and
 * how, how long a truck has stood, and how far a trip has come.
 */
import type { Translate } from '@/i18n/i18n';
import { textOr } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import { humanize } from '../labels';
import type { FleetTrip, OfficeAttention } from '../records';

type AttentionChip = { key: string; text: string; tone: BadgeTone };

/**
 * The three fixed counts come first and drop out at 0; the server's own items follow in their
 * order and are not filtered. An item "filings_due_soon" with count 3 and tone "red" reads
 * "Filings due soon · 3" in the danger tone if its key has no text.
 */
export function attentionChips(attention: OfficeAttention, t: Translate): AttentionChip[] {
  const counted = [
    { key: 'approvals', count: attention.approvals, tone: 'warning' },
    { key: 'idle', count: attention.idle_trucks, tone: 'danger' },
    { key: 'exceptions', count: attention.exceptions, tone: 'danger' },
  ] as const;
  return [
    ...counted
      .filter(({ count }) => count > 0)
      .map(({ key, count, tone }) => ({ key, tone, text: t(`office.attention.${key}`, { count }) })),
    ...(attention.items ?? []).map(({ key, count, tone }) => ({
      key,
      tone: tone === 'red' ? ('danger' as const) : ('warning' as const),
      text: `${textOr(`office.attentionKey.${key}`, humanize(key), t)} · ${count}`,
    })),
  ];
}

/** "59m", "1h 05m". */
export function idleTime(minutes: number | null): string {
  if (minutes === null) return '';
  // 65 minutes give 1 hour and 5 left over, padded to "1h 05m"; 59 give 0 hours and stay "59m".
  const hours = Math.floor(minutes / 60);
  return hours > 0 ? `${hours}h ${String(minutes % 60).padStart(2, '0')}m` : `${minutes}m`;
}

/**
 * A whole percentage: 1 of 3 gives 33. A trip without stops counts as 0 instead of dividing by
 * zero.
 */
export const percentDone = ({ stops_done, stops_total }: Pick<FleetTrip, 'stops_done' | 'stops_total'>): number =>
  stops_total > 0 ? Math.round((stops_done * 100) / stops_total) : 0;
