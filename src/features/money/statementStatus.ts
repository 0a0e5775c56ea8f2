/*
 * Maps a statement status to a badge tone and a translated label; an unlisted status turns neutral
 * and shows its own text, or a dash when null or empty.
 */
import type { Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';

type Status = string | null | undefined;

const TONES = { pending: 'warning', approved: 'info', paid: 'success' } satisfies Record<string, BadgeTone>;

/**
 * Own keys only, so an inherited name such as "toString" does not pass.
 */
const isKnown = (status: Status): status is keyof typeof TONES => Object.hasOwn(TONES, status ?? '');

export const statementStatusTone = (status: Status): BadgeTone => (isKnown(status) ? TONES[status] : 'neutral');

export const statementStatusLabel = (status: Status, t: Translate): string =>
  isKnown(status) ? t(`statements.status.${status}`) : status || '—';
