import { expiryStatus } from '../expiry';
import type { WalletDocument } from '../records';

const kindOf = ({ type, equipable }: WalletDocument) => JSON.stringify([type ?? null, equipable?.ulid ?? null]);

const uploadOf = ({ source, issued_at, expires_at, details }: WalletDocument) =>
  JSON.stringify([source ?? 'personal', issued_at ?? null, expires_at ?? null, details ?? null]);

/** The paper that a document belongs to: all pages of its type and unit, in the wallet's order. */
export function pagesOf(items: WalletDocument[], ulid: string): WalletDocument[] {
  const shown = items.find((item) => ulid !== '' && item.ulid === ulid);
  return shown ? items.filter((item) => kindOf(item) === kindOf(shown)) : [];
}

/** Of these types a wallet holds several that have nothing to do with each other. */
const SINGLE: unknown[] = ['other', 'permit', null, undefined];

/** The pages that came with the shown one, such as a licence's front and back; not an older licence. */
export const pagesUploadedWith = (shown: WalletDocument, pages: WalletDocument[]): WalletDocument[] =>
  SINGLE.includes(shown.type) ? [shown] : pages.filter((page) => uploadOf(page) === uploadOf(shown));

const lastDayOf = ({ expires_at }: WalletDocument) => expires_at?.slice(0, 10) ?? '';

/**
 * One page for each paper: its first, and of an old and a renewed licence the renewed one's. `items` are those of one
 * unit, or of the driver: the same paper of two units would count as an old and a renewed one.
 */
export function currentPapers(items: WalletDocument[]): WalletDocument[] {
  const papers = new Map<unknown, WalletDocument>();
  for (const item of items) {
    const key = SINGLE.includes(item.type) ? item : item.type;
    const known = papers.get(key);
    if (!known || lastDayOf(item) > lastDayOf(known)) papers.set(key, item);
  }
  return [...papers.values()];
}

/**
 * An expired paper that has a valid one of its type beside it, for the same unit or the driver. Never an insurance: a
 * valid policy for the liability doesn't renew the one for the cargo.
 */
export const isRenewed = (paper: WalletDocument, items: WalletDocument[], today: string): boolean =>
  !SINGLE.includes(paper.type) &&
  paper.type !== 'insurance' &&
  expiryStatus(paper.expires_at, today) === 'expired' &&
  items.some((item) => kindOf(item) === kindOf(paper) && ['soon', 'ok'].includes(expiryStatus(item.expires_at, today)));

/** Everything else is a file that another app has to open. */
export const isPicture = ({ original_name: name }: WalletDocument): boolean =>
  !name || /\.(jpe?g|png|hei[cf]|gif|webp)$/i.test(name);
