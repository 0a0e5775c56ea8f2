import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import type { LoadStop } from '@/features/loads/records';
import { groupByTrip, type TripGroup } from '@/features/loads/trips';

/** What one card shows: a load on its own, or a whole trip. */
export type HeroModel = {
  key: string;
  /** The load that a press opens: of a trip, its first leg. */
  ulid: string;
  number: string | null;
  status: string | null;
  origin: LoadStop | null;
  destination: LoadStop | null;
  miles: number | null;
  rpmCents: number | null;
  payCents: number | null;
  /** The load that the shortcuts act on: of a trip, the leg that is being driven. */
  load: HydratedLoad;
};

export function toModel(group: TripGroup): HeroModel {
  if (group.kind === 'load') return modelOf(group.load);
  const { ulid, number, legs, totalMiles, rpmCents, rateCents } = group.trip;
  const [first] = legs;
  const load = legs.find(({ status }) => status !== 'delivered') ?? first;
  return {
    ...modelOf(first),
    key: `trip-${ulid}`,
    number,
    status: load.status,
    destination: (legs.at(-1) ?? first).destination,
    miles: totalMiles,
    rpmCents,
    payCents: rateCents,
    load,
  };
}

const modelOf = (load: HydratedLoad): HeroModel => ({
  key: load.ulid,
  ulid: load.ulid,
  number: load.loadNumber,
  status: load.status,
  origin: load.origin,
  destination: load.destination,
  miles: load.totalMiles,
  rpmCents: load.rpmCents,
  payCents: load.rateCents,
  load,
});

export const heroModels = (loads: readonly HydratedLoad[]): HeroModel[] => groupByTrip(loads).map(toModel);

export const firstHeroLoad = (loads: readonly HydratedLoad[]): HydratedLoad | null =>
  heroModels(loads)[0]?.load ?? null;

/** The place of a load's card, or -1. Each leg of a trip leads to the trip's card, also one that is delivered. */
export const pageOf = (models: readonly HeroModel[], { ulid, trip }: HydratedLoad): number =>
  models.findIndex(({ key, load }) => load.ulid === ulid || (trip !== null && key === `trip-${trip.ulid}`));

/** The load of the card that the driver has paged to, as the list has it now; the first card's when that one is gone. */
export function loadInView(loads: readonly HydratedLoad[], paged: HydratedLoad | null): HydratedLoad | null {
  const models = heroModels(loads);
  return (paged && models[pageOf(models, paged)]?.load) ?? firstHeroLoad(loads);
}
