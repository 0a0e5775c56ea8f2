import type {
  AttributeValue,
  ListingPhoto,
  ListingVideo,
  MarketPage,
  Offer,
  Optional,
  Particulars,
  PromotionTier,
  SellKind,
} from './records';

/** A "closed" listing is paused. */
export type ListingStatus = 'draft' | 'pending_review' | 'published' | 'rejected' | 'expired' | 'closed' | 'archived';

export type ListingAction = 'submit' | 'close' | 'resume' | 'archive' | 'renew';

type ListingStats = Optional<{ views: number; favorites: number; responses: number; phone_reveals: number }>;

/** A listing as its seller sees it. */
export type MyListing = { ulid: string } & Optional<
  Offer &
    Particulars & {
      /** None is a draft. */
      status: ListingStatus;
      kind: SellKind;
      category_id: number;
      attributes: Record<string, AttributeValue>;
      contact_phone: string;
      /** Only false forbids them. */
      allow_calls: boolean;
      photos: ListingPhoto[];
      video: ListingVideo;
      promotion: PromotionTier;
      promotion_ends_at: string;
      expires_at: string;
      reject_note: string;
      stats: ListingStats;
      /** These two count where `stats` lacks views or responses. */
      views_count: number;
      leads_count: number;
    }
>;

/** Only the first page's `counts` are read. */
export type MyListingsPage = MarketPage<MyListing> & { counts?: Partial<Record<ListingStatus | 'all', number>> | null };

type Unsettable = Omit<Offer & Particulars, 'title' | 'description'>;

/** Creates or replaces a listing: every member is sent, and null clears it. */
export type ListingInput = { [Name in keyof Unsettable]: Unsettable[Name] | null } & {
  kind: SellKind;
  category_id: number;
  title: string;
  description: string;
  attributes: Record<string, string | boolean> | null;
  contact_phone: string | null;
  allow_calls: boolean;
};

/** Sent again under the same key, it makes no second listing. */
export type CreateRequest = { input: ListingInput; repeatKey: string };

export type ListingVideoLink = { provider: 'youtube' | 'vimeo'; url: string };

/** The free plan has no tier. A paid plan that is not active is offered without a price. */
export type ListingPlan = { code: string } & Optional<{
  name: string;
  tier: PromotionTier;
  price_cents: number;
  duration_days: number;
  is_active: boolean;
}>;

/** A buyer's response to one of the user's listings. */
export type MarketLead = { id: number } & Optional<{
  type: 'phone_reveal' | 'callback' | 'message';
  buyer: string;
  unread: boolean;
  created_at: string;
  message: string;
  listing_title: string;
}>;
