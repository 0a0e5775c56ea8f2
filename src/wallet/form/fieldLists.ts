/*
 * Lists the fields that each type of paper adds to the form, once for papers of a unit and once
 * for the driver's own. `rulesOf` picks a list by type; `FieldInput` draws its entries,
 * `mistakeIn` looks for required ones left blank, and `paperRecord` sorts the values into details
 * or notes. The order of a list is therefore the order on screen, in the notes, and in which
 * missing fields are reported.
 */
import { US_STATES } from '@/core/catalog/vehicleCatalog';
import type { ChoiceOption } from '@/kit';
import type { DriverDocumentType, EquipmentDocumentType } from '../typeLists';
import type { FieldKey } from './draft';

type Shared = {
  /** Its label is the text `wallet.field.<key>`. */
  key: FieldKey;
  /**
   * Adds the star to the label and makes `mistakeIn` refuse a value that is blank after trimming.
   */
  required?: true;
  /** The name under which the value goes into the details; without one it becomes a line of the notes. */
  detail?: string;
};

/** One field that only papers of some types have. */
export type DocumentFieldSpec =
  | (Shared & { kind?: 'text'; numeric?: true })
  | (Shared & { kind: 'select'; options: readonly ChoiceOption[]; searchable?: true })
  | (Shared & {
      /**
       * The chosen codes are kept as one comma-joined string, so a code must not contain a comma
       * itself.
       */
      kind: 'checks';
      choices: readonly string[];
      /** What the keys of the choices' texts begin with. */
      choiceLabel: 'wallet.endorsement' | 'wallet.restriction';
      /**
       * Puts the code before the name on the chip and also changes the test id: `doc-endorse-H`,
       * but `doc-check-restrictions-hearing_aid`.
       */
      showCode?: true;
    });

export const CDL_CLASS_OPTIONS = ['A', 'B', 'C'].map((value) => ({ value, label: value }));

/**
 * `as const` keeps `kind` as the literal 'select'; widened to a string it would no longer fit the
 * union where this is spread.
 */
const STATES = { kind: 'select', options: US_STATES, searchable: true } as const;
const state: DocumentFieldSpec = { key: 'state', ...STATES };
/**
 * The yearly premium isn't among these fields: `needsInsuranceValue` in the rules brings it in.
 */
const policy: DocumentFieldSpec[] = [
  { key: 'insurer', required: true },
  { key: 'policyNumber', required: true },
];

/**
 * A type missing from this record fails to compile. An empty list, as for `other`, makes `rulesOf`
 * ask for a title instead.
 */
export const UNIT_DOCUMENT_FIELDS: Record<EquipmentDocumentType, readonly DocumentFieldSpec[]> = {
  registration: [
    { key: 'plateNumber', required: true },
    { ...state, required: true },
  ],
  cab_card: [{ key: 'plateNumber', required: true }, { key: 'irpAccount' }],
  annual_inspection: [{ key: 'inspector' }, { key: 'decalNumber' }],
  insurance: policy,
  physical_damage: policy,
  lease_agreement: [{ key: 'lessor', required: true }],
  title: [{ key: 'titleNumber' }, state],
  irp: [{ key: 'irpAccount', required: true }],
  ifta: [{ key: 'iftaLicense', required: true }, state],
  hut_2290: [{ key: 'taxYear', required: true, numeric: true }],
  kyu: [{ key: 'kyuNumber', required: true }],
  ny_hut: [{ key: 'nyHutNumber', required: true }],
  nm_wdt: [{ key: 'nmWdtNumber', required: true }],
  or_weight_mile: [{ key: 'orAccount', required: true }],
  permit: [{ key: 'permitNumber', required: true }, state],
  other: [],
};

/**
 * Only the medical card's fields have a `detail`, so its values are stored as details, while those
 * of other types become lines of the notes. `insurance` here has one optional number, unlike the
 * unit's paper of the same name.
 */
export const DRIVER_DOCUMENT_FIELDS: Record<DriverDocumentType, readonly DocumentFieldSpec[]> = {
  cdl: [
    { key: 'number', required: true },
    { key: 'class', required: true, kind: 'select', options: CDL_CLASS_OPTIONS },
    { ...state, required: true },
    {
      key: 'endorsements',
      kind: 'checks',
      choices: ['H', 'N', 'T', 'P', 'S', 'X'],
      choiceLabel: 'wallet.endorsement',
      showCode: true,
    },
  ],
  medical_card: [
    { key: 'examinerName', required: true, detail: 'examiner' },
    { key: 'registryNumber', required: true, numeric: true, detail: 'registry' },
    { key: 'examinerLicense', detail: 'examiner_license' },
    { key: 'examinerState', ...STATES, detail: 'examiner_state' },
    {
      key: 'restrictions',
      kind: 'checks',
      choices: [
        'corrective_lenses',
        'hearing_aid',
        'waiver_exemption',
        'spe_certificate',
        'exempt_intracity_zone',
        'qualified_391_64',
        'grandfathered',
      ],
      choiceLabel: 'wallet.restriction',
      detail: 'restrictions',
    },
  ],
  insurance: [{ key: 'number' }],
  twic: [{ key: 'number' }],
  passport: [{ key: 'number' }],
  other: [],
};
