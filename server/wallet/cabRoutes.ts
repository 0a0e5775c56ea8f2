/*
 * Shows which papers a truck or trailer should carry and how each one stands. The slots come from
 * a sample fixture; each is filled with the newest matching paper from the person's wallet, judged
 * by its expiry date, and then counted into the summary. The wallet is only read: `filter` makes a
 * new array, so `reverse` leaves the stored order alone.
 */
import type { FastifyInstance } from 'fastify';
import { cabFixture } from '@/demo/fixtures/cab';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { findUnit, garageOf } from '../equipment/garage';
import { oneOf, readFields, text } from '../http/fields';
import { daysUntil } from '../http/today';
import { type Paper, walletOf } from './wallet';

/** A trailer needs neither the truck's taxes nor its permits. */
const TRAILER_TYPES = ['registration', 'insurance', 'annual_inspection', 'title', 'lease_agreement'];

/**
 * The last day still counts as expiring: -1 gives expired, 0 and 30 give expiring, 31 gives valid.
 * A paper without an expiry date is simply on file.
 */
function judge(paper: Paper | undefined) {
  if (!paper) return { status: 'missing', days_left: null, document: null };
  const { ulid, type, original_name, issued_at, expires_at } = paper;
  const document = { ulid, type, original_name, issued_at, expires_at };
  if (!expires_at) return { status: 'on_file', days_left: null, document };
  const days = daysUntil(expires_at);
  const status = days < 0 ? 'expired' : days <= 30 ? 'expiring' : 'valid';
  return { status, days_left: days, document };
}

/** The papers that a unit must carry, filled from its owner's wallet. */
export function cabRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/personal/cab', async (request) => {
    const person = signedIn(state, request);
    const unit = readFields(request.query, { equipable_type: oneOf('truck', 'trailer'), equipable: text() });
    const { ulid } = findUnit(garageOf(state, person), unit.equipable_type, unit.equipable);
    // The newest paper of a type counts.
    const papers = walletOf(state, person)
      .filter(({ equipable }) => equipable?.ulid === ulid)
      .reverse();
    // The papers are in reverse order here, so `find` stops at the one added last.
    const slots = cabFixture.data.slots
      .filter(({ type }) => unit.equipable_type === 'truck' || TRAILER_TYPES.includes(type))
      .map(({ type, required }) => ({ type, required, ...judge(papers.find((paper) => paper.type === type)) }));
    const required = slots.filter((slot) => slot.required);
    const count = (status: string) => slots.filter((slot) => slot.status === status).length;
    const missing = required.filter(({ status }) => status === 'missing').length;
    // `required_ok` takes in papers that are about to expire: of 5 required with 1 missing and 1
    // expired, 3 are ok. The summary's own expired and expiring counts cover optional slots too,
    // so they can be higher.
    const expired = required.filter(({ status }) => status === 'expired').length;
    return {
      data: {
        summary: {
          required_total: required.length,
          required_ok: required.length - missing - expired,
          missing,
          expired: count('expired'),
          expiring: count('expiring'),
        },
        slots,
      },
    };
  });
}
