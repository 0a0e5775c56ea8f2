import { useQuery } from '@tanstack/react-query';
import { query } from '@/core/api/address';
import { fetchData } from '@/core/api/records';

/** What a review is about. A broker is known by its MC number, a place by its slug. */
export type ReviewSubject = { type: 'broker' | 'place'; id: string };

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

export type ReviewSummary = { rating: number | null; count: number };

export const reviewKeys = { subject: ({ type, id }: ReviewSubject) => ['reviews', type, id] as const };

const fetchReviews = ({ type, id }: ReviewSubject, signal: AbortSignal) =>
  fetchData<ReviewSummary>(`/api/v1/community/reviews${query({ subject_type: type, subject_id: id })}`, { signal });

export const useReviews = (subject: ReviewSubject) =>
  useQuery({
    queryKey: reviewKeys.subject(subject),
    queryFn: ({ signal }) => fetchReviews(subject, signal),
    staleTime: 60_000,
    retry: false,
  });
