/** How long an answer serves before it is read again, where its query has no `staleTime` of its own. */
export const FRESH_MS = 30_000;
