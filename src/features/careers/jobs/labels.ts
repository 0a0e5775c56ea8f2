import { ApiError } from '@/core/api/errors';
import { refusalIn } from '@/core/form/failures';
import { type TextKey, type Translate, textOr } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';

const STATUS_TONES = new Map<string, BadgeTone>([
  ['submitted', 'info'],
  ['viewed', 'info'],
  ['shortlisted', 'warning'],
  ['rejected', 'danger'],
  ['hired', 'success'],
]);

export const applicationStatusTone = (status: string): BadgeTone => STATUS_TONES.get(status) ?? 'neutral';

export const applicationStatusLabel = (status: string, t: Translate) => textOr(`jobs.status.${status}`, status, t);

export const dqfLabel = (type: string, t: Translate) => textOr(`jobs.dqf.${type}`, type, t);

export const driverTypeLabel = (type: string, t: Translate) => textOr(`jobs.driverType.${type}`, type, t);

/** What the server says against a field of the request, or against an entry of it ("states.0"). */
export function complaintAbout(failure: unknown, field: string): string | undefined {
  if (!(failure instanceof ApiError)) return undefined;
  return Object.entries(failure.fieldErrors).find(([name]) => name.split('.')[0] === field)?.[1][0];
}

/** Each write of the job board has one usual refusal, which the app words itself where the server says nothing. */
export const usualRefusal = (failure: unknown, reason: TextKey, t: Translate): string | undefined =>
  failure instanceof ApiError && failure.kind === 'validation' ? (refusalIn(failure) ?? t(reason)) : undefined;
