import type { Query } from '@tanstack/react-query';
import { isAskedByScreen } from './askedByScreen';

/** A lost answer is made good by the next attempt more often than not, and until then nothing jumps. */
const QUIET_MS = 1500;

/** A read without any answer has failed from its first failure on, also while it is still being tried. */
export function tellFailure(failure: unknown, query: Query): void {
  const { promise } = query;
  setTimeout(() => {
    const { dataUpdatedAt, fetchMeta } = query.state;
    // The phone's own copy, whose time is 0, is no answer. After a real one, only a further page is missed.
    const isMissed = dataUpdatedAt === 0 || fetchMeta?.fetchMore;
    if (query.promise === promise && isMissed) query.setState({ status: 'error', error: failure as Error });
  }, QUIET_MS);
}

/** The library would join a read that waits for its next attempt, and hide the failure when one without data begins. */
export function askAtOnce(query: Query): void {
  const fetch = query.fetch.bind(query);
  query.fetch = (options, how) => {
    const { data, error, fetchFailureCount } = query.state;
    if (how?.cancelRefetch && data === undefined && fetchFailureCount > 0) void query.cancel({ silent: true });
    // What is read again by itself has failed until there is an answer.
    const staysFailed =
      !isAskedByScreen(options, how) && query.observers.some((observer) => observer.getCurrentResult().isLoadingError);
    const answer = fetch(options, how);
    if (staysFailed && query.state.status === 'pending') query.setState({ status: 'error', error });
    return answer;
  };
}
