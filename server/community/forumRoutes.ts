/*
 * Serves the forum: topics, posts, comments, following, votes and blocking an author. Requests
 * read the shared list from postsOf(state), pass it through the reader's blocks, and shape what is
 * left for that reader. Posts are removed outright, but a deleted comment stays in its array as an
 * emptied entry. That matters because each follower's progress is stored as a position in that
 * array.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { userUlid } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { oneOf, optional, readFields, text } from '../http/fields';
import { page } from '../http/page';
import { forbidden } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { originOf } from '../http/sampleAnswer';
import { type Comment, type Post, postsOf, TOPICS, type Written } from './forum';
import { authorRecord, block, COMMUNITY, hasBlocked, memberOf, remove } from './members';
import { voteRoutes, votesOf } from './votes';

const FORUM = `${COMMUNITY}/forum`;
const POST = `${FORUM}/posts/:ulid`;

/**
 * The pattern asks for at least one character that isn't white space, so a text of blanks is
 * refused.
 */
const words = (max: number) => text({ max, pattern: /\S/ });

/** Nobody is shown what an author wrote whom they have blocked. */
export function forumRoutes(app: FastifyInstance, { state }: RouteContext) {
  const me = (request: FastifyRequest) => userUlid(signedIn(state, request));
  function withoutBlocked<Item extends Written>(items: Item[], request: FastifyRequest): Item[] {
    const reader = me(request);
    return items.filter(({ author }) => !hasBlocked(state, reader, author.ulid));
  }
  // Blocked authors are filtered out before the search, so their items are treated like a ulid
  // that doesn't exist.
  function find<Item extends Written>(items: Item[], request: FastifyRequest<OfOne>): Item {
    return found(withoutBlocked(items, request), request.params.ulid);
  }
  function requireOwn<Item extends Written>(item: Item, request: FastifyRequest): Item {
    if (item.author.ulid !== me(request)) throw forbidden();
    return item;
  }
  const withoutDeleted = (comments: Comment[]) => comments.filter(({ status }) => status === 'visible');
  const findPost = (request: FastifyRequest<OfOne>) => find(postsOf(state), request);
  // Deleted comments are left out, so they can't be voted on, deleted again or used to block their
  // author.
  const findComment = (request: FastifyRequest<OfOne>) =>
    find(withoutDeleted(postsOf(state).flatMap((post) => post.comments)), request);

  const newEntry = (request: FastifyRequest, body: string): Written => ({
    ulid: randomUUID(),
    author: memberOf(signedIn(state, request)),
    body,
    voters: new Set(),
    created_at: new Date().toISOString(),
  });
  const shown = (item: Written, request: FastifyRequest) => ({
    ulid: item.ulid,
    body: item.body,
    created_at: item.created_at,
    author: authorRecord(state, item.author, originOf(request)),
    ...votesOf(item, me(request)),
  });
  // The count leaves out deleted comments and those of blocked authors, so two readers may see
  // different numbers for the same post.
  const shownPost = (post: Post, request: FastifyRequest) => ({
    ...shown(post, request),
    title: post.title,
    topic_slug: post.topic_slug,
    topic_name: TOPICS.find(({ slug }) => slug === post.topic_slug)?.name,
    comments_count: withoutDeleted(withoutBlocked(post.comments, request)).length,
  });
  const shownComment = (comment: Comment, post: Post, request: FastifyRequest) => ({
    ...shown(comment, request),
    post_ulid: post.ulid,
    status: comment.status,
  });
  // Does nothing for those who don't follow, so reading a post never makes anyone a follower. The
  // full length is stored, hidden and deleted comments included, because it is later used as an
  // index into the unfiltered array.
  function markSeen(post: Post, request: FastifyRequest) {
    if (post.followers.has(me(request))) post.followers.set(me(request), post.comments.length);
  }

  app.get(`${FORUM}/topics`, async (request) => {
    const posts = withoutBlocked(postsOf(state), request);
    const countIn = (slug: string) => posts.filter((post) => post.topic_slug === slug).length;
    return { data: TOPICS.map((topic) => ({ ...topic, posts_count: countIn(topic.slug) })) };
  });

  app.get(`${FORUM}/posts`, async (request) => {
    const all = withoutBlocked(postsOf(state), request);
    const { sort, topic } = readFields(request.query, {
      sort: optional(oneOf('latest', 'hot')),
      topic: optional(text()),
    });
    const posts = all.filter((post) => !topic || post.topic_slug === topic);
    // The sort is in place, but on a copy made by the filters, so the shared list keeps its order.
    // Posts with equal votes stay in the order of that list.
    if (sort === 'hot') posts.sort((one, other) => other.voters.size - one.voters.size);
    const { data, next_cursor } = page(posts, request.query);
    return { data: data.map((post) => shownPost(post, request)), next_cursor };
  });

  app.post(`${FORUM}/posts`, async (request, reply) => {
    // Authors follow their own post from the start, with no comments seen.
    const followers = new Map([[me(request), 0]]);
    const topic_slug = oneOf(...TOPICS.map(({ slug }) => slug));
    const { body, ...head } = readFields(request.body, { topic_slug, title: words(160), body: words(10_000) });
    const post = { ...newEntry(request, body), ...head, comments: [], followers };
    // New posts go to the front, since the list is read as newest first without being sorted.
    postsOf(state).unshift(post);
    return reply.code(201).send(shownPost(post, request));
  });

  app.get<OfOne>(POST, async (request) => {
    const post = findPost(request);
    // Opening the post is what clears its unread count for a follower.
    markSeen(post, request);
    return { ...shownPost(post, request), following: post.followers.has(me(request)) };
  });

  app.delete<OfOne>(POST, async (request, reply) => {
    const post = requireOwn(findPost(request), request);
    remove(postsOf(state), (other) => other === post);
    return reply.code(204).send();
  });

  app.get(`${FORUM}/following`, async (request) => ({
    data: withoutBlocked(postsOf(state), request).flatMap((post) => {
      // Undefined means not following, while 0 is a follower who has seen nothing, so the test
      // below must not treat the two alike.
      const seen = post.followers.get(me(request));
      // Cut first, filter afterwards: the seen number counts all comments. With 5 comments and 3
      // seen, the last two are checked, and if one of them is deleted, 1 is unread.
      const unread_comments = withoutDeleted(withoutBlocked(post.comments.slice(seen), request)).length;
      return seen === undefined ? [] : { ...shownPost(post, request), unread_comments };
    }),
  }));

  app.route<OfOne>({
    method: ['PUT', 'DELETE'],
    url: `${POST}/follow`,
    handler: async (request, reply) => {
      const { followers, comments } = findPost(request);
      // Following starts with all present comments as seen. Sending it again marks everything as
      // seen once more.
      if (request.method === 'PUT') followers.set(me(request), comments.length);
      else followers.delete(me(request));
      return reply.code(204).send();
    },
  });

  app.get<OfOne>(`${POST}/comments`, async (request) => {
    const post = findPost(request);
    // Deleted comments remain in this listing, with their status and an empty body, though the
    // counts leave them out.
    const { data, next_cursor } = page(withoutBlocked(post.comments, request), request.query);
    return { data: data.map((comment) => shownComment(comment, post, request)), next_cursor };
  });

  app.post<OfOne>(`${POST}/comments`, async (request, reply) => {
    const post = findPost(request);
    const { body } = readFields(request.body, { body: words(5000) });
    const comment: Comment = { ...newEntry(request, body), status: 'visible' };
    post.comments.push(comment);
    // Comes after the push, so that followers don't find their own comment unread.
    markSeen(post, request);
    return reply.code(201).send(shownComment(comment, post, request));
  });

  app.delete<OfOne>(`${FORUM}/comments/:ulid`, async (request, reply) => {
    // The entry is overwritten and not taken out: a shorter array would shift the positions that
    // followers have stored, and a new comment could then pass as seen.
    Object.assign(requireOwn(findComment(request), request), { status: 'deleted', body: '' });
    return reply.code(204).send();
  });

  // Posts and comments get the same vote and block routes; they differ in the path and in the
  // finder that looks the item up.
  for (const [kind, findItem] of Object.entries({ posts: findPost, comments: findComment })) {
    voteRoutes(app, state, `${FORUM}/${kind}`, findItem);
    app.post<OfOne>(`${FORUM}/${kind}/:ulid/block-author`, async (request, reply) => {
      const { author } = findItem(request);
      if (author.ulid === me(request)) throw forbidden('You cannot block yourself.');
      block(state, me(request), author);
      return reply.code(204).send();
    });
  }
}
