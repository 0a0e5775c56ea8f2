/** One side of a conversation. A sample seller or company has no account, and so no id. */
export type Party = { id: number | null; name: string };

/** What a conversation is about, and who offers it. */
export type ChatItem = {
  kind: 'listing' | 'job' | 'driver' | 'connection';
  ulid: string | null;
  title: string | null;
  cover_url: string | null;
  seller: Party;
};

export type Side = 'buyer' | 'seller';

export type MarketConversation = {
  ulid: string;
  item: ChatItem;
  buyer: Party;
  messages: { ulid: string; from: Side; body: string; sent_at: string; read: boolean }[];
  /** The side that has blocked the other: the conversation is then hidden from both. */
  blockedBy: Side | null;
};
