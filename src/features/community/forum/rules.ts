import type { SessionUser } from '@/core/session/user';
import type { Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import type { ForumPage, ForumTopic } from './records';

/** "now", "5m", "3h", "2d"; nothing for a text that is no time. */
export function timeAgo(time: string, now: number, t: Translate): string {
  const minutes = Math.floor((now - Date.parse(time)) / 60_000);
  if (Number.isNaN(minutes)) return '';
  if (minutes < 1) return t('forum.time.now');
  if (minutes < 60) return t('forum.time.minutes', { n: minutes });
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? t('forum.time.hours', { n: hours }) : t('forum.time.days', { n: Math.floor(hours / 24) });
}

export const levelBadgeTone = (level: number): BadgeTone => (level >= 5 ? 'info' : 'neutral');

/** Pinned topics first, and otherwise in the server's order. */
export const sortTopics = <Topic extends Pick<ForumTopic, 'is_pinned'>>(topics: readonly Topic[]): Topic[] => [
  ...topics.filter((topic) => topic.is_pinned),
  ...topics.filter((topic) => !topic.is_pinned),
];

export const topicLabel = ({ icon, name }: ForumTopic): string => `${icon} ${name}`;

/** What the server writes into `user_ulid` of the user's own posts and comments. */
export const myAuthorUlid = (user: SessionUser | null | undefined): string | null => user?.ulid ?? null;

/** The rows of all pages. One that a further page brings again shows once, in that later place. */
export function rowsOf<Row extends { ulid: string }>(pages: readonly ForumPage<Row>[] = []): Row[] {
  const rows = pages.flatMap((page) => page.data);
  const lastPlaces = new Map(rows.map((row, place) => [row.ulid, place]));
  return rows.filter((row, place) => lastPlaces.get(row.ulid) === place);
}
