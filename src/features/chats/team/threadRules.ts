import type { Translate } from '@/i18n/i18n';
import { dayBefore, dayHere, formatDate, formatTime, parseDate } from '@/kit';
import type { ChatAttachment, ChatMessage } from './records';

export type ThreadRow = {
  message: ChatMessage;
  /** On the phone's clock; empty for a text that is no time. */
  time: string;
  /** The separator above the first message of a day. */
  dayLabel: string | null;
  /** Opens a group: the messages of one side on one day. */
  first: boolean;
  /** Closes it. */
  tail: boolean;
};

type AmongNeighbours = { message: ChatMessage; previous: ChatMessage | undefined; next: ChatMessage | undefined };

function dayOf({ sent_at }: ChatMessage): string {
  const date = parseDate(sent_at);
  return date ? dayHere(date) : sent_at.slice(0, 10);
}

function dayLabel(message: ChatMessage, t: Translate, language: string, today: string): string {
  const day = dayOf(message);
  if (day === today) return t('chats.today');
  return day === dayBefore(today) ? t('chats.yesterday') : formatDate(message.sent_at, language);
}

/** Needs only the two neighbours, so that a long thread builds no rows but those that it draws. */
export function threadRow(
  { message, previous, next }: AmongNeighbours,
  t: Translate,
  language: string,
  today: string,
): ThreadRow {
  const day = dayOf(message);
  const isNewDay = !previous || dayOf(previous) !== day;
  return {
    message,
    time: formatTime(message.sent_at, language, { hour: 'numeric', minute: '2-digit' }) ?? '',
    dayLabel: isNewDay ? dayLabel(message, t, language, today) : null,
    first: isNewDay || previous.mine !== message.mine,
    tail: !next || next.mine !== message.mine || dayOf(next) !== day,
  };
}

/** White space, the variation selector, the joiner and the skin tones. */
const UNCOUNTED = /\s|\uFE0F|\u200D|[\u{1F3FB}-\u{1F3FF}]/gu;
const FEW_EMOJI = /^[\u{1F000}-\u{1FAFF}\u2600-\u27BF\u2B00-\u2BFF\u203C\u2049]{1,3}$/u;

/** The number of emoji in a text of one to three and nothing else, otherwise 0. Counts code points: a flag is two. */
export function emojiOnlyCount(text: string): number {
  const counted = text.replace(UNCOUNTED, '');
  return FEW_EMOJI.test(counted) ? [...counted].length : 0;
}

export function tileSize({ width, height }: Pick<ChatAttachment, 'width' | 'height'>) {
  const aspect = width && height ? height / width : 0.75;
  return { width: 220, height: Math.min(280, Math.max(120, Math.round(220 * aspect))) };
}
