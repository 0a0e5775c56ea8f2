/**
 * Every text that the app keeps on the phone, by the first occasion at which it has to go. The store takes no other key.
 * One that ends in "*" stands for all that begin so.
 */
export const KEPT_UNTIL = {
  /** Copies of what the server has, or is about to hear. */
  'sign-out': [
    'tarvelo.answer *',
    'tarvelo.kept_user',
    'tarvelo.last_load_list',
    'tarvelo.opened_loads',
    'tarvelo.push_token',
    'tarvelo.sent_entries',
    'tarvelo.sign_up_language',
    'tarvelo.wallet_cache',
    'tarvelo.widget.current_week',
  ],
  /** The same, where somebody who signs in again would miss it. */
  'other-account': [
    'academy.cache.*',
    'tarvelo.apply_share_prefs',
    'tarvelo.home_places',
    'tarvelo.market_lead_badge',
    'tarvelo.market_location',
    'tarvelo.market_location_unsent',
  ],
  /** What somebody has made and no server has. It is set aside while another account has the phone. */
  'account-deleted': [
    'tarvelo.accident_draft',
    'tarvelo.local_chats',
    'tarvelo.local_chats_read',
    'tarvelo.local_reviews',
    'tarvelo.market_listing_draft',
    'tarvelo.parking',
    'tarvelo.photos_for',
    'tarvelo.recovered_drafts',
  ],
  /** The phone's own, and what says itself whose it is. */
  never: [
    'app.language',
    'axle.form.v1',
    'calc.settings.v2',
    'loads.history.period',
    'playground.metric',
    'profile.privacy.v1',
    'profit.form.v1',
    'tarvelo.biometric_enabled',
    'tarvelo.followed_taps',
    'tarvelo.invited_phones',
    'tarvelo.last_account',
    'tarvelo.offline_queue',
    'tarvelo.offline_queue *',
    'tarvelo.onboarding_seen',
    'tarvelo.pending_invite_code',
    'tarvelo.set_aside *',
    'tarvelo.view',
    'tarvelo.work_owner',
  ],
} as const;

export type Occasion = keyof typeof KEPT_UNTIL;

type Written<Name extends string> = Name extends `${infer Start}*` ? `${Start}${string}` : Name;

export type StoreKey = Written<(typeof KEPT_UNTIL)[Occasion][number]>;

/** What the secure store takes: a sign-in's own, which `clearAuthStorage` removes, and who has left without signal. */
export type SecretKey = 'tarvelo.active_company_id' | 'tarvelo.auth_token' | 'tarvelo.leavers';
