import { type AxleConfig, type AxleContext, type AxleGroups, type Evaluation, evaluate, publicAxles } from './rig';

export type AxleSuggestion = {
  /** Positive slides the trailer's tandem back. */
  holes: number;
  /** Positive slides the fifth wheel forward. */
  notches: number;
  axles: AxleGroups;
};

/** Holes or notches from the current position, both ends included. */
type Range = [first: number, last: number];
type Move = Pick<AxleSuggestion, 'holes' | 'notches'>;

/** The tandem slides from 30 ft behind the kingpin to a foot before the doors. */
const SHORTEST_KPRA_IN = 360;
const REAR_MARGIN_IN = 12;
/** By how much a sum of rounded weights may lie below the same sum at a corner. */
const ROUNDING_LBS = 2;

/** The shape that blocks are kept in while they are halved; it decides only how fast the search is. */
const HOLES_PER_NOTCH = 16;

/** Fewest moves; then fewest notches; then the tandem forward before back; then the fifth wheel back before forward. */
const isBetter = (a: Move, b: Move): boolean =>
  (Math.abs(a.holes) + Math.abs(a.notches) - Math.abs(b.holes) - Math.abs(b.notches) ||
    Math.abs(a.notches) - Math.abs(b.notches) ||
    a.holes - b.holes ||
    a.notches - b.notches) < 0;

/**
 * Whether no position of a block of holes and notches can be legal, told from its corners: along a row of holes or of
 * notches each weight only rises or only falls. The bridge is longest at the last hole and the first notch.
 */
function isHopeless(corners: Evaluation[], longest: Evaluation): boolean {
  const { steer_limit, drive_limit, trailer_limit, gross_allowed, inner_allowed } = longest;
  return (
    corners.every(({ trailer }) => trailer > trailer_limit) ||
    corners.every(({ drive }) => drive > drive_limit) ||
    corners.every(({ steer }) => steer > steer_limit) ||
    corners.every(({ gross }) => gross - ROUNDING_LBS > gross_allowed) ||
    corners.every(({ steer, drive }) => steer + drive - ROUNDING_LBS > steer_limit + drive_limit) ||
    corners.every(({ drive, trailer }) => drive + trailer - ROUNDING_LBS > inner_allowed) ||
    corners.every(({ balanced }) => !balanced) ||
    corners.every(({ kpra_ok }) => !kpra_ok)
  );
}

const nearestIn = ([first, last]: Range) => Math.max(first, Math.min(0, last));

/** The half that is nearer to the current position comes first. */
function halves([first, last]: Range): Range[] {
  const middle = Math.floor((first + last) / 2);
  const lower: Range = [first, middle];
  const upper: Range = [middle + 1, last];
  return middle < 0 ? [upper, lower] : [lower, upper];
}

/**
 * The best legal position. A long trailer with narrow holes has 20,000, too many to try at every keystroke: the search
 * halves them again and again, and drops each block that is hopeless or can't beat what it has found.
 */
export function searchSlide(rig: AxleContext, config: AxleConfig, kpraMax: number | null): AxleSuggestion | null {
  const { kpra_in, hole_in, notch_in } = config;
  const at = (holes: number, notches: number) =>
    evaluate(rig, config, kpra_in + holes * hole_in, rig.fifth0 + notches * notch_in, kpraMax);
  let best: AxleSuggestion | null = null;

  function search(holes: Range, notches: Range): void {
    // Adding 0 turns -0 into 0.
    const nearest = { holes: nearestIn(holes) + 0, notches: nearestIn(notches) + 0 };
    if (best && !isBetter(nearest, best)) return;
    const there = at(nearest.holes, nearest.notches);
    if (there.ok) {
      best = { ...nearest, axles: publicAxles(there) };
      return;
    }
    const [[front, rear], [back, forward]] = [holes, notches];
    if (front === rear && back === forward) return;
    const longest = at(rear, back);
    if (isHopeless([longest, at(rear, forward), at(front, back), at(front, forward)], longest)) return;
    if (rear - front > (forward - back) * HOLES_PER_NOTCH) for (const half of halves(holes)) search(half, notches);
    else for (const half of halves(notches)) search(holes, half);
  }

  const longestKpra = config.trailer_length_in - config.kingpin_in - REAR_MARGIN_IN;
  const mostHoles = Math.floor((longestKpra - SHORTEST_KPRA_IN) / hole_in);
  const front = Math.max(-mostHoles, Math.ceil((SHORTEST_KPRA_IN - kpra_in) / hole_in));
  const rear = Math.min(mostHoles, Math.floor((longestKpra - kpra_in) / hole_in));
  const mostNotches = rig.can_fifth ? Math.floor(config.fifth_travel_in / notch_in) : 0;
  if (front <= rear) search([front, rear], [-mostNotches, mostNotches]);
  return best;
}
