export type AgreementStatus = 'signed' | 'awaiting_signature' | 'draft';

/** A paper of the agreement. */
export type PersonalDocument = {
  key: string;
  title: string;
  /** A signed copy can be downloaded. */
  signed: boolean;
};

export type PersonalField = {
  key: string;
  label: string;
  /** As it is to be shown. */
  value: string | null;
  type: string;
  wide: boolean;
};

/** What the office asks for under one title: single fields, or the same fields for each of several items. */
export type PersonalSection = {
  key: string;
  title: string;
  fields: PersonalField[] | null;
  rows: PersonalField[][] | null;
};

/** A driver's agreement with a company, in the words of the server. */
export type PersonalAgreement = {
  has_lease: boolean;
  applicant_label: string;
  effective_date: string | null;
  status: AgreementStatus;
  signed_at: string | null;
  documents: PersonalDocument[];
  /** The page on which the data can be changed. */
  edit_url: string | null;
  sections: PersonalSection[];
};

/** Null until the office has started one. */
export type PersonalData = { personal: PersonalAgreement | null };
