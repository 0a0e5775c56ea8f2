// Times are ISO texts, amounts in cents. What the server may leave out is optional.

export type RateConFinding = {
  /** Names the text "ratecon.finding.…". */
  code: string;
  /** "high", "medium" or "info". */
  severity: string;
  params?: Record<string, unknown> | null;
};

export type RateConDigitalSignature = {
  signer?: string | null;
  name?: string | null;
  signed_at?: string | null;
  /** Absent when it could not be verified. */
  valid?: boolean | null;
};

/** The structure of the file. */
export type RateConFacts = {
  /** "pdf", or something else for a photo or scan. */
  kind: string;
  created_at?: string | null;
  modified_at?: string | null;
  /** The programs that made the file. */
  creator?: string | null;
  producer?: string | null;
  saves?: number | null;
  signatures?: RateConDigitalSignature[] | null;
};

export type RateConPageSignature = { party: string; name?: string | null; date?: string | null };

/** What is printed on the page. */
export type RateConPrintedFields = {
  issued_date?: string | null;
  broker_mc?: string | null;
  broker_email?: string | null;
  payment_terms?: string | null;
  signatures?: RateConPageSignature[] | null;
};

export type RateConCheckReport = {
  /** "high", "caution" or "clear". */
  level: string;
  findings: RateConFinding[];
  facts: RateConFacts;
  /** Absent when the content was not read. */
  document?: RateConPrintedFields | null;
};

/** The check of one file. */
export type RateConCheck = {
  check: RateConCheckReport;
  /** "quota_exceeded" or "unavailable" where the content could not be read. */
  ai_status?: string | null;
  /** The rate that is printed on it. */
  rate_cents?: number | null;
};

/** The check of a file that the driver uploaded. */
export type PersonalCheck = RateConCheck & {
  ulid: string;
  /** Of the file. */
  name: string;
  broker?: string | null;
  level?: string | null;
  load_number?: string | null;
  created_at: string;
};

export type RateConChecksPage = {
  data: PersonalCheck[];
  /** How many files may still be read by AI this month. */
  quota?: { remaining: number; limit: number } | null;
};
