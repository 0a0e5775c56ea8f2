import type { Query } from '@tanstack/react-query';

/**
 * Whether a screen has asked for this very read, with `refetch` or for a further page. Only then does the library give
 * `query.fetch` both options and a true `cancelRefetch`: a mount, an interval, the app's return and `useMorePages` come
 * without the second, and what concerns many queries (`invalidateQueries`, `refetchQueries`) comes without options.
 */
export const isAskedByScreen = (...[options, how]: Parameters<Query['fetch']>): boolean =>
  options !== undefined && how?.cancelRefetch === true;
