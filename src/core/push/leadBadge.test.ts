/*
 * Walks the badge count through start, new lead and reset; the count lives in the module, so every
 * step builds on the one before.
 */
import { act, renderHook } from '@testing-library/react-native';
import { kv } from '@/platform/storage/kv';
import { hydrateLeadBadge, incrementLeadBadge, resetLeadBadge, useMarketLeadUnread } from './leadBadge';

const KEY = 'tarvelo.market_lead_badge';

test('the count goes on from the last run, unless new leads came first', () => {
  const { result } = renderHook(useMarketLeadUnread);
  const startWith = (stored: string) => {
    kv.set(KEY, stored);
    act(hydrateLeadBadge);
    return result.current;
  };
  // '-2' and 'many' (NaN) are not above zero; '3' is taken, after which '9' meets a count that is
  // no longer 0.
  expect(['-2', 'many', '3', '9'].map(startWith)).toEqual([0, 0, 3, 3]);
  act(incrementLeadBadge);
  expect([result.current, kv.get(KEY)]).toEqual([4, '4']);
  act(resetLeadBadge);
  expect([result.current, kv.get(KEY)]).toEqual([0, '0']);
});
