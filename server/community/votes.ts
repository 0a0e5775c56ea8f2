/*
 * Adds to a kind of item, found by the caller's `find`, one address where the signed-in person
 * gives or takes back a vote.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { userUlid } from '../account/people';
import { signedIn } from '../account/signedIn';
import type { State } from '../account/state';
import { number, readFields } from '../http/fields';
import type { OfOne } from '../http/rows';

/** The ulids of those who have voted for it. */
export type Votable = { voters: Set<string> };

export const sampleVoters = (count: number) => new Set(Array.from({ length: count }, (_, n) => `voter-${n}`));

/**
 * `my_vote` is 1 or 0, and the score is simply the number of voters, as there are no votes
 * against.
 */
export const votesOf = ({ voters }: Votable, me: string) => ({ my_vote: Number(voters.has(me)), score: voters.size });

export function voteRoutes(
  app: FastifyInstance,
  state: State,
  path: string,
  find: (request: FastifyRequest<OfOne>) => Votable,
) {
  app.route<OfOne>({
    method: ['PUT', 'DELETE'],
    url: `${path}/:ulid/vote`,
    handler: async (request) => {
      const me = userUlid(signedIn(state, request));
      const item = find(request);
      if (request.method === 'PUT') {
        // Called for its check alone: a body whose value is not 1 is refused before the vote is
        // added.
        readFields(request.body, { value: number({ min: 1, max: 1 }) });
        // A set holds each ulid once, so voting twice still counts as one.
        item.voters.add(me);
      } else item.voters.delete(me);
      return votesOf(item, me);
    },
  });
}
