/*
 * Plays random sessions against a server in memory to check that `recordWriter` leaves one record
 * with the last values, or none after a deletion. Each run draws its luck from one seeded
 * generator, so a failing seed can be played again. The server misbehaves at first, then recovers,
 * and one last write must settle everything. Two plain tests at the end pin down single paths: a
 * repeated deletion and an answer without a ulid.
 */
import { apiErrorFromResponse, networkError } from '@/core/api/errors';
import { t } from '@/i18n/i18n';
import * as dialogs from '@/platform/ui/dialogs';
import { recordWriter } from './recordWriter';

const RUNS = 1000;
const STEPS = 12;

// The writer pauses for two seconds before it tries a deletion again; as a microtask that pause
// keeps its place in the order.
beforeEach(() => {
  // No pause takes any time.
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(((then: () => void) => queueMicrotask(then)) as never);
});
afterEach(() => jest.restoreAllMocks());

/** The same numbers from 0 to 1 for the same seed. */
function seeded(seed: number) {
  let state = seed;
  return () => {
    // `>>> 0` keeps the state an unsigned 32-bit number, so the quotient stays below 1. Seed 1
    // first gives 1,015,568,748 / 2 ** 32, about 0.236, so that run starts with a new record.
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

/** A server that knows repeats. Until it recovers, it refuses and loses as it likes, before it has acted or after. */
function startServer(random: () => number) {
  const records = new Map<string, number>();
  const answers = new Map<string, { ulid: string }>();
  const deletedByOthers = new Set<number>();
  let isBad = true;
  let made = 0;
  let emptied = 0;

  async function request<Answer>(act: () => Answer, isRepeat = false): Promise<Answer> {
    // One draw decides: below 0.2 the request is lost before acting, below 0.3 rate limited, below
    // 0.4 refused, below 0.6 carried out with its answer lost. A 1 passes every check.
    const luck = isBad ? random() : 1;
    await Promise.resolve();
    if (luck < 0.2) throw networkError();
    if (luck < 0.3) throw apiErrorFromResponse(429);
    // A key already carried out is not refused like this: the writer takes a refused repeat for
    // one that never arrived, and would make a second record.
    if (luck < 0.4 && !isRepeat) throw apiErrorFromResponse(422);
    const answer = act();
    if (luck < 0.6) throw networkError();
    return answer;
  }

  const existing = (ulid: string) => {
    if (!records.has(ulid)) throw apiErrorFromResponse(404);
  };

  return {
    records,
    deletedByOthers,
    requests: {
      create: (body: number, key: string) =>
        request(() => {
          // A repeated key gets its first answer back and stores nothing, even if the record has
          // since been deleted.
          const answer = answers.get(key) ?? { ulid: `R${++made}` };
          if (!answers.has(key)) records.set(answer.ulid, body);
          answers.set(key, answer);
          return answer;
        }, answers.has(key)),
      update: ({ ulid, body }: { ulid: string; body: number }) =>
        request(() => {
          // A gateway may say so of a record that is there.
          if (isBad && random() < 0.1) throw apiErrorFromResponse(404);
          existing(ulid);
          records.set(ulid, body);
          return { ulid };
        }),
      remove: (ulid: string) =>
        request(() => {
          existing(ulid);
          records.delete(ulid);
          if (records.size === 0) emptied++;
        }),
    },
    timesEmptied: () => emptied,
    deleteAll() {
      for (const body of records.values()) deletedByOthers.add(body);
      records.clear();
    },
    recover: () => {
      isBad = false;
    },
  };
}

/** Presses "Save" again and again, and tells what the form and the server hold in the end. */
async function play(seed: number, canUpdate: boolean) {
  const random = seeded(seed);
  const { records, requests, deletedByOthers, deleteAll, recover, timesEmptied } = startServer(random);
  const { update, ...others } = requests;
  const isNew = random() < 0.5;
  if (!isNew) records.set('OLD', 0);
  const write = recordWriter<number>(isNew ? null : 'OLD', canUpdate ? requests : others);
  const mayDelete = random() < 0.5;
  // Few values, so that earlier ones come back.
  const type = () => (mayDelete && random() < 0.3 ? null : Math.ceil(random() * 4));
  let typed = type();
  for (let step = 0; step < STEPS; step++) {
    const luck = random();
    if (luck < 0.1) deleteAll();
    // Otherwise the same is pressed again.
    if (luck > 0.4) typed = type();
    const pressed = write(typed).catch(() => {});
    // About three presses in ten aren't awaited, so the next one can come while a request is under
    // way and has to wait its turn.
    if (random() < 0.7) await pressed;
  }
  recover();
  // Not caught: once the server has recovered, a rejected write fails the test.
  await write(typed);
  const held = [...records.values()];
  // Somebody else may have deleted just these values, after the form had heard that they were saved.
  const isGone = typed === null || (held.length === 0 && deletedByOthers.has(typed));
  // Where the form never deletes, its own removals may not empty the server: the new record must
  // stand before the old one goes.
  return { held, expected: isGone ? [] : [typed], lost: mayDelete ? 0 : timesEmptied() };
}

test.each([
  ['changed', true],
  ['made anew', false],
])(
  'whatever is lost, refused or deleted, a form leaves one record with its last values, and none too few on the way (%s)',
  async (_, canUpdate) => {
    for (let seed = 1; seed <= RUNS; seed++) {
      const { held, expected, lost } = await play(seed, canUpdate);
      // As text, two equal records ("3,3") differ from one ("3"). `expect` runs only for a failing
      // seed, which it then names.
      if (lost || String(held) !== String(expected)) {
        expect({ seed, held, lost }).toEqual({ seed, held: expected, lost: 0 });
      }
    }
  },
);

test('a deletion that fails once is tried again before the save counts as failed', async () => {
  const remove = jest.fn(async () => {});
  remove.mockRejectedValueOnce(networkError());
  const write = recordWriter('OLD', { create: async () => ({ ulid: 'NEW' }), remove });
  expect(await write('corrected')).toEqual({ ulid: 'NEW' });
  // OLD is removed only once NEW exists; the first try fails, the second succeeds, and the save
  // doesn't reject.
  expect(remove.mock.calls).toEqual([['OLD'], ['OLD']]);
});

test('a correction of what arrived without a name is saved, and the earlier version told', async () => {
  const show = jest.spyOn(dialogs, 'showDialog').mockImplementation(() => {});
  const create = jest.fn(async () => ({ ulid: '' }));
  create.mockRejectedValueOnce(networkError());
  const write = recordWriter(null, { create });
  await expect(write('$900')).rejects.toMatchObject({ kind: 'network' });
  await write('$90');
  // The lost "$900" is repeated first and answered with an empty ulid. It can't be removed, so
  // "$90" is created beside it and the dialog says so.
  expect(create.mock.calls.map(([body]: unknown[]) => body)).toEqual(['$900', '$900', '$90']);
  expect(show.mock.calls).toEqual([[{ title: t('common.error'), message: t('common.doubled') }]]);
});
