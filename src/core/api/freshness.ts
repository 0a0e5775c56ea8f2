/** How long an answer counts as fresh, unless its query says otherwise. */
export const FRESH_MS = 30_000;
