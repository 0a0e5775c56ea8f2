/*
 * Defines the shapes of forum posts and comments, and builds the sample forum from the fixtures
 * and the threads below. Each fixture post is joined by ulid to its author, score, body and
 * replies, then given an age, voters and followers. The result is handed out through postsOf,
 * whose list the routes change in place.
 */
import { hoursAgo } from '@/demo/dates';
import { followedPostsFixture, forumPostsFixture, forumTopicsFixture } from '@/demo/fixtures/community';
import { hasRecords, samplePeople, userUlid } from '../account/people';
import { kept } from '../http/kept';
import type { Member } from './members';
import { sampleVoters, type Votable } from './votes';

export type Written = Votable & { ulid: string; author: Member; body: string; created_at: string };
export type Comment = Written & { status: 'visible' | 'deleted' };
export type Post = Written & {
  topic_slug: string;
  title: string;
  comments: Comment[];
  /** By follower, how many of the comments they have seen. */
  followers: Map<string, number>;
};

export const TOPICS = forumTopicsFixture;

const ANDRE = { ulid: 'U2', name: 'Andre F.', level: 3 };
const PRIYA = { ulid: 'U3', name: 'Priya R.', level: 6 };
const WADE = { ulid: 'U4', name: 'Wade T.', level: 4 };

/**
 * The first three entries are the author, the score and the body; every string after them is a
 * comment, oldest first.
 */
const THREADS: Record<string, [author: Member, score: number, body: string, ...comments: string[]]> = {
  FP1: [
    ANDRE,
    24,
    'Mine died at 2 am outside Laramie, twelve below. I idled till morning, but there has to be a better way.',
    'A 12-volt mattress pad. It draws next to nothing and heats you, not the cab.',
    'Check the glow pin first. Mine was only sooted up.',
    'Keep a zero-degree sleeping bag under the bunk, and never run a propane heater inside.',
    'Window covers make more of a difference than you would think.',
  ],
  FP2: [
    PRIYA,
    12,
    'Dry van, 42,000 lb. I was offered 1.95 a mile and passed.',
    'Got 2.30 on Tuesday.',
    'Hold out until the afternoon.',
  ],
  FP3: [
    WADE,
    31,
    'A cracked seal costs a dollar today and a road call in January. Carry four spares.',
    'And drain your tanks.',
  ],
  FP4: [PRIYA, 7, 'The lid of my second one just broke on I-40. Looking for one that latches.'],
  FP5: [
    ANDRE,
    18,
    'The road looks dry but the decks are glass before sunrise. Take it slow.',
    'Same near Vega. Thanks.',
  ],
};

function samplePosts(): Post[] {
  const regulars = samplePeople().filter(hasRecords).map(userUlid);
  // The place in the joined list sets the age, 3 hours for the first post and 14 for the second,
  // so the order of the fixtures is also newest first.
  return [...followedPostsFixture, ...forumPostsFixture].map(({ ulid, topic_slug, title, unread_comments }, place) => {
    const [author, score, body, ...answers] = THREADS[ulid] ?? [ANDRE, 0, ''];
    const age = 3 + place * 11;
    const others = [ANDRE, PRIYA, WADE].filter((member) => member !== author);
    // The two members who didn't write the post reply by turns. Comments follow each other by half
    // an hour: on a post 3 hours old, four of them fall 2.5, 2, 1.5 and 1 hours ago, so none lies
    // in the future.
    const comments = answers.map(
      (text, n): Comment => ({
        ulid: `${ulid}C${n + 1}`,
        author: others[n % 2] ?? author,
        body: text,
        status: 'visible',
        voters: sampleVoters(answers.length - n),
        created_at: hoursAgo(age - (n + 1) / 2),
      }),
    );
    // The fixture gives the unread count, but the map stores the seen count: with 4 comments and 1
    // unread, each follower has seen 3. A post with nothing unread starts without followers.
    const followers = new Map(
      unread_comments > 0 ? regulars.map((one) => [one, comments.length - unread_comments]) : [],
    );
    return {
      ulid,
      topic_slug,
      title,
      author,
      body,
      comments,
      followers,
      voters: sampleVoters(score),
      created_at: hoursAgo(age),
    };
  });
}

/** The newest first. */
export const postsOf = kept(samplePosts);
