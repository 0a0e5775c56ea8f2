import { ApiError, hasRefused } from '@/core/api/errors';
import { randomUuid } from '@/platform/security/random';

type Made = { ulid: string };

type Requests<Body, Answer extends Made> = {
  create(body: Body, repeatKey: string): Promise<Answer>;
  /** Left out where the server can't change a record: it is deleted and made anew. */
  update?(given: { ulid: string; body: Body }): Promise<Answer>;
  remove?(ulid: string): Promise<unknown>;
};

/**
 * Writes the one record that a form stands for, however often an answer is lost and the form corrected. A create without
 * an answer is repeated as it was, under its key, because the server may have carried it out; then what came of it is
 * changed. Make it with the form (`useState`), with the record's ulid if there is one. A body of null deletes.
 */
export function recordWriter<Body, Answer extends Made = Made>(
  existingUlid: string | null | undefined,
  { create, update, remove }: Requests<Body, Answer>,
) {
  let ulid = existingUlid ?? null;
  let lost: { body: Body; key: string } | null = null;
  /** What the server holds, as far as that is known. */
  let stands: { body: Body; answer: Answer } | null = null;

  async function make(attempt: { body: Body; key: string }): Promise<Answer> {
    lost = attempt;
    try {
      const answer = await create(attempt.body, attempt.key);
      ulid = answer.ulid;
      stands = { body: attempt.body, answer };
      lost = null;
      return answer;
    } catch (failure) {
      if (hasRefused(failure)) lost = null;
      throw failure;
    }
  }

  async function removeRecord(): Promise<void> {
    if (!ulid) return;
    stands = null;
    await remove?.(ulid).catch((failure: unknown) => {
      if (!(failure instanceof ApiError && failure.kind === 'not_found')) throw failure;
    });
    ulid = null;
  }

  return async function write(body: Body | null): Promise<Answer | null> {
    if (lost) {
      await make(lost).catch((failure: unknown) => {
        // Refused now, it had never been carried out.
        if (!hasRefused(failure)) throw failure;
      });
    }
    if (body === null) {
      await removeRecord();
      return null;
    }
    if (stands && isSame(stands.body, body)) return stands.answer;
    if (ulid && update) {
      stands = null;
      const answer = await update({ ulid, body });
      stands = { body, answer };
      return answer;
    }
    await removeRecord();
    return make({ body, key: randomUuid() });
  };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
