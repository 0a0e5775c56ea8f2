/** What a review is about. A broker is known by its MC number, a place by its slug. The name is never sent. */
export type ReviewSubject = { type: 'broker' | 'place'; id: string; name: string };

/** A load's contact at the broker. */
export type Broker = {
  company: string;
  contact_name?: string | null;
  email?: string | null;
  phone?: string | null;
  phone_ext?: string | null;
  mc_number?: string | null;
  /** Counts as long as nobody has reviewed the broker. */
  rating?: number | null;
};

export type Review = {
  /** "local" while it is being sent; "local-" and a time while it waits on the phone. */
  ulid: string;
  author: string;
  rating: number;
  text: string | null;
  photo_url?: string | null;
  created_at: string;
  mine: boolean;
};

export type ReviewSummary = { rating: number | null; count: number; reviews: Review[]; my_rating: number | null };

/** `photo` is the address of a picture on the phone. */
export type ReviewInput = { rating: number; text?: string; photo?: string };
