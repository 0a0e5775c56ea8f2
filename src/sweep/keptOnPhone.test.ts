import '@/screens/_layout';
import { incrementLeadBadge } from '@/core/push/leadBadge';
import { clearAccountData } from '@/core/session/accountData';
import { claimPhone } from '@/core/session/keptUser';
import { normaliseMe } from '@/core/session/user';
import { kv } from '@/platform/storage/kv';

const UNTIL_SIGN_OUT = [
  'tarvelo.answer ["contacts"]',
  'tarvelo.opened_loads',
  'tarvelo.push_token',
  'tarvelo.sent_entries',
  'tarvelo.wallet_cache',
  'tarvelo.widget.current_week',
];
/** Still there for the same person; cleared or set aside for the next. */
const UNTIL_ANOTHER_ACCOUNT = [
  'academy.cache.catalog',
  'tarvelo.accident_draft',
  'tarvelo.apply_share_prefs',
  'tarvelo.local_chats',
  'tarvelo.local_chats_read',
  'tarvelo.local_reviews',
  'tarvelo.market_lead_badge',
  'tarvelo.market_listing_draft',
  'tarvelo.market_location',
  'tarvelo.market_location_unsent',
  'tarvelo.parking',
  'tarvelo.recovered_drafts',
];
/** The phone's own, and the outbox, whose entries each name their owner. */
const FOR_GOOD = [
  'app.language',
  'axle.form.v1',
  'calc.settings.v2',
  'loads.history.period',
  'profile.privacy.v1',
  'profit.form.v1',
  'tarvelo.biometric_enabled',
  'tarvelo.invited_phones',
  'tarvelo.offline_queue',
  'tarvelo.onboarding_seen',
  'tarvelo.pending_invite_code',
  'tarvelo.view',
];

test('with only the root layout loaded, all that an account keeps goes at its occasion and no sooner', async () => {
  const all = [...UNTIL_SIGN_OUT, ...UNTIL_ANOTHER_ACCOUNT, ...FOR_GOOD];
  const MARK = '{"of":"the first driver"}';
  const left = () => all.filter((key) => kv.get(key) === MARK);
  await claimPhone(normaliseMe({ id: 1 }));
  incrementLeadBadge();
  for (const key of all) kv.set(key, MARK);

  expect(await clearAccountData('sign-out')).toBe(true);
  await claimPhone(normaliseMe({ id: 1 }));
  expect(left()).toEqual([...UNTIL_ANOTHER_ACCOUNT, ...FOR_GOOD]);
  await claimPhone(normaliseMe({ id: 2 }));
  expect(left()).toEqual(FOR_GOOD);
});
