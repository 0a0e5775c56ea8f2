export const PARKING_ANSWERS = ['yes', 'limited', 'no'] as const;

export type Parking = (typeof PARKING_ANSWERS)[number];

/** What a driver says of a facility. */
export type FacilityReviewBody = {
  rating: number;
  parking?: Parking | null;
  overnight?: boolean;
  restroom?: boolean;
  wait_minutes?: number | null;
  text?: string | null;
};

export type FacilityReview = FacilityReviewBody & { ulid: string; created_at: string };

export type Facility = {
  ulid: string;
  name: string;
  city: string | null;
  state: string | null;
  category: string | null;
  /** Load stops carry the same code. */
  facility_code: string | null;
  /** The server's figures from the drivers' reviews. */
  aggregates: {
    rating: number | null;
    review_count: number;
    parking: Parking | null;
    overnight_pct: number | null;
    median_wait_minutes: number | null;
  };
  google_rating: number | null;
  google_attribution: string | null;
};

export type FacilityDetail = Facility & { my_review: FacilityReview | null; reviews: FacilityReview[] };

/** `q` is matched against name and code. */
export type FacilityFilter = { state?: string | null; code?: string | null; q?: string | null };
