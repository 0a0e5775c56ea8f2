/*
 * Turns trucks and trailers, whether owned or assigned by the carrier, into the one card model
 * that the list draws. ownCard joins a unit with its service plan and cost summary, either of
 * which may still be missing. The company cards share a base from companyCard and show only what
 * the carrier's answer holds. Values that aren't there become a dash or are left out, so a card
 * can be drawn before its other reads finish.
 */
import { vehicleName } from '@/core/catalog/vehicleName';
import type { Address } from '@/core/screen/address';
import type { Translate } from '@/i18n/i18n';
import { type BadgeTone, Building2, dotted, formatCents, formatDate, formatMiles, type LucideIcon } from '@/kit';
import type { CompanyTruck, DriverEquipment } from '../companyTruck/driverEquipment';
import { type CostSummary, unitCosts } from '../costs/costRecords';
import { statusLabel, statusTone, trailerIcon, trailerTypeLabel, truckIcon } from '../labels';
import type { OwnUnit, Truck } from '../records';
import { isDue, shortDue } from '../service/dueTexts';
import type { Remaining, ServiceSchedule } from '../service/records';
import { dueColor, nextService } from '../tiles/summaries';

/** What the list says about one truck or trailer. */
export type UnitCardModel = {
  /**
   * Also the stem for the ids of the note and of each metric.
   */
  testID: string;
  icon: LucideIcon;
  isCompanys: boolean;
  title: string;
  subtitle: string;
  badge: { text: string; tone: BadgeTone };
  note?: string;
  metrics: { label: string; value: string; color?: string | undefined }[];
  plate?: string;
  opens?: Address;
  /** Null while its service plan isn't known. */
  isDue: boolean | null;
};

type Texts = { t: Translate; language: string };
/**
 * Just the fields that a user's truck, a trailer and a company truck are all read for here.
 */
type Vehicle = Pick<Truck, 'year' | 'make' | 'model' | 'plate' | 'plate_state'>;

/**
 * Without a plate the state is dropped too, and the empty text makes the card leave out the line.
 */
const plateOf = ({ plate, plate_state }: Vehicle) => (plate ? dotted(plate, plate_state) : '');

const milesMetric = (miles: number | null | undefined, { t, language }: Texts) => ({
  label: t('equipment.metric.miles'),
  value: formatMiles(miles, language),
});

const serviceMetric = (next: (Remaining & { status: string }) | undefined, { t, language }: Texts) => ({
  label: t('equipment.metric.service'),
  value: next ? shortDue(next, t, language) : '—',
  color: dueColor(next),
});

/**
 * The result is spread last in ownCard, so the lease badge replaces the one for the status. A
 * truck that isn't leased gives an empty object and keeps its own.
 */
function leaseOf({ leased_to }: Truck, { t, language }: Texts): Partial<UnitCardModel> {
  if (!leased_to) return {};
  const { company, lease_effective_date: since } = leased_to;
  return {
    badge: { text: t('equipment.leased.badge'), tone: 'info' },
    note: since
      ? t('equipment.leased.toSince', { company, date: formatDate(since, language) })
      : t('equipment.leased.to', { company }),
  };
}

export function ownCard(
  { type, unit }: OwnUnit,
  plan: ServiceSchedule | undefined,
  summary: CostSummary | undefined,
  texts: Texts,
): UnitCardModel {
  const { t, language } = texts;
  // Undefined both while the plan is missing and when it yields no next service; isDue below tells
  // the two apart by looking at the plan itself.
  const next = plan && nextService(plan.items);
  const perMile = unitCosts(summary, unit.ulid)?.per_mile_cents;
  // A rate of zero shows the dash just like a missing one; 8 cents become $0.08/mi.
  const cost = {
    label: t('equipment.metric.costMi'),
    value: perMile ? `${formatCents(perMile, 'USD', language)}/mi` : '—',
  };
  const card = {
    testID: `equipment-${unit.ulid}`,
    isCompanys: false,
    title: unit.unit_number || '—',
    badge: { text: statusLabel(unit.status, t), tone: statusTone(unit.status) },
    metrics: [serviceMetric(next, texts), cost],
    plate: plateOf(unit),
    opens: { pathname: '/equipment/[ulid]', params: { ulid: unit.ulid, type } } satisfies Address,
    isDue: plan ? isDue(next) : null,
  };
  // Trailers stop here with two metrics, service and cost; miles and lease are for trucks.
  if (type === 'trailer')
    return { ...card, icon: trailerIcon(unit.trailer_type), subtitle: trailerTypeLabel(unit.trailer_type, t) };
  // The plan's odometer goes before the one stored on the unit, which serves while the plan is
  // loading or has none. A zero from the plan is kept.
  const miles = milesMetric(plan?.currentOdometer ?? unit.odometer, texts);
  // The order of the spreads matters: these metrics replace the two of the shared card and put the
  // miles in front of them.
  return {
    ...card,
    icon: truckIcon,
    subtitle: vehicleName(unit) || '—',
    metrics: [miles, ...card.metrics],
    ...leaseOf(unit, texts),
  };
}

const companyCard = ({ ulid, unit_number }: { ulid: string; unit_number: string }, t: Translate) => ({
  testID: `equipment-company-${ulid}`,
  icon: Building2,
  isCompanys: true,
  title: unit_number,
  badge: { text: t('equipment.fromCarrier'), tone: 'info' as const },
});

export function companyTruckCard(truck: CompanyTruck, texts: Texts): UnitCardModel {
  const { t } = texts;
  // Takes the first entry as it comes, where ownCard lets nextService choose. With no services the
  // metric shows a dash.
  const next = truck.service?.[0];
  const assigned = t(truck.assigned_to_me ? 'equipment.metric.permanent' : 'equipment.metric.thisLoad');
  return {
    ...companyCard(truck, t),
    subtitle: vehicleName(truck) || '—',
    metrics: [
      milesMetric(truck.odometer?.miles, texts),
      serviceMetric(next, texts),
      { label: t('equipment.metric.assigned'), value: assigned },
    ],
    plate: plateOf(truck),
    opens: '/company-truck',
    isDue: isDue(next),
  };
}

/**
 * No metrics and no address: the card shows no row of figures and can't be pressed.
 */
export const companyTrailerCard = (trailer: NonNullable<DriverEquipment['trailer']>, { t }: Texts): UnitCardModel => ({
  ...companyCard(trailer, t),
  subtitle: trailerTypeLabel(trailer.type, t),
  metrics: [],
  isDue: false,
});
