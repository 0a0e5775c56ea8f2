import {
  AXLE_DEFAULTS,
  type AxleConfig,
  type AxleContext,
  type AxleGroups,
  evaluate,
  nearest,
  publicAxles,
} from './rig';
import { type AxleSuggestion, searchSlide } from './searchSlide';

export const AXLE_VERSION = 'axle-1';

/** The states that limit the distance from the kingpin to the rear axle. */
export const KPRA_MAX_IN: Readonly<Record<string, number>> = { CA: 480 };

export type WeightName =
  'steer_bobtail' | 'drive_bobtail' | 'trailer_empty' | 'load_lbs' | 'steer' | 'drive' | 'trailer';

export type AxleInput = { mode?: string; state?: string | null } & {
  [Name in keyof AxleConfig | WeightName | 'load_center_pct']?: number | null;
};

export type AxleResult = {
  version: string;
  axles: AxleGroups;
  ok: boolean;
  /** What one hole back takes off the trailer's tandem. */
  per_hole_lbs: number;
  /** What one notch forward adds to the steer axle; null where the kingpin's load is unknown. */
  per_notch_lbs: number | null;
  suggestion: AxleSuggestion | null;
  /** Where no slide helps: how far to move the load, negative toward the nose. */
  load_shift_ft: number | null;
  /** Over the gross limit. A rig that is only over its bridge may still be slid. */
  over_gross_by: number;
};

const isNumber = (value: unknown): value is number => Number.isFinite(value);
const or = (value: number | null | undefined, otherwise = 0) => (isNumber(value) ? value : otherwise);

function configOf(input: AxleInput): AxleConfig {
  const config = { ...AXLE_DEFAULTS };
  for (const name of Object.keys(config) as (keyof AxleConfig)[]) config[name] = or(input[name], config[name]);
  return config;
}

const loadCenterOf = (input: AxleInput, config: AxleConfig) =>
  (or(input.load_center_pct, 50) / 100) * config.trailer_length_in;

/** The empty trailer's weight acts at its middle, the load's so many inches behind the nose. */
function plannedRig(input: AxleInput, config: AxleConfig, center = loadCenterOf(input, config)): AxleContext {
  const [empty, load] = [or(input.trailer_empty), or(input.load_lbs)];
  return {
    s0: or(input.steer_bobtail),
    d0: or(input.drive_bobtail),
    moment: empty * (config.trailer_length_in / 2 - config.kingpin_in) + load * (center - config.kingpin_in),
    wtr: empty + load,
    fifth0: config.fifth_in,
    can_fifth: true,
    check_king: true,
  };
}

/**
 * The rig behind a scale ticket: `evaluate` gives the ticket's own weights until something is moved. Bobtail weights
 * tell the kingpin's load and the fifth wheel's place.
 */
function weighedRig(input: AxleInput, config: AxleConfig): AxleContext {
  const [steer, drive, trailer] = [or(input.steer), or(input.drive), or(input.trailer)];
  const moment = trailer * (config.kpra_in - config.trailer_spread_in / 2);
  const [s0, d0] = [or(input.steer_bobtail, Number.NaN), or(input.drive_bobtail, Number.NaN)];
  // Not a number without the bobtail weights, and so not above 0.
  const kingpin = steer + drive - s0 - d0;
  if (kingpin > 0) {
    const fifth0 = ((steer - s0) * config.wheelbase_in) / kingpin;
    return { s0, d0, moment, wtr: trailer + kingpin, fifth0, can_fifth: true, check_king: true };
  }
  return { s0: steer, d0: drive, moment, wtr: trailer, fifth0: config.fifth_in, can_fifth: false, check_king: false };
}

/** The smallest move of the load that is legal without sliding, toward the nose before toward the doors. */
function searchLoadShift(input: AxleInput, config: AxleConfig, kpraMax: number | null): number | null {
  const isLegal = (shift: number) => {
    const center = loadCenterOf(input, config) + 12 * shift;
    if (center < 0 || center > config.trailer_length_in) return false;
    return evaluate(plannedRig(input, config, center), config, config.kpra_in, config.fifth_in, kpraMax).ok;
  };
  for (let distance = 1; distance * 12 <= config.trailer_length_in; distance += 1) {
    if (isLegal(-distance)) return -distance;
    if (isLegal(distance)) return distance;
  }
  return null;
}

/** Every axle group against its limit, and what to move when one is over. Needs a wheelbase and a hole spacing. */
export function computeAxles(input: AxleInput): AxleResult {
  const config = configOf(input);
  const kpraMax = KPRA_MAX_IN[input.state?.toUpperCase() ?? ''] ?? null;
  const isTicket = input.mode === 'ticket';
  const rig = isTicket ? weighedRig(input, config) : plannedRig(input, config);
  const moved = (holes: number, notches: number) =>
    evaluate(rig, config, config.kpra_in + holes * config.hole_in, rig.fifth0 + notches * config.notch_in, kpraMax);

  const now = moved(0, 0);
  const suggestion = now.ok ? null : searchSlide(rig, config, kpraMax);
  return {
    version: AXLE_VERSION,
    axles: publicAxles(now),
    ok: now.ok,
    per_hole_lbs: nearest(now.trailer_raw - moved(1, 0).trailer_raw),
    per_notch_lbs: rig.can_fifth ? nearest(moved(0, 1).steer_raw - now.steer_raw) : null,
    suggestion,
    load_shift_ft: now.ok || suggestion || isTicket ? null : searchLoadShift(input, config, kpraMax),
    over_gross_by: Math.max(0, now.gross - config.gross_limit),
  };
}
