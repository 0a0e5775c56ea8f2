/*
 * Derives from a listing's status and dates what the seller reads and can do. The card and the
 * More menu both take their actions from offersOf, so a change to the rules here reaches both.
 */
import type { Translate } from '@/i18n/i18n';
import { formatDate } from '@/kit';
import type { ListingAction, ListingStatus, MyListing } from '../../sellerRecords';

/**
 * The tabs appear on the screen in this order.
 */
export const MY_LISTING_TABS = [
  'all',
  'published',
  'pending_review',
  'draft',
  'closed',
  'expired',
  'rejected',
  'archived',
] as const;

export type MyListingTab = (typeof MY_LISTING_TABS)[number];

/**
 * An action's name is not its wording: `close` is shown with the text for Pause.
 */
export const ACTION_LABELS = {
  submit: 'market.my.submit',
  close: 'market.my.pause',
  resume: 'market.my.resume',
  renew: 'market.my.renew',
  archive: 'market.my.archive',
} as const;

/**
 * A status without an entry, pending_review or archived, gets no button.
 */
const BUTTONS: Partial<Record<ListingStatus, ListingAction>> = {
  draft: 'submit',
  rejected: 'submit',
  published: 'close',
  closed: 'resume',
  expired: 'renew',
};

export const statusOf = (listing: MyListing): ListingStatus => listing.status ?? 'draft';

/** What a seller can do with a listing: `button` stands beside Edit, `menu` lies behind More. */
export function offersOf(listing: MyListing) {
  const status = statusOf(listing);
  // Renew can be offered twice: an expired listing has it as its button and in the menu, while a
  // published or closed one has it in the menu alone.
  const renewal: ListingAction[] = ['published', 'expired', 'closed'].includes(status) ? ['renew'] : [];
  return {
    isArchived: status === 'archived',
    button: BUTTONS[status],
    menu: [...renewal, 'archive'] satisfies ListingAction[],
    canBoost: status === 'published' && !listing.promotion,
  };
}

export function dateCaption(
  { status, promotion, promotion_ends_at, expires_at }: MyListing,
  t: Translate,
  locale: string,
): string | null {
  // The end of a promotion goes before the expiry. A promotion without an end date falls through
  // to the expiry, which shows for published listings alone.
  const on = (day: string) => ({ date: formatDate(day, locale) });
  if (promotion && promotion_ends_at) return t('market.my.promotedUntil', on(promotion_ends_at));
  return expires_at && status === 'published' ? t('market.my.expiresOn', on(expires_at)) : null;
}
