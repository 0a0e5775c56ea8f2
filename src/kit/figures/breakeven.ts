/** The highest rate that a break-even chart has room for, in cents a mile: a good rate still leaves a fifth free. */
export function breakevenScale(rpmCents: number, breakevenRpmCents: number): number {
  return Math.max(2 * breakevenRpmCents, 1.25 * rpmCents, 1);
}

/** How far along a scale a rate lies, from 0 to 1. */
export function fractionOf(cents: number, scale: number): number {
  return Math.min(1, Math.max(0, cents / scale));
}

export function gaugeFraction(rpmCents: number, breakevenRpmCents: number): number {
  return fractionOf(rpmCents, breakevenScale(rpmCents, breakevenRpmCents));
}

/** Degrees: -90 points left, 0 straight up, 90 right. */
export function needleAngle(rpmCents: number, breakevenRpmCents: number): number {
  return 180 * gaugeFraction(rpmCents, breakevenRpmCents) - 90;
}
