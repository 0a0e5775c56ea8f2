import { isRecord } from '@/core/api/json';
import { keep } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import type { Condition, PricePeriod, SellKind, TECH_CONDITIONS } from '../../records';
import type { CreateRequest } from '../../sellerRecords';

const KEY = 'tarvelo.market_listing_draft';

export type Tri = 'yes' | 'no' | 'unspecified';

/** Everything typed or picked for a listing, as it was entered. */
export type ListingDraft = {
  kind: SellKind | null;
  categoryId: number | null;
  title: string;
  description: string;
  /** Dollars; blank is a price on request. */
  priceInput: string;
  pricePeriod: PricePeriod | null;
  year: string;
  make: string;
  model: string;
  bodyType: string | null;
  mileage: string;
  mileageUnit: 'mi' | 'km';
  vin: string;
  condition: Condition | null;
  techCondition: (typeof TECH_CONDITIONS)[number] | null;
  color: string | null;
  hadAccident: Tri;
  soldByOwner: Tri;
  country: 'US' | 'CA' | 'MX';
  city: string;
  state: string | null;
  attributes: Record<string, string | boolean>;
  /** A file or a link, never both. */
  videoUri: string | null;
  videoUrl: string | null;
  videoDurationSeconds: number | null;
  /** The first is the cover. */
  photoUris: string[];
  /** Blank means the account's phone. */
  contactPhone: string;
  allowCalls: boolean;
  planCode: string;
  /** The listing that an earlier, unfinished submit has created. */
  serverUlid: string | null;
  /** The request that may have created a listing without an answer, to be repeated as it was. */
  unansweredCreate: CreateRequest | null;
  /** The photos that the server has: by address on the phone, the id on the server, or null while that isn't known. */
  sentPhotos: Record<string, number | null>;
  /** The video that the server has: the address of its file on the phone, or its link. */
  sentVideo: string | null;
  /** What the listing held when it was sent for review, in case that request arrived and its answer didn't. */
  sentForReview: string | null;
};

export type DraftChanges = Partial<ListingDraft>;

export const NOTHING_SENT = {
  serverUlid: null,
  unansweredCreate: null,
  sentPhotos: {},
  sentVideo: null,
  sentForReview: null,
};

export const NO_VIDEO = { videoUri: null, videoUrl: null, videoDurationSeconds: null };

export const EMPTY_DRAFT: ListingDraft = {
  kind: null,
  categoryId: null,
  title: '',
  description: '',
  priceInput: '',
  pricePeriod: null,
  year: '',
  make: '',
  model: '',
  bodyType: null,
  mileage: '',
  mileageUnit: 'mi',
  vin: '',
  condition: null,
  techCondition: null,
  color: null,
  hadAccident: 'unspecified',
  soldByOwner: 'unspecified',
  country: 'US',
  city: '',
  state: null,
  attributes: {},
  photoUris: [],
  contactPhone: '',
  allowCalls: true,
  planCode: 'free',
  ...NO_VIDEO,
  ...NOTHING_SENT,
};

/** Null when nothing readable is stored. A field that an older draft lacks has its empty value. */
export function loadListingDraft(): ListingDraft | null {
  try {
    const stored: unknown = JSON.parse(kv.get(KEY) ?? '');
    return { ...EMPTY_DRAFT, ...(isRecord(stored) && stored) };
  } catch {
    return null;
  }
}

/** False when the phone had no room for it. */
export const saveListingDraft = (draft: ListingDraft): boolean => keep(KEY, draft);

export function clearListingDraft(): void {
  try {
    kv.remove(KEY);
  } catch {
    // A draft that stays behind names its listing, by which the next opening knows that it is finished.
  }
}
