/** What happened, in the order of the chips. */
export const ROADSIDE_KINDS = ['breakdown', 'tire', 'towing', 'accident', 'other'] as const;

type RoadsideKind = (typeof ROADSIDE_KINDS)[number];

export type RoadsideReport = {
  kind: RoadsideKind;
  note: string | null;
  lat: number | null;
  lng: number | null;
  address: string | null;
  /** Null when the driver isn't sure. */
  canMove: boolean | null;
  /** The truck's unit number. */
  unit: string | null;
  /** For which the driver worked when they sent it. */
  companyId: string | null;
};

/** What became of an alert: how many people have it, and whether they know where the truck stands. */
export type Notified = { count: number; hasPlace: boolean };

/** What the driver has entered about the incident. */
export type Incident = { kind: RoadsideKind; canMove: 'yes' | 'no' | 'unsure'; note: string };
