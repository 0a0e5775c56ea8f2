import { refusalIn } from '@/core/form/failures';
import { randomUuid } from '@/platform/security/random';

export type RecordRequests<Body> = {
  create: (body: Body & { idempotencyKey: string }) => Promise<{ ulid: string }>;
  update: (change: { ulid: string; body: Body }) => Promise<unknown>;
  remove: (ulid: string) => Promise<unknown>;
};

/**
 * Writes one record for as long as its editor is open: a body creates or updates it, null deletes it. Requests go out
 * one at a time with the newest value last, and the record is created once and deleted once.
 */
export function recordWriter<Body>(existing: string | undefined, { create, update, remove }: RecordRequests<Body>) {
  let ulid = existing;
  /** What the server is known to hold of this editor's values, as JSON. */
  let stored: string | undefined;
  /** A create that got no answer: the server may have carried it out. */
  let unanswered: { body: Body; idempotencyKey: string } | undefined;
  let newest: Body | null = null;
  let last: Promise<unknown> = Promise.resolve();

  async function sendCreate({ body, idempotencyKey }: NonNullable<typeof unanswered>) {
    unanswered = { body, idempotencyKey };
    try {
      ulid = (await create({ ...body, idempotencyKey })).ulid;
      stored = JSON.stringify(body);
      unanswered = undefined;
    } catch (failure) {
      if (refusalIn(failure)) unanswered = undefined;
      throw failure;
    }
  }

  async function sendNewest() {
    // The same request under the same key tells which record came of it.
    if (unanswered) await sendCreate(unanswered).catch((failure) => (unanswered ? Promise.reject(failure) : undefined));
    const body = newest;
    if (JSON.stringify(body) === stored) return;
    stored = undefined;
    if (body === null) {
      if (ulid) await remove(ulid);
      ulid = undefined;
    } else if (ulid) await update({ ulid, body });
    else await sendCreate({ body, idempotencyKey: randomUuid() });
    stored = JSON.stringify(body);
  }

  return (body: Body | null): Promise<void> => {
    newest = body;
    const turn = last.then(sendNewest, sendNewest);
    last = turn;
    return turn;
  };
}
