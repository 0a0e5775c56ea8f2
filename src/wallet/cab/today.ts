import { daysLeft, expiryStatus } from '../expiry';
import { currentPapers } from '../paper/pages';
import type { WalletDocument } from '../records';
import type { Cab, CabSlot } from './records';

/** The phone's own judgement, where the server can't be asked. */
function judge(slot: CabSlot, today: string): CabSlot {
  const expiresAt = slot.document?.expires_at;
  switch (expiryStatus(expiresAt, today)) {
    case 'expired':
      return { ...slot, status: 'expired' };
    case 'soon':
      return { ...slot, status: 'expiring', days_left: daysLeft(expiresAt, today) };
    default:
      return slot;
  }
}

/** A cab that was kept for weeks: what was valid then may have expired since. */
export function asOfToday({ summary, slots }: Cab, today: string): Cab {
  const judged = slots.map((slot) => judge(slot, today));
  const lapsed = judged.filter(({ status }, index) => status === 'expired' && slots[index]?.status !== 'expired');
  return {
    summary: {
      ...summary,
      required_ok: summary.required_ok - lapsed.filter(({ required }) => required).length,
      expired: summary.expired + lapsed.length,
      expiring: judged.filter(({ status }) => status === 'expiring').length,
    },
    slots: judged,
  };
}

/** What the wallet holds for a unit whose cab the phone has never read. Which papers it must carry isn't known then. */
export const slotsInWallet = (items: WalletDocument[], unitUlid: string, today: string): CabSlot[] =>
  currentPapers(items.filter(({ equipable }) => equipable?.ulid === unitUlid)).flatMap(({ ulid, type, expires_at }) =>
    ulid
      ? judge({ type: type ?? 'other', required: false, status: 'valid', document: { ulid, type, expires_at } }, today)
      : [],
  );
