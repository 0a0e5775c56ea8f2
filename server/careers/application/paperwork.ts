/*
 * Lists the sample carriers, the driver types, and the forms and papers of an onboarding. The
 * routes look up a form or paper by the key in the address, the onboarding record builds its steps
 * from the same lists, and `readersOf` turns field descriptions into the readers that check a
 * body. A new entry in `FORMS` or `PAPERS` therefore brings its step and its checks with it.
 */
import { clearable, oneOf } from '../../http/fields';
import { KINDS, type Readers } from './answers';

/** The sample carriers, by the code in their link ("…/apply/c/prairie-lantern"), and what they ask of a driver. */
export const CARRIERS = {
  'prairie-lantern': {
    name: 'Prairie Lantern Transport',
    address: '910 Levee Road, Kansas City, MO',
    usdot: '3120458',
  },
  'copper-ridge': { name: 'Copper Ridge Logistics', address: '47 Smelter Avenue, Phoenix, AZ', usdot: '2984416' },
  northline: { name: 'Northline Freight LLC', address: '2200 Canal Road, Chicago, IL', usdot: '3904417' },
};

export const DRIVER_TYPES: Record<string, string> = {
  company_driver: 'Company driver',
  owner_operator: 'Owner-operator',
  lease_purchase: 'Lease-purchase driver',
};

export const TAX_STATUSES = { contractor_1099: 'Independent contractor (1099)', employee_w2: 'Employee (W-2)' };

/**
 * `show_if` names another field and the value it must have. `readersOf` does not look at it, so a
 * field with a condition must not be `required`, or a form that hides it would be refused.
 */
type Field = {
  key: string;
  label: string;
  type: keyof typeof KINDS | 'select';
  required?: boolean;
  options?: { value: string; label: string }[];
  show_if?: [string, unknown];
};

/**
 * With `repeat`, the values are `min` to `max` rows under the form's own `key`; with `null`, the
 * fields stand directly in the values.
 */
type Form = { key: string; title: string; fields: Field[]; repeat: { min: number; max: number } | null };

export const FORMS: Form[] = [
  {
    key: 'preferences',
    title: 'Work preferences',
    repeat: null,
    fields: [
      { key: 'start_date', label: 'Earliest start', type: 'date', required: true },
      {
        key: 'home_time',
        label: 'Home time',
        type: 'select',
        required: true,
        options: [
          { value: 'daily', label: 'Every day' },
          { value: 'weekly', label: 'Every week' },
          { value: 'otr', label: 'Every two or three weeks' },
        ],
      },
      { key: 'has_twic', label: 'Do you hold a TWIC card?', type: 'bool', required: true },
      { key: 'twic_expires', label: 'TWIC expires', type: 'month', show_if: ['has_twic', true] },
      { key: 'remarks', label: 'Anything else we should know', type: 'textarea' },
    ],
  },
  {
    key: 'references',
    title: 'Reference',
    repeat: { min: 1, max: 3 },
    fields: [
      { key: 'name', label: 'Name', type: 'text', required: true },
      { key: 'phone', label: 'Phone', type: 'tel', required: true },
      { key: 'state', label: 'State', type: 'state' },
    ],
  },
];

type Input = { key: string; label: string; required: boolean };
/**
 * `mode` decides how many files an upload needs: two for `sides`, otherwise one. `dates` and
 * `texts` carry no type; the upload route adds it before it calls `readersOf`.
 */
type Paper = { key: string; label: string; mode: string; types: string[]; dates: Input[]; texts: Input[] };

export const PAPERS: Paper[] = [
  {
    key: 'cdl',
    label: 'Commercial driver’s license',
    mode: 'sides',
    types: ['cdl_copy'],
    dates: [{ key: 'expires_at', label: 'Expires', required: true }],
    texts: [{ key: 'number', label: 'License number', required: false }],
  },
  {
    key: 'medical_card',
    label: 'Medical certificate',
    mode: 'pages',
    types: ['medical_card'],
    dates: [
      { key: 'issued_at', label: 'Examined on', required: false },
      { key: 'expires_at', label: 'Expires', required: true },
    ],
    texts: [],
  },
];

/**
 * For `references`, `name` and `phone` get their plain readers and `state` one that may be
 * cleared. A `select` has no entry in `KINDS`, so its reader is made from the values of its
 * options.
 */
export const readersOf = (fields: Field[]): Readers =>
  Object.fromEntries(
    fields.map(({ key, type, required, options = [] }) => {
      const read: Readers[string] = type === 'select' ? oneOf(...options.map(({ value }) => value)) : KINDS[type];
      return [key, required ? read : clearable(read)];
    }),
  );
