/**
 * For reads of a signed-in person: Android would keep the answer in the clear, and may give it to whoever has the phone
 * next.
 */
export const uncached: Record<string, string> = { 'Cache-Control': 'no-store' };
