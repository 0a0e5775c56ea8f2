export type ForumTopic = {
  ulid: string;
  slug: string;
  name: string;
  /** One emoji. */
  icon: string;
  posts_count: number;
  is_pinned: boolean;
  category: 'work' | 'life';
};

export type ForumAuthor = { user_ulid: string; display_name: string; avatar_url: string | null; level: number };

/** 1 is an up-vote, 0 none. */
export type Vote = 0 | 1;

export type Voted = { my_vote: Vote; score: number };

export type ForumPost = Voted & {
  ulid: string;
  topic_slug: string;
  topic_name: string;
  title: string;
  body: string;
  author: ForumAuthor;
  comments_count: number;
  created_at: string;
  /** Only in the post's own answer. */
  following?: boolean;
  /** Only in the list of followed posts. */
  unread_comments?: number;
};

export type NewPost = Pick<ForumPost, 'topic_slug' | 'title' | 'body'>;

export type ForumComment = Voted & {
  ulid: string;
  post_ulid: string;
  body: string;
  /** A deleted comment keeps its place, without its text. */
  status: 'visible' | 'deleted';
  author: ForumAuthor;
  created_at: string;
};

/** A recent review of a facility; its votes say "helpful". */
export type StopReview = Voted & {
  ulid: string;
  facility_ulid: string;
  facility_name: string;
  rating: number;
  text: string;
};

export type FeedSort = 'latest' | 'hot';

export type ForumPage<Row> = { data: Row[]; next_cursor: string | null };
