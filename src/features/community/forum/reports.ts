import { apiFetch } from '@/core/api/client';

/** Tells the moderators of something that a user wrote: a post, a comment, a tip about a facility or a listing. */
export type ContentReport = {
  type: 'post' | 'comment' | 'note' | 'listing';
  ulid: string;
  reason?: string | null;
};

export const reportContent = (report: ContentReport, signal?: AbortSignal) =>
  apiFetch('/api/v1/community/reports', { json: report, signal });
