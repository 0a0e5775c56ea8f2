import { ApiError, hasRefused, isUnanswered, isWithdrawn } from '@/core/api/errors';
import { whileSignedIn } from '@/core/api/signIn';
import { inTurn } from '@/core/api/turns';
import { t } from '@/i18n/i18n';
import { randomUuid } from '@/platform/security/random';
import { showDialog } from '@/platform/ui/dialogs';

/** The ulid is empty where the answer doesn't name the record: it can then be neither changed nor deleted. */
type Made = { ulid: string };

export type RecordRequests<Body, Answer extends Made = Made> = {
  create: (body: Body, repeatKey: string) => Promise<Answer>;
  /** Left out where the server can't change a record: another one is made, and then the first one goes. */
  update?: (given: { ulid: string; body: Body }) => Promise<Answer>;
  remove?: (ulid: string) => Promise<unknown>;
};

/** `failure` is why it has no answer. */
type Attempt<Body> = { body: Body; key: string; failure?: unknown; isRefused?: boolean };

/** How long to wait before each further try to delete what was replaced. */
const PAUSES_MS = [2_000, 15_000, 60_000];

/** While a record stands twice, its user may delete the new one: then the earlier one stays. */
const deletedByHand = new Set<string>();
export const noteDeletion = (ulid: string): void => void deletedByHand.add(ulid);

/**
 * Writes the one record that a form stands for, however often an answer is lost and the form corrected. A create without
 * an answer is repeated as it was, under its key, because the server may have carried it out; then what came of it is
 * changed. Make it with the form (`useState`), with the record's ulid if there is one. `readAgain` is for what is deleted
 * after the write.
 */
export function recordWriter<Body, Answer extends Made = Made>(
  existingUlid: string | null | undefined,
  { create, update, remove }: RecordRequests<Body, Answer>,
  readAgain = () => {},
) {
  const turnKey = randomUuid();
  let ulid = existingUlid || null;
  let lost: Attempt<Body> | null = null;
  /** Records that are still to go, since another one stands in their place. */
  const replaced: string[] = [];
  /** How often that was left for later. */
  let latest = 0;
  /** What the server is known to hold. */
  let stands: { body: Body; answer: Answer } | null = null;
  let newest: Body | null = null;
  let isDiscarded = false;

  async function make(attempt: Attempt<Body>): Promise<Answer> {
    try {
      const answer = await create(attempt.body, attempt.key);
      lost = null;
      if (ulid && ulid !== answer.ulid) replaced.push(ulid);
      ulid = answer.ulid || null;
      stands = { body: attempt.body, answer };
      return answer;
    } catch (failure) {
      if (isUnanswered(failure)) lost = { ...attempt, failure };
      // One word of a gateway doesn't end it.
      else if (lost && isWithdrawn(failure) && !attempt.isRefused) lost = { ...lost, isRefused: true };
      else if (hasRefused(failure)) lost = null;
      throw failure;
    }
  }

  async function writeNewest(): Promise<Answer | null> {
    if (lost && !isDiscarded) {
      await make(lost).catch((failure) => {
        // Refused now, it had never been carried out.
        if (lost) throw failure;
      });
    }
    const body = newest;
    if (body === null) {
      stands = null;
      if (ulid) await remove?.(ulid).catch(unlessGone);
      ulid = null;
    }
    const answer = body === null ? null : await bring(body);
    await removeReplaced().catch((failure) => {
      if (body === null) throw failure;
      void removeLater();
    });
    if (isDiscarded && lost) throw lost.failure;
    return answer;
  }

  async function removeReplaced() {
    for (const old of [...replaced]) {
      await remove?.(old).catch(unlessGone);
      replaced.shift();
    }
  }

  /** The new record stands, so the form is done. Told too early, its user would delete the one and this the other. */
  async function removeLater() {
    const own = ++latest;
    for (const pause of PAUSES_MS) {
      await whileSignedIn(new Promise((resolve) => setTimeout(resolve, pause)));
      if (own !== latest || (ulid && deletedByHand.has(ulid))) return;
      const isGone = await inTurn(turnKey, removeReplaced).then(
        () => true,
        () => false,
      );
      readAgain();
      if (isGone) return;
    }
    showDialog({ title: t('common.error'), message: t('common.doubled') });
  }

  async function bring(body: Body): Promise<Answer> {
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

/** Somebody else may have deleted the record. */
function unlessGone(failure: unknown): null {
  if (failure instanceof ApiError && failure.kind === 'not_found') return null;
  throw failure;
}
