/*
 * Lets the type checker refuse a query key whose first part isn't one of the listed words.
 */
import '@tanstack/react-query';

/**
 * Splits at the first space and goes on with the rest: 'bank blocks cab' becomes 'bank' | 'blocks'
 * | 'cab'.
 */
type Words<Text> = Text extends `${infer First} ${infer Others}` ? First | Words<Others> : Text;

/** What the keys of queries begin with. A new feature adds its own. */
type ListedInQueryKeys = Words<
  | 'academy application badges bank blocks cab calculations carriers chats community connections depreciation driver'
  | 'drug-tests dvirs earnings emergency-contacts employments equipment expenses facilities facility-notes forum fuel'
  | 'handover invite jobs loads maintenance market market-chats me money network new-unit-photo notifications office'
  | 'personal personal-data pti ratecon resume reviews roadside service-schedule settlements wallet'
>;

declare module '@tanstack/react-query' {
  interface Register {
    queryKey: readonly [ListedInQueryKeys, ...unknown[]];
  }
}
