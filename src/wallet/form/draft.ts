import type { PickedFile } from '@/media/picked';

/** A photographed page, or the one file that was picked in place of photos. */
export type Page = PickedFile;

/** The values of the fields that only some types have. They stay when the type changes, for types that share them. */
const NO_FIELDS = {
  class: '',
  decalNumber: '',
  endorsements: '',
  examinerLicense: '',
  examinerName: '',
  examinerState: '',
  iftaLicense: '',
  inspector: '',
  insurer: '',
  irpAccount: '',
  kyuNumber: '',
  lessor: '',
  nmWdtNumber: '',
  number: '',
  nyHutNumber: '',
  orAccount: '',
  permitNumber: '',
  plateNumber: '',
  policyNumber: '',
  registryNumber: '',
  restrictions: '',
  state: '',
  taxYear: '',
  titleNumber: '',
};

export type FieldKey = keyof typeof NO_FIELDS;

/** What the form holds. */
export type PaperDraft = Record<FieldKey, string> & {
  type: string;
  title: string;
  front: Page | null;
  back: Page | null;
  file: PickedFile | null;
  hasExpiry: boolean;
  /** "2026-05-01", or empty. */
  issuedAt: string;
  expiresAt: string;
  notes: string;
  /** The yearly premium in dollars, as typed. */
  insuranceValue: string;
};

export const emptyDraft = (type: string): PaperDraft => ({
  ...NO_FIELDS,
  type,
  title: '',
  front: null,
  back: null,
  file: null,
  hasExpiry: true,
  issuedAt: '',
  expiresAt: '',
  notes: '',
  insuranceValue: '',
});
