/** How papers and other records name the truck or trailer that they belong to. */
export type UnitRef = { type: 'truck' | 'trailer'; ulid: string };

/** One page of a paper, as the server lists it: a licence's front and back are two. */
export type WalletDocument = {
  ulid?: string | null;
  /** Who added it: "dqf" is the carrier, from its driver qualification file. Absent counts as "personal". */
  source?: 'personal' | 'dqf' | null;
  /** Absent counts as "other". */
  type?: string | null;
  original_name?: string | null;
  issued_at?: string | null;
  expires_at?: string | null;
  details?: Record<string, unknown> | null;
  download_path?: string | null;
  /** The truck or trailer that the paper belongs to; null for the driver's own. */
  equipable?: { type: string; ulid: string } | null;
};

/** The phone's copy of the wallet. The maps go by the documents' ulids. */
export type WalletCache = {
  /** Of the last whole list. */
  etag: string | null;
  items: WalletDocument[];
  /** Where each document's file lies. */
  files: Record<string, string>;
  /** When it was downloaded. */
  cachedAt: Record<string, number>;
  /** The ETag of the list for which each file is good. Under any other than `etag` it is older than its document. */
  fetchedUnder: Record<string, string | null>;
};

export const emptyWallet = (): WalletCache => ({ etag: null, items: [], files: {}, cachedAt: {}, fetchedUnder: {} });

export const walletKeys = { all: ['wallet'] as const };

/** Ids also come from links that anybody can write, so only the map's own entries count. */
export const localUriFor = ({ files }: Pick<WalletCache, 'files'>, ulid: string | null | undefined): string | null =>
  ulid && Object.hasOwn(files, ulid) ? (files[ulid] ?? null) : null;
