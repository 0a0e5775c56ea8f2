import type { MARKETPLACE_CONDITIONS, MARKETPLACE_PRICE_PERIODS, MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import type { ChoiceOption } from '@/kit';

/** Members of an answer that the server may leave out or send as null. */
export type Optional<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type SellKind = (typeof MARKETPLACE_SELL_KINDS)[number];
export type ListingKind = SellKind | 'job';
export type PricePeriod = (typeof MARKETPLACE_PRICE_PERIODS)[number];
export type Condition = (typeof MARKETPLACE_CONDITIONS)[number];
export type PromotionTier = 'top' | 'featured' | 'premium';

export const TECH_CONDITIONS = ['excellent', 'good', 'fair', 'needs_repair', 'not_running'] as const;

/** What every form of a listing says about the thing on offer. */
export type Offer = {
  title: string;
  /** None is a price on request. */
  price_cents: number;
  price_period: string;
  year: number;
  make: string;
  model: string;
  body_type: string;
  mileage: number;
  /** Anything but "km" is miles. */
  mileage_unit: string;
  condition: string;
  city: string;
  state: string;
  country: string;
};

/** What only the whole listing says. */
export type Particulars = {
  description: string;
  vin: string;
  color: string;
  tech_condition: string;
  had_accident: boolean;
  sold_by_owner: boolean;
};

type Placement = { featured: boolean; promotion: PromotionTier; published_at: string };

/** An offer as the lists show it. */
export type ListingSummary = { ulid: string; kind: SellKind } & Optional<
  Offer &
    Placement & {
      cover_url: string;
      photos: string[];
      has_video: boolean;
      /** The slug of the topmost category; it decides the card's design. */
      category_group: string;
      seller_verified: boolean;
      seller_name: string;
      excerpt: string;
    }
>;

/** A job posting as the lists show it; the job board knows it by the same ulid. */
export type JobRow = { ulid: string; kind: 'job' } & Optional<{
  title: string;
  company_name: string;
  company_logo_url: string;
  cover_url: string;
  seller_verified: boolean;
  /** With the unit "percent", both bounds are hundredths of a percent of gross. */
  pay_min_cents: number;
  pay_max_cents: number;
  pay_unit: string;
  employment_type: string;
  home_time: string;
  min_experience_years: number;
  city: string;
  state: string;
  states: string[];
  excerpt: string;
  published_at: string;
  promotion: PromotionTier;
  favorited: boolean;
  driver_type: string;
  equipment: string;
}>;

export type MarketItem = ListingSummary | JobRow;

export type MarketPage<Row> = { data: Row[]; next_cursor?: string | null };
export type MarketFeedPage = MarketPage<MarketItem>;

/** The lowest `sort` is the cover. */
export type ListingPhoto = { id: number; url: string; sort?: number | null };

export type ListingVideo = Optional<{ provider: string; url: string; poster_url: string; duration_seconds: number }>;

export type AttributeValue = string | number | boolean;
type ListingAttribute = Optional<{ key: string; label: string; value: AttributeValue }>;

export type ListingSeller = Optional<{ name: string; verified: boolean; member_since: string; company_ulid: string }>;

/** One listing as a buyer sees it. */
export type ListingDetail = { ulid: string; kind: ListingKind } & Optional<
  Offer &
    Particulars &
    Placement & {
      photos: ListingPhoto[];
      video: ListingVideo;
      attributes: ListingAttribute[];
      seller: ListingSeller;
      views_count: number;
      favorited: boolean;
      similar: MarketItem[];
      share_url: string;
      /** Only false hides the call button. */
      calls_allowed: boolean;
    }
>;

export type MarketLeadInput = { type: 'phone_reveal' } | { type: 'message'; message: string };
export type MarketLeadResult = { phone?: string | null };

/** `available` is false once the listing has left the market. */
export type FavoriteEntry = Optional<{ listing: ListingSummary; available: boolean }>;

export type CompanyPage = Optional<{
  name: string;
  type_label: string;
  verified: boolean;
  city: string;
  state: string;
  member_since: string;
  logo_url: string;
  banner_url: string;
  /** Banner, about text and web site show only while it is true. */
  page_active: boolean;
  about: string;
  website: string;
  listings_count: number;
  jobs_count: number;
  listings: ListingSummary[];
  jobs: JobRow[];
}>;

/** `basis` is "history" for picks that follow what the user looked at, and "none" when there is nothing to pick. */
export type RecommendedListings = { data: ListingSummary[]; basis: string };

export type JobFilterOptions = Record<'driver_type' | 'employment_type' | 'home_time' | 'pay_unit', ChoiceOption[]>;
