type CabSummary = {
  required_total: number;
  /** Filled by a paper that an officer accepts. */
  required_ok: number;
  missing: number;
  expired: number;
  expiring: number;
};

/** One paper that belongs in the truck or trailer. */
export type CabSlot = {
  /** Of the wallet's types; the server has one slot for each. */
  type: string;
  required: boolean;
  status: 'valid' | 'on_file' | 'expiring' | 'expired' | 'missing';
  days_left?: number | null;
  /** "permits" for a state's permit. */
  group?: string | null;
  /** The paper that fills it, which may be of another type. */
  document?: { ulid: string; type?: string | null | undefined; expires_at?: string | null | undefined } | null;
};

export type Cab = { summary: CabSummary; slots: CabSlot[] };
