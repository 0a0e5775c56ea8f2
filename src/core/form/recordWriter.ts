import { ApiError, hasRefused, isUnanswered, isWithdrawn, networkError } from '@/core/api/errors';
import { whileSignedIn } from '@/core/api/signIn';
import { inTurn } from '@/core/api/turns';
import { t } from '@/i18n/i18n';
import { randomUuid } from '@/platform/security/random';
import { showDialog } from '@/platform/ui/dialogs';

/** The ulid is empty where the answer doesn't name the record: it can then be neither changed nor deleted. */
type Made = { ulid: string };

export type RecordRequests<Body, Answer extends Made = Made> = {
  create: (body: Body, repeatKey: string) => Promise<Answer>;
  /** Without it a corrected form is created anew, and `remove`, where there is one, deletes the replaced record. */
  update?: (given: { ulid: string; body: Body }) => Promise<Answer>;
  remove?: (ulid: string) => Promise<unknown>;
};

/** `failure` is why it has no answer. */
type Attempt<Body> = { body: Body; key: string; failure?: unknown; isRefused?: boolean };

/** How long a record that is still to go has before its deletion is tried once more. */
const PAUSE_MS = 2_000;

/**
 * Writes the one record that a form stands for, however often an answer is lost and the form corrected. A create without
 * an answer is repeated as it was, under its key, because the server may have carried it out; then what came of it is
 * changed. Make it with the form (`useState`), with the record's ulid if there is one.
 */
export function recordWriter<Body, Answer extends Made = Made>(
  existingUlid: string | null | undefined,
  { create, update, remove }: RecordRequests<Body, Answer>,
) {
  const turnKey = randomUuid();
  let ulid = existingUlid || null;
  let lost: Attempt<Body> | null = null;
  /** Records that are still to go, since another one stands in their place. */
  const replaced: string[] = [];
  /** What the server is known to hold. */
  let stands: { body: Body; answer: Answer } | null = null;
  let newest: Body | null = null;
  let isDiscarded = false;

  async function make(attempt: Attempt<Body>): Promise<Answer> {
    try {
      const answer = await create(attempt.body, attempt.key);
      lost = null;
      // Without its ulid the earlier version can't be deleted, and stands beside this one.
      if (stands?.answer.ulid === '') showDialog({ title: t('common.error'), message: t('common.doubled') });
      if (ulid && ulid !== answer.ulid) replaced.push(ulid);
      ulid = answer.ulid || null;
      stands = { body: attempt.body, answer };
      return answer;
    } catch (failure) {
      if (isUnanswered(failure)) lost = { ...attempt, failure };
      // A 403 or 404 may be a gateway's: only the second one ends the repeats.
      else if (lost && isWithdrawn(failure) && !attempt.isRefused) lost = { ...lost, isRefused: true };
      else if (hasRefused(failure)) lost = null;
      throw failure;
    }
  }

  async function writeNewest(): Promise<Answer | null> {
    if (lost && !isDiscarded) {
      await make(lost).catch((failure) => {
        // A repeat that is refused was never carried out, and the newest values can be sent.
        if (lost) throw failure;
      });
    }
    const body = newest;
    const isLeft = body === null && stands?.answer.ulid === '';
    if (body === null) {
      stands = null;
      if (ulid) await remove?.(ulid).catch(unlessGone);
      ulid = null;
    }
    const answer = body === null ? null : await save(body);
    for (const old of [...replaced]) {
      const removeOld = async () => remove?.(old).catch(unlessGone);
      // Tried twice: if it fails, and the user leaves the form, both records stay.
      await removeOld().catch(() => whileSignedIn(pause()).then(removeOld));
      replaced.shift();
    }
    // The record is still there, and can't be deleted without its ulid: as after a lost answer, the user has to look.
    if (isLeft) throw Object.assign(networkError(), { isWrite: true });
    if (isDiscarded && lost) throw lost.failure;
    return answer;
  }

  async function save(body: Body): Promise<Answer> {
    if (stands && JSON.stringify(stands.body) === JSON.stringify(body)) return stands.answer;
    if (ulid && update) {
      stands = null;
      const answer = await update({ ulid, body }).catch(unlessGone);
      if (answer) {
        stands = { body, answer };
        return answer;
      }
    }
    return make({ body, key: randomUuid() });
  }

  function write(body: Body): Promise<Answer>;
  function write(body: Body | null): Promise<Answer | null>;
  /** Null deletes. One request at a time; what comes meanwhile goes out once, with the newest values. */
  function write(body: Body | null): Promise<Answer | null> {
    newest = body;
    return inTurn(turnKey, writeNewest);
  }
  /** Deletes what is known to have arrived, and fails if more may have: nothing is sent once more to find out. */
  function discard(): Promise<unknown> {
    isDiscarded = true;
    return write(null);
  }
  return Object.assign(write, { discard });
}

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/** Somebody else may have deleted the record. */
function unlessGone(failure: unknown): null {
  if (failure instanceof ApiError && failure.kind === 'not_found') return null;
  throw failure;
}
