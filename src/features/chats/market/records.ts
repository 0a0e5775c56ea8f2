/** A conversation with somebody outside the company. */
export type MarketChat = {
  ulid: string;
  /** "job", "driver" (the user's own profile) or "connection"; anything else is a listing. */
  kind: string;
  /** The user's side. */
  role: 'seller' | 'buyer';
  counterpart: string | null;
  title: string | null;
  cover_url: string | null;
  item_ulid: string | null;
  last_message: string | null;
  last_at: string | null;
  unread_count: number;
};

/** `unread` is the server's own total, not the sum of the rows. */
export type MarketChatList = { data: MarketChat[]; unread: number };

export type MarketChatMessage = { ulid: string; body: string; sent_at: string; mine: boolean };

export type MarketThread = { data: MarketChatMessage[]; chat: MarketChat | null };
