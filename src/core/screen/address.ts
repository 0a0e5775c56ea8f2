import type { ExpoRouter } from 'expo-router';

type ByParameters = Extract<ExpoRouter.__routes['hrefInputParams'], { pathname: `/${string}` }>;

/**
 * Where a screen lies: its path alone, or its path as its file names it with the parameters beside it, which the router
 * encodes. No text that somebody put together: an id in it could lead elsewhere.
 */
export type Address = ByParameters | Exclude<ByParameters['pathname'], `${string}[${string}`>;
