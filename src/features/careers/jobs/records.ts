/** The job board's own list: past employment and a carrier's onboarding each have another. */
export const JOB_DRIVER_TYPES = ['company_driver', 'owner_operator', 'lease_operator'] as const;

export type JobDriverType = (typeof JOB_DRIVER_TYPES)[number];

export type JobContact = {
  /** The posting belongs to the user's own company. */
  own?: boolean;
  /** It is reposted from another site, which `apply_url` leads to. */
  external?: boolean;
  apply_url?: string | null;
  phone?: boolean;
};

export type Job = {
  ulid: string;
  title: string;
  company: { ulid?: string | null; name: string; verified: boolean; logo_url?: string | null };
  driver_type: string;
  state: string | null;
  states?: string[];
  city?: string | null;
  /** In hundredths of a percent when the unit is "percent". */
  pay_min_cents?: number | null;
  pay_max_cents?: number | null;
  pay_unit?: string | null;
  pay_summary: string | null;
  pay_description: string | null;
  lanes: string | null;
  description: string | null;
  requirements: string[];
  employment_type?: string | null;
  home_time?: string | null;
  benefits?: string[] | null;
  photos?: string[] | null;
  contact?: JobContact | null;
  share_url?: string | null;
  favorited?: boolean;
};

/** A posting as the server sends it. */
export type Posting = Partial<Job> & { endorsements?: string[] | null; min_experience_years?: number | null };

export type JobFilters = { state: string | null; driverType: JobDriverType | null };

export type JobApplication = {
  ulid: string;
  job_ulid: string;
  job_title: string;
  company_name: string;
  status: string;
  created_at: string;
};

export type ApplyBody = { message: string | null; shared_document_types: string[] };

/** A saved search. Without states it takes any state, without a driver type all types. */
export type JobAlert = { ulid: string; states: string[]; driver_type?: string | null; digest: string };

export type AlertBody = { states?: string[]; driver_type?: JobDriverType; digest: 'instant' };
