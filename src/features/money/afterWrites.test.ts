/*
 * Checks which cached sums go stale once the outbox has delivered an item of a given kind. Each
 * row names a kind and the query keys that must be invalidated; the test fills those keys, runs
 * refreshAfter and looks at their state. It needs neither a screen nor a network.
 */
import type { QueryKey } from '@tanstack/react-query';
import { createQueryClient } from '@/core/api/queryClient';
import { personalKeys } from '@/features/books/own/keys';
import { loadsKeys } from '@/features/loads/keys';
import type { ItemKind } from '@/outbox/items';
import { refreshAfter } from '@/outbox/refresh';
import { moneyKeys } from './earnings/queries';
import { earningsKeys } from './personalSettings';
import { statementsKeys } from './settlements/queries';

const YEAR = moneyKeys.year();
const BOOKS = personalKeys.insights(2026);
const { currentWeek } = earningsKeys;

test.each<[ItemKind, ...QueryKey[]]>([
  ['expense', YEAR, statementsKeys.year()],
  ['status', YEAR, currentWeek, statementsKeys.year()],
  ['personal_load', loadsKeys.all, loadsKeys.metrics('week', 0), BOOKS, currentWeek],
  ['personal_statement', loadsKeys.all, BOOKS],
  ['fuel_log', YEAR, BOOKS],
])('once the server has a %s, every sum that holds it is read again', (kind, ...sums) => {
  const client = createQueryClient();
  // Invalidation marks only queries that are in the cache, so each key needs an entry first. The
  // content doesn't matter.
  for (const sum of sums) client.setQueryData(sum, {});
  refreshAfter(client, kind);
  // Comparing the leftovers with an empty list makes a failure print the very keys that were
  // missed.
  expect(sums.filter((sum) => !client.getQueryState(sum)?.isInvalidated)).toEqual([]);
  client.clear();
});
