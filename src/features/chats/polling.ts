/** There is no live connection: the chats are asked for again and again while the app is in view. */
export const LIST_POLLING = { staleTime: 10_000, refetchInterval: 20_000 };
export const THREAD_POLLING = { refetchInterval: 12_000 };
