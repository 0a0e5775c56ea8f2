import type { Query } from '@tanstack/react-query';
import { isWithdrawn, OUTAGE_MS } from './errors';
import { isHeldBy, whenLetGo } from './heldWork';
import { screenOf } from './screenDoors';

/** A gateway may refuse for the server: what is refused is asked for once more before the refusal shows. */
export const SECOND_LOOK_MS = 500;

/** The queries that the server has refused since it last answered them with a record. */
const refused = new WeakSet<object>();

/** The refused queries that are asked again once nothing is typed on their screens any more. */
const held = new WeakSet<object>();

export function noteRefusal(query: Query): void {
  if (!query.state.fetchMeta?.fetchMore) refused.add(query);
}

export const forgetRefusal = (query: Query) => refused.delete(query);

function askAgain(query: Query<unknown, unknown>): void {
  if (query.isActive()) query.fetch().catch(() => {});
}

/** A screen that still showed the record would offer what the server refuses. */
export function dropWithdrawn(failure: unknown, query: Query<unknown, unknown>): void {
  const { fetchMeta, data } = query.state;
  // A further page that is gone says nothing of those before it.
  if (!isWithdrawn(failure) || data === undefined || fetchMeta?.fetchMore || query.meta?.staysWhenRefused) return;
  const isHeld = () => query.observers.some((observer) => isHeldBy(screenOf(observer)));
  if (!refused.has(query)) {
    refused.add(query);
    setTimeout(askAgain, SECOND_LOOK_MS, query);
  } else if (!isHeld()) {
    query.setState({ data: undefined, dataUpdatedAt: 0 });
    // What a gateway has hidden comes back then.
    setTimeout(askAgain, OUTAGE_MS, query);
  }
  // A record stays while something is typed on its screen. Afterwards it is asked for again, not dropped at once: a
  // text that could not be sent comes back into its field.
  else if (!held.has(query)) {
    held.add(query);
    whenLetGo(isHeld, () => {
      held.delete(query);
      askAgain(query);
    });
  }
}
