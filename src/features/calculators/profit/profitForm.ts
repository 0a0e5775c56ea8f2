/*
 * Keeps the profit form as typed text and turns it into the results of both modes. `FIELDS` drives
 * it all: it gives each field its parser, label and starting text, and the field names are derived
 * from it. The stored form is filled up on loading, so `priceForm` can parse each field, apply any
 * fuel override to the costs and hand the numbers to the engine. Both modes are calculated on each
 * call, and the checks at the end decide which results are given out.
 */
import type { TextKey } from '@/i18n/i18n';
import { parseAmount, parseDecimal, parseRate, parseWhole, type Typed, typedOr } from '@/kit';
import { keep, readKept } from '@/platform/storage/kept';
import type { CalcProfile } from '../costs/profile';
import { analyzeLoad, rpmForNet, weekProjection, withFuelOverride } from './engine';

const KEY = 'profit.form.v1';

/** `price` is for a mile or a gallon. */
const PARSERS = { money: parseAmount, price: parseRate, whole: parseWhole, decimal: parseDecimal };
type Field = { kind: keyof typeof PARSERS; label: TextKey; hint?: TextKey; initial?: string };

/**
 * `satisfies` checks each entry against `Field` but keeps the exact keys, from which `FieldName`
 * is made. A new field must also be entered in `USED`, or text that can't be read there won't hold
 * back the result.
 */
const FIELDS = {
  rpm: { kind: 'price', label: 'profit.rpm', hint: 'profit.rpmHint' },
  loads: { kind: 'whole', label: 'profit.loadsWeek' },
  loadedMiles: { kind: 'whole', label: 'profit.loadedMiles' },
  emptyMiles: { kind: 'whole', label: 'profit.emptyMiles' },
  workingDays: { kind: 'whole', label: 'profit.workingDays', initial: '5' },
  targetNet: { kind: 'money', label: 'profit.targetNet' },
  rate: { kind: 'money', label: 'profit.rate' },
  days: { kind: 'whole', label: 'profit.days', initial: '1' },
  loadLoaded: { kind: 'whole', label: 'profit.loadedMiles' },
  loadEmpty: { kind: 'whole', label: 'profit.deadhead' },
  tolls: { kind: 'money', label: 'profit.tolls' },
  lumper: { kind: 'money', label: 'profit.lumper', hint: 'profit.lumperHint' },
  parking: { kind: 'money', label: 'profit.parking' },
  other: { kind: 'money', label: 'profit.other' },
  extraPay: { kind: 'money', label: 'profit.extraPay', hint: 'profit.extraPayHint' },
  diesel: { kind: 'price', label: 'profit.diesel' },
  mpg: { kind: 'decimal', label: 'profit.mpg' },
} satisfies Record<string, Field>;

export type FieldName = keyof typeof FIELDS;
export type Mode = 'week' | 'load';
/** Every field as it was typed. */
export type ProfitForm = Record<FieldName, string>;

const FUEL: FieldName[] = ['diesel', 'mpg'];
/** What each mode's result is worked out from. */
const USED: Record<Mode, FieldName[]> = {
  week: ['rpm', 'loads', 'loadedMiles', 'emptyMiles', 'workingDays', 'targetNet', ...FUEL],
  load: ['rate', 'days', 'loadLoaded', 'loadEmpty', 'tolls', 'lumper', 'parking', 'other', 'extraPay', ...FUEL],
};

/**
 * The return type widens the entry to `Field`, so that `hint` and `initial` can be asked for on
 * fields that don't have them.
 */
export const fieldOf = (name: FieldName): Field => FIELDS[name];
export const readField = (name: FieldName, text: string): Typed => PARSERS[FIELDS[name].kind](text);

/** Stored fields that this version doesn't know are carried along. */
export function loadProfitForm(): ProfitForm {
  const form = readKept<Record<string, unknown>>(KEY) ?? {};
  for (const [name, { initial = '' }] of Object.entries<Field>(FIELDS)) {
    // Only a missing or non-string value gets the starting text. An emptied field stays empty, so
    // cleared working days don't return as 5. After the loop each known field is a string, which
    // the cast below relies on.
    if (typeof form[name] !== 'string') form[name] = initial;
  }
  return form as ProfitForm;
}

export const saveProfitForm = (form: ProfitForm): void => void keep(KEY, form);

export const isReadable = (form: ProfitForm, mode: Mode): boolean =>
  USED[mode].every((name) => readField(name, form[name]) !== 'unreadable');

/** The results of both modes; each is null until it has pay and miles, and while one of its fields can't be read. */
export function priceForm(form: ProfitForm, costs: CalcProfile) {
  // A field without a usable number counts as 0 here, so the sums always run through; whether they
  // mean anything is settled at the end by `isReadable`.
  const value = (name: FieldName) => typedOr(readField(name, form[name]), 0);
  const profile = withFuelOverride(costs, value('diesel'), value('mpg'));

  const [rpmCents, targetCents] = [value('rpm'), value('targetNet')];
  const week = weekProjection(profile, {
    rpmCents,
    loadedMiles: value('loadedMiles'),
    emptyMiles: value('emptyMiles'),
    loads: value('loads'),
    workingDays: value('workingDays'),
  });
  // `rpmForNet` allows for the share of the gross itself, so leaving it in would count it twice.
  // Here 418,000 less 57,500 gives 360,500, and a target of 200,000 then needs 271 a mile.
  const costCents = week.totalCostCents - week.grossPctCents;
  const targetRpmCents = targetCents > 0 ? rpmForNet(profile, costCents, week.allMiles, targetCents) : null;

  // A load takes at least one day, so it never goes without its part of the fixed costs. The
  // adjusted number is returned with the load.
  const [rateCents, days] = [value('rate'), Math.max(1, value('days'))];
  const load = analyzeLoad(profile, {
    rateCents,
    days,
    loadedMiles: value('loadLoaded'),
    emptyMiles: value('loadEmpty'),
    extraPayCents: value('extraPay'),
    tollsCents: value('tolls'),
    lumperCents: value('lumper'),
    parkingCents: value('parking'),
    otherCents: value('other'),
  });

  // The fuel fields belong to both modes, so an unreadable diesel price holds back both results.
  // For a load the rate itself must be above 0; extra pay alone isn't enough.
  const hasWeek = week.allMiles > 0 && rpmCents > 0 && isReadable(form, 'week');
  const hasLoad = load.allMiles > 0 && rateCents > 0 && isReadable(form, 'load');
  return {
    profile,
    week: hasWeek ? { ...week, rpmCents, targetCents, targetRpmCents } : null,
    load: hasLoad ? { ...load, days } : null,
  };
}

export type PricedForm = ReturnType<typeof priceForm>;
