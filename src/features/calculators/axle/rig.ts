/** The statics of a five-axle tractor and semitrailer. Lengths are in inches, weights in pounds. */

export const AXLE_DEFAULTS = {
  /** From the steer axle to the middle of the drives. */
  wheelbase_in: 240,
  /** How far the fifth wheel stands ahead of the middle of the drives. */
  fifth_in: 12,
  drive_spread_in: 52,
  /** From the kingpin to the rear trailer axle. */
  kpra_in: 480,
  trailer_spread_in: 49,
  /** Behind the trailer's nose. */
  kingpin_in: 36,
  trailer_length_in: 636,
  hole_in: 6,
  notch_in: 2,
  /** Each way from where the fifth wheel stands. */
  fifth_travel_in: 24,
  steer_limit: 12_000,
  drive_limit: 34_000,
  trailer_limit: 34_000,
  gross_limit: 80_000,
};
export type AxleConfig = typeof AXLE_DEFAULTS;

/** The loaded rig. */
export type AxleContext = {
  /** Steer and drives before the kingpin rests on them. */
  s0: number;
  d0: number;
  /** Of the trailer's weight about the kingpin; positive when it lies behind it. */
  moment: number;
  /** The trailer's whole weight: on its tandem and on the kingpin. */
  wtr: number;
  /** Where the fifth wheel stands now, and whether a slide of it can be worked out. */
  fifth0: number;
  can_fifth: boolean;
  /** Whether a kingpin that pulls upwards means that the weights are wrong. */
  check_king: boolean;
};

export type Evaluation = ReturnType<typeof evaluate>;
export type AxleGroups = Omit<Evaluation, 'steer_raw' | 'trailer_raw'>;

/** Two tandems may carry 34,000 each from 36 ft on, although the formula gives less. */
const TANDEM_EXCEPTION = { feet: 36, lbs: 68_000 };

export const nearest = (value: number): number => Math.floor(value + 0.5);
export const feet = (inches: number): number => nearest(inches / 12);

/** What the federal bridge formula allows on a group of axles, to the nearest 500 lb. */
export const bridge = (inches: number, axles: number): number =>
  500 * nearest((feet(inches) * axles) / (axles - 1) + 12 * axles + 36);

export function feetInches(inches: number): string {
  const whole = nearest(inches);
  const length = Math.abs(whole);
  return `${whole < 0 ? '-' : ''}${Math.floor(length / 12)}' ${length % 12}"`;
}

const excess = (lbs: number, limit: number) => Math.max(0, lbs - limit);

/** The rig with its tandem and its fifth wheel at one place each. Limits are held against whole pounds, as at a scale. */
export function evaluate(rig: AxleContext, config: AxleConfig, kpra: number, fifth: number, kpraMax: number | null) {
  const { wheelbase_in, steer_limit, drive_limit, trailer_limit } = config;
  const trailer_raw = rig.moment / (kpra - config.trailer_spread_in / 2);
  const kingpin = rig.wtr - trailer_raw;
  const steer_raw = rig.s0 + (kingpin * fifth) / wheelbase_in;
  const steer = nearest(steer_raw);
  const drive = nearest(rig.d0 + (kingpin * (wheelbase_in - fifth)) / wheelbase_in);
  const trailer = nearest(trailer_raw);
  const gross = steer + drive + trailer;

  const outer = wheelbase_in - fifth + kpra;
  const gross_allowed = Math.min(config.gross_limit, bridge(outer, 5));
  const inner = kpra - fifth + config.drive_spread_in / 2;
  const inner_bridge_ft = feet(inner);
  const byFormula = bridge(inner, 4);
  const inner_allowed =
    inner_bridge_ft >= TANDEM_EXCEPTION.feet ? Math.max(byFormula, TANDEM_EXCEPTION.lbs) : byFormula;

  const kpra_ok = kpraMax === null || kpra <= kpraMax;
  const balanced = (kingpin >= 0 || !rig.check_king) && trailer_raw >= 0;
  const over =
    excess(steer, steer_limit) +
    excess(drive, drive_limit) +
    excess(trailer, trailer_limit) +
    excess(gross, gross_allowed) +
    excess(drive + trailer, inner_allowed);
  return {
    steer,
    drive,
    trailer,
    gross,
    kingpin: nearest(kingpin),
    steer_limit,
    drive_limit,
    trailer_limit,
    gross_allowed,
    outer_bridge_ft: feet(outer),
    inner_bridge_ft,
    inner_allowed,
    kpra_in: nearest(kpra),
    fifth_in: nearest(fifth),
    kpra_max_in: kpraMax === null ? null : nearest(kpraMax),
    kpra_ok,
    balanced,
    ok: balanced && kpra_ok && over === 0,
    over,
    steer_raw,
    trailer_raw,
  };
}

export const publicAxles = ({ steer_raw: _steer, trailer_raw: _trailer, ...axles }: Evaluation): AxleGroups => axles;
