/** A browser asks another host first whether it may send such a header, and a gateway can refuse it. */
export const uncached: Record<string, string> = {};
