import { whenOver } from './signIn';
import { inTurn } from './turns';

type Line = {
  /** How many wishes there have been, so that each can tell whether it is the last. */
  count: number;
  /** What the server has last agreed to, if it is certain. */
  stands: unknown;
};

const lines = new Map<string, Line>();

/** A later tap counts, or the item already is as it was wished. */
export class SupersededError extends Error {
  override readonly name = 'SupersededError';
}

/** One request at a time for each item: of the wishes that come meanwhile only the last is sent, if it changes anything. */
export function sendWish<Answer>(item: string, wish: unknown, send: () => Promise<Answer>): Promise<Answer> {
  const line = lines.get(item) ?? { count: 0, stands: undefined };
  lines.set(item, line);
  line.count += 1;
  const place = line.count;
  const isLast = () => line.count === place;

  const turn = inTurn(`wish ${item}`, async () => {
    if (!isLast() || line.stands === wish) throw new SupersededError();
    line.stands = undefined;
    try {
      const answer = await send();
      line.stands = wish;
      return answer;
    } catch (failure) {
      throw isLast() ? failure : new SupersededError();
    }
  });
  void whenOver(turn).then(() => isLast() && lines.delete(item));
  return turn;
}
