export const CARRIER_DOCUMENT_TYPES = [
  'usdot_registration',
  'mc_authority',
  'coi_insurance',
  'auto_liability',
  'cargo_insurance',
  'ifta_license',
  'state_permits',
  'w9',
  'drug_alcohol_policy',
  'safety_policy',
] as const;

export type CarrierDocumentType = (typeof CARRIER_DOCUMENT_TYPES)[number];

export const REVIEW_ASPECTS = ['pay', 'home_time', 'equipment', 'dispatch'] as const;

/** A carrier that the driver drives or drove for. Only its own page has the four lists. */
export type Carrier = {
  /** Also the id of the carrier's company. */
  ulid: string;
  name: string;
  legal_name?: string | null;
  dot_number?: string | null;
  mc_number?: string | null;
  /** "active" or "former". */
  status: string;
  started_on?: string | null;
  ended_on?: string | null;
  company_documents?: CarrierDocument[];
  policies?: CarrierPolicy[];
  dna_receipts?: CarrierDnaReceipt[];
  my_documents?: CarrierSignedDocument[];
};

export type CarrierDocument = {
  ulid: string;
  /** One of `CARRIER_DOCUMENT_TYPES`, or one that the app doesn't know yet. */
  type: string;
  original_name: string;
  mime?: string | null;
  expires_at?: string | null;
  status: 'active' | 'expiring_soon' | 'expired';
};

type PolicyState = {
  /** The same for all versions of a policy. */
  ulid: string;
  title: string;
  version: number;
  /** When the driver acknowledged `version`. */
  acknowledged_at: string | null;
  /** The current version still waits for the driver. */
  needs_acknowledgment: boolean;
};

export type CarrierPolicy = PolicyState & { current_version: number };

export type CarrierPolicyVersion = PolicyState & {
  /** Null when the server no longer keeps it. */
  body: string | null;
};

/** The driver's receipt of one version of the drug-and-alcohol policy. */
export type CarrierDnaReceipt = { ulid: string; version: string; received_at: string; has_file: boolean };

export type CarrierSignedDocument = { key: string; title: string };

export type CarrierReviewBody = Record<(typeof REVIEW_ASPECTS)[number], number | null> & {
  rating: number;
  text: string;
};

export type CarrierReview = CarrierReviewBody & {
  /** Moderation has taken it off the public page. */
  hidden: boolean;
};
