import { isRecord } from '@/core/api/json';
import { keep, readKept } from '@/platform/storage/kept';
import type { AxleInput, WeightName } from './computeAxles';
import { AXLE_DEFAULTS } from './rig';

const KEY = 'axle.form.v1';
const LONGEST_TRAILER_IN = 100 * 12;

const SETUP = ['wheelbase_in', 'fifth_in', 'kpra_in', 'trailer_length_in', 'hole_in', 'steer_limit'] as const;
const WEIGHTS = {
  plan: ['steer_bobtail', 'drive_bobtail', 'trailer_empty', 'load_lbs'],
  ticket: ['steer', 'drive', 'trailer'],
} as const;

export type AxleForm = {
  mode: keyof typeof WEIGHTS;
  /** Empty for the federal rules. */
  state: string;
  load_center_pct: number;
  /** What was typed into a field and is no whole number. The field's last value stays, but nothing is worked out. */
  unreadable: { [name: string]: string | undefined };
} & Record<(typeof SETUP)[number], number> &
  Record<WeightName, number | null>;

export type NumberName = (typeof SETUP)[number] | WeightName;

export type AxleFormProps = {
  form: AxleForm;
  onChange: (changes: Partial<AxleForm> | ((current: AxleForm) => Partial<AxleForm>)) => void;
};

export const defaultAxleForm = (): AxleForm => ({
  mode: 'plan',
  state: '',
  wheelbase_in: AXLE_DEFAULTS.wheelbase_in,
  fifth_in: AXLE_DEFAULTS.fifth_in,
  kpra_in: AXLE_DEFAULTS.kpra_in,
  trailer_length_in: AXLE_DEFAULTS.trailer_length_in,
  hole_in: AXLE_DEFAULTS.hole_in,
  steer_limit: AXLE_DEFAULTS.steer_limit,
  steer_bobtail: null,
  drive_bobtail: null,
  trailer_empty: null,
  load_lbs: null,
  load_center_pct: 50,
  unreadable: {},
  steer: null,
  drive: null,
  trailer: null,
});

/** Never fails: what isn't usable keeps its default, field by field. */
export function loadAxleForm(): AxleForm {
  const form = defaultAxleForm();
  const stored = readKept<Record<string, unknown>>(KEY) ?? {};
  if (stored.mode === 'ticket') form.mode = 'ticket';
  if (typeof stored.state === 'string') form.state = stored.state;
  const unreadable = isRecord(stored.unreadable) ? stored.unreadable : {};
  for (const name of [...SETUP, ...WEIGHTS.plan, ...WEIGHTS.ticket, 'load_center_pct'] as const) {
    const [value, text] = [stored[name], unreadable[name]];
    if (typeof value === 'number' && Number.isFinite(value)) form[name] = value;
    if (typeof text === 'string') form.unreadable[name] = text;
  }
  return form;
}

export const saveAxleForm = (form: AxleForm): void => void keep(KEY, form);

/** The weights are divided by the wheelbase, and the search takes a step for each hole of the trailer. */
export const isSetupUsable = ({ wheelbase_in, trailer_length_in, hole_in }: AxleForm): boolean =>
  wheelbase_in > 0 && trailer_length_in <= LONGEST_TRAILER_IN && hole_in >= 1;

/** A scale ticket takes the bobtail weights too, where they are given. */
const usedBy = ({ mode }: AxleForm): NumberName[] => [...SETUP, ...WEIGHTS[mode], 'steer_bobtail', 'drive_bobtail'];

export const isReadable = (form: AxleForm): boolean =>
  usedBy(form).every((name) => form.unreadable[name] === undefined);

/** A weight of 0 counts as entered. */
export const axleReady = (form: AxleForm): boolean =>
  isSetupUsable(form) && isReadable(form) && WEIGHTS[form.mode].every((name) => form[name] !== null);

export function toAxleInput(form: AxleForm): AxleInput {
  const input: AxleInput = { mode: form.mode, state: form.state || null };
  for (const name of [...SETUP, ...WEIGHTS[form.mode]]) input[name] = form[name] ?? 0;
  return form.mode === 'plan'
    ? { ...input, load_center_pct: form.load_center_pct }
    : { ...input, steer_bobtail: form.steer_bobtail, drive_bobtail: form.drive_bobtail };
}
