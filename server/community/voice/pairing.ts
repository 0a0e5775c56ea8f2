import { randomBytes, randomUUID } from 'node:crypto';
import { kept, type Run } from '../../http/kept';
import { hasEitherBlocked, type Member } from '../members';

type Pairing = { ulid: string; started_at: string; ended_at: string | null; onEnd: (() => void)[] };

/** A driver's place in a pairing. The token opens its room while it lasts. */
export type Seat = { pairing: Pairing; me: Member; partner: Member; token: string; isConnected: boolean };

/** Somebody who is waiting, or has a seat. `skipped` is the partner whom they have just left. */
type Caller = { member: Member; seenAt: number; seat: Seat | null; skipped: string | undefined };

/** Who has neither asked nor been in the room for so long has closed the app. */
const GONE_AFTER_MS = 30_000;

/** By ulid, in the order of their coming. */
export const callersOf = kept(() => new Map<string, Caller>());

export function leave(run: Run, ulid: string): void {
  const pairing = callersOf(run).get(ulid)?.seat?.pairing;
  callersOf(run).delete(ulid);
  if (!pairing || pairing.ended_at) return;
  pairing.ended_at = new Date().toISOString();
  for (const end of pairing.onEnd.splice(0)) end();
}

/** Notes that this driver is there, and lets go of those who aren't. */
export function attend(run: Run, ulid: string): void {
  for (const [other, caller] of callersOf(run)) {
    if (other === ulid || caller.seat?.isConnected) caller.seenAt = Date.now();
    else if (Date.now() - caller.seenAt > GONE_AFTER_MS) leave(run, other);
  }
}

export function seekPartner(run: Run, member: Member): void {
  const skipped = callersOf(run).get(member.ulid)?.seat?.partner.ulid;
  leave(run, member.ulid);
  const caller: Caller = { member, seenAt: Date.now(), seat: null, skipped };
  const fits = (other: Caller) =>
    !other.seat &&
    other.member.ulid !== skipped &&
    other.skipped !== member.ulid &&
    !hasEitherBlocked(run, member.ulid, other.member.ulid);
  const match = [...callersOf(run).values()].find(fits);
  callersOf(run).set(member.ulid, caller);
  if (!match) return;
  const pairing: Pairing = { ulid: randomUUID(), started_at: new Date().toISOString(), ended_at: null, onEnd: [] };
  const seat = (me: Member, partner: Member) => ({
    pairing,
    me,
    partner,
    token: randomBytes(24).toString('hex'),
    isConnected: false,
  });
  caller.seat = seat(member, match.member);
  match.seat = seat(match.member, member);
}

export const seatFor = (run: Run, token: unknown): Seat | undefined =>
  [...callersOf(run).values()]
    .flatMap(({ seat }) => seat ?? [])
    .find((seat) => seat.token === token && !seat.pairing.ended_at);
