/** There is no live connection: the chats are asked for again and again while the app is in view. */
export const LIST_POLLING = { staleTime: 10_000, refetchInterval: 20_000 };
/** A thread is read anew for each opening, and stays fresh for as long as that takes: the tap has asked for it. */
export const THREAD_POLLING = { staleTime: 2_000, refetchInterval: 12_000 };
