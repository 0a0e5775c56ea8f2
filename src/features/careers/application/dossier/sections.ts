/*
 * Defines the form of each dossier section: its fields, its repeatable groups, and the pair of
 * functions that turn stored data into form values and back into a body. `dossierSection` checks
 * the key, makes the field helpers for one language and one set of options, and runs the builder
 * of that key. Most builders lean on `plain` or `incidents` for the conversion, while personal
 * data and experience bring their own because their stored and held shapes differ.
 */
import type { TextKey, Translate } from '@/i18n/i18n';
import { rowsOf, type Schema, type SchemaField, type SchemaGroup, type Values } from '../form/schema';
import type { DossierOptions } from '../records';
import {
  clean,
  dumpExperience,
  dumpIncidents,
  dumpPersonal,
  EXPERIENCE_KINDS,
  filledRows,
  loadExperience,
  pick,
} from './mappers';

/**
 * The overview lists the sections in this order. The key type comes from this list, so a key added
 * here doesn't compile until `BUILDERS` has an entry for it.
 */
export const DOSSIER_SECTIONS = [
  'personal',
  'addresses',
  'licenses',
  'experience',
  'accidents',
  'convictions',
  'employers',
  'dna',
] as const;

type DossierSectionKey = (typeof DOSSIER_SECTIONS)[number];

export type DossierSectionSchema = Schema & {
  key: DossierSectionKey;
  /** From the dossier's `data` to the form's values. */
  load: (data: Values) => Values;
  /** From the form's values to the body that saves this section alone. */
  dump: (values: Values) => Values;
};

/**
 * Takes the name out of a text key: "application.fields.dob" gives "dob", and keys outside that
 * prefix drop out. A field made by the helpers therefore can't compile without a label text.
 */
type Labelled<Key> = Key extends `application.fields.${infer Name}` ? Name : never;
type FieldName = Labelled<TextKey>;
type Builder = (tools: ReturnType<typeof toolsFor>) => Omit<DossierSectionSchema, 'key'>;

function toolsFor(t: Translate, options: DossierOptions) {
  const optional = (key: FieldName, type = 'text'): SchemaField => ({
    key,
    type,
    label: t(`application.fields.${key}`),
  });
  const required = (key: FieldName, type = 'text'): SchemaField => ({ ...optional(key, type), required: true });
  return { t, options, optional, required };
}

const keysOf = (fields: SchemaField[]) => fields.map(({ key }) => key);

/** A section whose answers are stored the way the form holds them. */
const plain = (fields: SchemaField[], ...groups: SchemaGroup[]) => ({
  fields,
  groups,
  // Only the schema's own fields are taken, with null for a missing one. A group that isn't stored
  // as a list starts as [].
  load: (data: Values) => ({
    ...pick(data, keysOf(fields)),
    ...Object.fromEntries(groups.map(({ key }) => [key, rowsOf(data[key])])),
  }),
  // Hidden fields are sent too, as visibility plays no part here. Empty texts become null and
  // empty rows go: [{}, { city: '' }, { city: 'Gary', zip: '' }] leaves one row, with zip null.
  dump: (values: Values) => ({
    ...clean(pick(values, keysOf(fields))),
    ...Object.fromEntries(groups.map(({ key }) => [key, filledRows(values[key])])),
  }),
});

/**
 * `none` must have the key `accidents_none` or `convictions_none`, since `dumpIncidents` builds
 * that name from `key` by itself.
 */
const incidents = (key: 'accidents' | 'convictions', none: SchemaField, title: string, fields: SchemaField[]) => ({
  fields: [none],
  groups: [{ key, title, max: 20, fields }],
  // An unanswered "none" starts as false, not null, so the form opens with "no" chosen.
  load: (data: Values) => ({ [none.key]: data[none.key] ?? false, [key]: rowsOf(data[key]) }),
  dump: (values: Values) => dumpIncidents(key, values),
});

const BUILDERS: Record<DossierSectionKey, Builder> = {
  personal({ optional, required }) {
    const fields = [
      required('first_name'),
      optional('middle_name'),
      required('last_name'),
      optional('other_names'),
      required('dob', 'date'),
      required('ssn', 'ssn'),
      required('phone', 'tel'),
      required('address_street'),
      required('address_city'),
      required('address_state', 'state'),
      required('address_zip'),
      required('address_since', 'month'),
      required('emergency_name'),
      required('emergency_phone', 'tel'),
      optional('emergency_relation'),
    ];
    // The spread comes first so that the empty text replaces whatever was picked for `ssn`. Left
    // empty, it is dropped again by `dumpPersonal`, and the number on file stays.
    return { fields, groups: [], load: (data) => ({ ...pick(data, keysOf(fields)), ssn: '' }), dump: dumpPersonal };
  },

  addresses: ({ t, optional, required }) =>
    plain([], {
      key: 'addresses',
      title: t('application.groups.address'),
      max: 10,
      fields: [
        required('street'),
        required('city'),
        required('state', 'state'),
        optional('zip'),
        required('from', 'month'),
        required('to', 'month'),
      ],
    }),

  // The details show only while `license_denied` is exactly true. After a change to "no" their
  // text is still held and still sent.
  licenses: ({ t, options, optional, required }) =>
    plain(
      [
        required('first_cdl', 'month'),
        required('first_cdl_state', 'state'),
        required('license_denied', 'bool'),
        { ...optional('license_denied_details', 'textarea'), show_if: ['license_denied', true] },
      ],
      {
        key: 'licenses',
        title: t('application.groups.license'),
        max: 10,
        fields: [
          required('state', 'state'),
          required('number'),
          {
            ...required('class', 'select'),
            options: options.license_classes.map((value) => ({ value, label: value })),
          },
          optional('endorsements', 'endorsements'),
          required('expires', 'date'),
        ],
      },
    ),

  // Each field gets its kind as a prefix, so "miles" of "ts" is held as "ts.miles".
  // `dumpExperience` splits at the dot and uses the first two parts, so neither a kind nor a field
  // name may contain one. The text for the label of "other" is named `other_label`, but its key
  // must be `label`, hence the override.
  experience: ({ t, options, optional }) => ({
    fields: EXPERIENCE_KINDS.flatMap((kind) =>
      [
        ...(kind === 'other' ? [{ ...optional('other_label'), key: 'label' }] : []),
        {
          key: 'type',
          type: 'text',
          label: `${options.experience[kind] ?? kind} — ${t('application.fields.equipment_type')}`,
        },
        optional('from', 'month'),
        optional('to', 'month'),
        optional('miles', 'count'),
      ].map((field) => ({ ...field, key: `${kind}.${field.key}` })),
    ),
    groups: [],
    load: loadExperience,
    dump: dumpExperience,
  }),

  // Fatalities and injuries leave as numbers: "2" becomes 2 and an empty one 0, while unreadable
  // text goes out as typed.
  accidents: ({ t, optional, required }) =>
    incidents('accidents', optional('accidents_none', 'bool'), t('application.groups.accident'), [
      required('date', 'date'),
      required('nature'),
      required('fatalities', 'count'),
      required('injuries', 'count'),
      required('cmv', 'bool'),
    ]),

  convictions: ({ t, optional, required }) =>
    incidents('convictions', optional('convictions_none', 'bool'), t('application.groups.conviction'), [
      required('date', 'date'),
      required('violation'),
      required('state', 'state'),
      required('cmv', 'bool'),
      optional('penalty'),
    ]),

  employers: ({ t, optional, required }) =>
    plain([optional('gaps', 'textarea')], {
      key: 'employers',
      title: t('application.groups.employer'),
      max: 30,
      fields: [
        required('name'),
        required('address'),
        optional('phone', 'tel'),
        optional('email', 'email'),
        optional('usdot', 'count'),
        required('position'),
        required('from', 'month'),
        optional('to', 'month'),
        optional('reason'),
        required('fmcsr', 'bool'),
        required('safety_sensitive', 'bool'),
      ],
    }),

  // `return_to_duty` is asked only after a positive test, yet an answer given earlier is still
  // sent once it is hidden.
  dna: ({ optional, required }) =>
    plain([
      required('tested_positive', 'bool'),
      { ...optional('return_to_duty', 'bool'), show_if: ['tested_positive', true] },
    ]),
};

export const asDossierSection = (text: string) => DOSSIER_SECTIONS.find((key) => key === text);

/** The form of one section with its labels in the language of `t`; nothing for a key that names none. */
export function dossierSection(text: string, t: Translate, options: DossierOptions): DossierSectionSchema | undefined {
  const key = asDossierSection(text);
  // Builds new objects on every call, with labels fixed in the language of `t`. A caller that
  // needs a stable schema has to memoize it.
  return key && { key, ...BUILDERS[key](toolsFor(t, options)) };
}
