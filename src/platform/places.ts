export type Position = {
  lat: number;
  lng: number;
  /** Horizontal accuracy in metres. */
  accuracy: number | null;
  /** When it was taken, in milliseconds since the epoch. */
  at: number;
};

export type PositionRequest = {
  accuracy: 'balanced' | 'high';
  timeoutMs: number;
  /** The user wants something else, such as a photo: the phone must not offer to switch its location on for that. */
  unasked?: boolean;
};

export type Place = {
  name: string | null;
  streetNumber: string | null;
  street: string | null;
  city: string | null;
  /** A county. */
  subregion: string | null;
  /** A state or province. */
  region: string | null;
};
