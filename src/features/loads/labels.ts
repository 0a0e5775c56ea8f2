/*
 * Turns the raw strings in load records into badge tones and translated words. A value the app has
 * its own text for is translated; another one goes through `readable`, so a status added on the
 * server still shows as words. A missing value gets a neutral tone, a general word or null,
 * depending on the function.
 */
import { hasText, type Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import { readStep } from './stops/nextAction';

type Value = string | null | undefined;

/**
 * `satisfies` checks the tones but keeps the literal keys, to which `isKnownStatus` narrows. A
 * status added here also needs its text under `loads.status`.
 */
const STATUS_TONES = {
  booked: 'neutral',
  upcoming: 'info',
  dispatched: 'info',
  assigned: 'info',
  accepted: 'info',
  in_transit: 'warning',
  at_pickup: 'warning',
  at_stop: 'warning',
  at_delivery: 'warning',
  delivered: 'success',
  completed: 'success',
  cancelled: 'danger',
  rejected: 'danger',
} satisfies Record<string, BadgeTone>;

/**
 * `Object.hasOwn` ignores inherited names: with `in`, a status of "constructor" would pass as
 * known.
 */
const isKnownStatus = (status: Value): status is keyof typeof STATUS_TONES => Object.hasOwn(STATUS_TONES, status ?? '');

export const statusTone = (status: Value): BadgeTone => (isKnownStatus(status) ? STATUS_TONES[status] : 'neutral');

export function statusLabel(status: Value, t: Translate): string {
  if (isKnownStatus(status)) return t(`loads.status.${status}`);
  return status ? readable(status) : t('loads.status.unknown');
}

/** What the driver does next, in words. No screen shows it yet. */
export function nextActionLabel(text: Value, t: Translate): string | null {
  const step = readStep(text);
  if (step) return t(`loads.next.${step.verb}`, { n: step.digits });
  return text ? readable(text) : null;
}

export function stopTypeLabel(type: Value, t: Translate): string {
  switch (type) {
    case 'pickup':
    case 'dropoff':
    case 'delivery':
      return t(`loads.stop.${type}`);
    default:
      return type ? readable(type) : t('loads.stop.stop');
  }
}

/** How the trailer was handled at a stop. */
export function trailerActionLabel(action: string, t: Translate): string {
  // The action is an open string, so the key may have no text and is looked up before it is
  // translated.
  const key = `checklist.trailerAction.${action}`;
  return hasText(key) ? t(key) : readable(action);
}

/** A value that the server knows and the app doesn't: "on_hold" reads "On hold". */
const readable = (value: string) => value.replaceAll('_', ' ').replace(/^[a-z]/, (letter) => letter.toUpperCase());
