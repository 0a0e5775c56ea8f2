/*
 * Merges a unit's records into one time line and cuts it up for display. buildFeed maps each
 * source to the common event shape and sorts the result; filterFeed keeps that order, and
 * groupByMonth depends on it. The month keys it makes are turned into headings by monthTitle.
 */
import { dateFormat, parseDate } from '@/kit';
import type { WalletDocument } from '@/wallet/records';
import type { Handover } from '../handovers/handovers';
import type { MaintenanceRecord } from '../maintenance/api';
import type { OdometerReading } from '../odometer/readings';
import type { PtiInspection } from '../pti/api';
import { latestFirst } from '../tiles/summaries';

/** One entry of a unit's time line. `date` is a day or a time, as the server gives it. */
export type UnitFeedEvent = { id: string; date: string } & (
  | { kind: 'maintenance'; amountCents: number; sign: 'debit'; serviceType: string; odometer: number | null }
  | { kind: 'pti' | 'odometer'; odometer: number | null }
  | { kind: 'handover'; driverName: string; odometer: number | null }
  | { kind: 'document'; docType: string; expiresAt: string; targetUlid: string }
);

export type FeedSources = {
  maintenance: MaintenanceRecord[];
  inspections: PtiInspection[];
  readings: OdometerReading[];
  handovers: Handover[];
  /** The whole wallet. */
  papers: WalletDocument[];
};

/** Newest first. A paper stands at its expiry, so one that is still good lies above everything that was logged. */
export function buildFeed(unitUlid: string, sources: FeedSources): UnitFeedEvent[] {
  const events: UnitFeedEvent[] = [];
  for (const { ulid, performed_on: date, cost_cents, service_type: serviceType, odometer } of sources.maintenance) {
    // A record without a cost stays in the feed and counts as zero cents.
    const amountCents = cost_cents ?? 0;
    // Each source has its own prefix, because the id serves as row key and test id in one list
    // where two sources may use the same ulid.
    events.push({ id: `mn-${ulid}`, kind: 'maintenance', date, amountCents, sign: 'debit', serviceType, odometer });
  }
  for (const { ulid, inspected_on: date, odometer } of sources.inspections) {
    events.push({ id: `pti-${ulid}`, kind: 'pti', date, odometer });
  }
  for (const { ulid, recorded_on: date, odometer, source } of sources.readings) {
    // A reading taken at an inspection is skipped, as the inspection's own event already carries
    // the odometer; otherwise the same check would stand in the feed twice.
    if (source !== 'pti') events.push({ id: `od-${ulid}`, kind: 'odometer', date, odometer });
  }
  for (const { ulid, handed_on: date, driver_name: driverName, odometer } of sources.handovers) {
    events.push({ id: `ho-${ulid}`, kind: 'handover', date, driverName, odometer });
  }
  for (const { ulid, type, equipable, expires_at: date } of sources.papers) {
    // The wallet also holds papers of other units and of none. A paper without an expiry has no
    // place on the time line, and one without a ulid could not be opened.
    if (!ulid || !date || equipable?.ulid !== unitUlid) continue;
    events.push({
      id: `doc-${ulid}`,
      kind: 'document',
      date,
      docType: type ?? 'other',
      expiresAt: date,
      targetUlid: ulid,
    });
  }
  // Undated records go before the sort; monthKey would throw on a missing date later.
  return latestFirst(
    events.filter(({ date }) => date),
    ({ date }) => date,
  );
}

export const FEED_FILTERS = ['all', 'costs', 'service', 'docs', 'inspections'] as const;
export type UnitFeedFilter = (typeof FEED_FILTERS)[number];

/**
 * 'all' has no entry here: the lookup gives undefined, and filterFeed then keeps every event.
 */
const KINDS: { [Filter in UnitFeedFilter]?: UnitFeedEvent['kind'][] } = {
  costs: ['maintenance'],
  service: ['maintenance', 'pti'],
  docs: ['document'],
  inspections: ['pti', 'odometer'],
};

export const filterFeed = (events: UnitFeedEvent[], filter: UnitFeedFilter) =>
  events.filter(({ kind }) => KINDS[filter]?.includes(kind) ?? true);

/**
 * Works on the text alone, so a day and a time both fit: '2026-03-05T07:00:00Z' gives '2026-03',
 * with no shift by time zone.
 */
export const monthKey = (date: string) => date.slice(0, 7);

/**
 * Compares each event with the last group only, so the events must come sorted. With unsorted ones
 * a month could open twice, and its key would then appear twice among the list's rows.
 */
export function groupByMonth(events: UnitFeedEvent[]) {
  const groups: { key: string; items: UnitFeedEvent[] }[] = [];
  for (const event of events) {
    const key = monthKey(event.date);
    const last = groups.at(-1);
    if (last?.key === key) last.items.push(event);
    else groups.push({ key, items: [event] });
  }
  return groups;
}

/** "March 2026"; a key that is no month stays as it is. */
export const monthTitle = (key: string, language: string): string =>
  parseDate(`${key}-01`)
    ? dateFormat(language, { month: 'long', year: 'numeric' }).format(Date.parse(`${key}-01`))
    : key;
