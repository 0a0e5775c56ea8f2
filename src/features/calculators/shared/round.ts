/** To the nearest integer, halves upwards also below zero. Adding 0 turns -0 into 0. */
export const round = (value: number): number => Math.round(value) + 0;

/** For what was worked out from a typed decimal: 1.005 × 100 and 374 / 8.8 come out just below their halves. */
export const roundDecimal = (value: number): number => round(Number(value.toFixed(6)));

export const toWeekly = (monthlyCents: number): number => round((monthlyCents * 12) / 52);
export const toMonthly = (weeklyCents: number): number => round((weeklyCents * 52) / 12);
export const forDays = (weeklyCents: number, days: number): number => round((weeklyCents * days) / 7);

/** An amount for each mile or day; 0 where there are none. */
export const spread = (cents: number, over: number): number => (over > 0 ? round(cents / over) : 0);
