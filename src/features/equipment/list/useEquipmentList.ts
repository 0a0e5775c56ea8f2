/*
 * Joins the user's own units, the carrier's equipment, the service plans and the cost summary into
 * a truck and a trailer section. Only the reads that decide which units exist are handed on as
 * `reads`; plans and costs fill in the cards when they come and never hold up the list or mark it
 * as failed.
 */
import { useQueries } from '@tanstack/react-query';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { useDriverEquipment } from '../companyTruck/driverEquipment';
import { useCostSummary, useTrailers, useTrucks } from '../queries';
import type { OwnUnit, UnitType } from '../records';
import { serviceScheduleQuery } from '../service/queries';
import { companyTrailerCard, companyTruckCard, ownCard, type UnitCardModel } from './cards';

export type UnitSection = { type: UnitType; cards: UnitCardModel[]; fixedMonthlyCents: number };

/** The user's own units and those that the carrier has assigned, as the sections that have any. */
export function useEquipmentList(archived: boolean) {
  const texts = useTexts();
  // Assigned equipment belongs to the current list only, so the archive shows own units alone.
  const hasCarrier = useSession().mode === 'company' && !archived;
  const trucks = useTrucks(archived);
  const trailers = useTrailers(archived);
  const assigned = useDriverEquipment(hasCarrier);
  const summary = useCostSummary().data;
  const ownTrucks = trucks.data?.data ?? [];
  const own: OwnUnit[] = [
    ...ownTrucks.map((unit) => ({ type: 'truck' as const, unit })),
    ...(trailers.data?.data ?? []).map((unit) => ({ type: 'trailer' as const, unit })),
  ];
  // One query for each own unit, in the order of `own`; the cards find their plan by that index,
  // so neither list may be sorted or filtered alone. The archive asks for no plans.
  const plans = useQueries({
    queries: archived ? [] : own.map(({ type, unit }) => serviceScheduleQuery(type, unit.ulid ?? '')),
  });

  const { truck, trailer } = (hasCarrier && assigned.data) || {};
  // A truck that is leased on to the carrier comes back as the assigned one.
  const isOwnTruck = ownTrucks.some(({ leased_to }) => leased_to?.truck_ulid === truck?.ulid);
  // The truck has to be tested first: with none assigned, a unit that isn't leased matches as
  // undefined against undefined and isOwnTruck is true.
  const company = {
    truck: truck && !isOwnTruck ? [companyTruckCard(truck, texts)] : [],
    trailer: trailer ? [companyTrailerCard(trailer, texts)] : [],
  };
  // The carrier's units stand before the own ones. A unit without a fixed cost adds zero to the
  // sum, and the archive sums nothing.
  const sectionOf = (type: UnitType): UnitSection => ({
    type,
    cards: [
      ...company[type],
      ...own.flatMap((unit, index) => (unit.type === type ? ownCard(unit, plans[index]?.data, summary, texts) : [])),
    ],
    fixedMonthlyCents: (archived ? [] : (summary?.units ?? []))
      .filter((unit) => unit.type === type)
      .reduce((total, unit) => total + (unit.fixed_monthly_cents ?? 0), 0),
  });

  // Without a carrier the assigned read is left out, so its state can't keep the list pending.
  const reads = hasCarrier ? [trucks, trailers, assigned] : [trucks, trailers];
  // An empty section is dropped, so each head has at least one card to speak for.
  const sections = [sectionOf('truck'), sectionOf('trailer')].filter(({ cards }) => cards.length > 0);
  return {
    sections,
    reads,
    isPending: sections.length === 0 && reads.some(({ isPending }) => isPending),
    // Asks for the listed reads again, all at once.
    refresh: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}
