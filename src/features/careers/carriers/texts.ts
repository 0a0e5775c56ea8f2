/*
 * Turns carrier and policy records into the short lines of text shown with them, in the user's
 * language and with missing dates allowed for.
 */
import type { Translate } from '@/i18n/i18n';
import { dotted, formatDate } from '@/kit';
import type { Carrier, CarrierPolicy } from './records';

export const carrierNumbers = ({ dot_number, mc_number }: Carrier): string =>
  dotted(dot_number && `USDOT ${dot_number}`, mc_number && `MC ${mc_number}`);

/**
 * An active carrier shows only its start, even if an end date is set, and undefined without a
 * start. Otherwise both dates give a range, a lone start stands by itself and a lone end reads as
 * "until".
 */
export function carrierPeriod(carrier: Carrier, t: Translate, language: string): string | undefined {
  const [start, end] = [carrier.started_on, carrier.ended_on].map((day) =>
    day ? formatDate(day, language) : undefined,
  );
  if (carrier.status === 'active') return start && t('carriers.since', { date: start });
  if (!end) return start;
  return start ? `${start} – ${end}` : t('carriers.until', { date: end });
}

export const policyCaption = (
  { version, acknowledged_at }: Pick<CarrierPolicy, 'version' | 'acknowledged_at'>,
  t: Translate,
  language: string,
): string =>
  acknowledged_at
    ? t('carriers.policyAcknowledged', { version, date: formatDate(acknowledged_at, language) })
    : t('carriers.policyVersion', { version });
