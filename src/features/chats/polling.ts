/** There is no live connection: the chats are asked for again and again while the app is in view. */
export const LIST_POLLING = { staleTime: 10_000, refetchInterval: 20_000 };
/** Each opening reads a thread anew, unless the tap has just done so: an answer of the last two seconds will do. */
export const THREAD_POLLING = { staleTime: 2_000, refetchInterval: 12_000 };
