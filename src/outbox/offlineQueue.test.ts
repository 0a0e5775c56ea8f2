/*
 * Drives an `OfflineQueue` whose surroundings belong to the test: `openQueue` hands it a disk, a
 * clock, a sign-in, a maker of pictures and a `send` that stays open until the test answers it. A
 * test enters something, settles the send under way with `current().succeed()` or
 * `current().fail()`, and compares the sends, outcomes, dropped entries and deleted files that
 * were recorded. Answering also waits one turn of the event loop, so the next send has normally
 * begun when the next line runs. For that reason the answers have to be awaited one after the
 * other.
 */
import { setToken } from '@/core/api/credentials';
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { ImageError } from '@/media/compressImage';
import { MissingFileError } from '@/platform/network/formParts';
import { UploadError } from '@/platform/network/transfer';
import { randomUuid } from '@/platform/security/random';
import { createDisk, entries } from './entries.testing';
import { type ItemKind, type QueueItem, unprepared } from './items';
import { filesOf } from './kinds';
import { OfflineQueue } from './offlineQueue';
import type { TrainingAttempt } from './payloads';
import type { Owner } from './signedIn';
import type { QueueOutcome, SendControl } from './submissionQueue';

/**
 * One call of the queue's `send`, held open. `succeed` and `fail` settle its promise and resolve
 * only after the queue has had a turn to react.
 */
type Sent = {
  item: QueueItem;
  control: SendControl;
  succeed(answer?: unknown): Promise<void>;
  fail(error: unknown): Promise<void>;
};

/**
 * Pending promise callbacks run before `setImmediate` does, so a chain of them in the queue has
 * come to its end by then. It has to stay a real timer: a faked one would wait to be advanced.
 */
const settle = () => new Promise<void>((resolve) => setImmediate(resolve));
const noAnswer = new ApiError({ kind: 'network', status: 0, words: 'No signal.' });
const refusal = apiErrorFromResponse(422, { message: 'Already departed.' });
const gone = apiErrorFromResponse(404, { message: 'no Route matched' });

// A queue asks once more a minute after a refusal without a word, and Jest would wait for that.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'Date'] }));
afterAll(() => jest.useRealTimers());

/** A queue whose sends the test answers one by one. */
function openQueue({ stored = [] as object[], signedIn = undefined as Owner | null | undefined, endless = '' } = {}) {
  // These lists are handed out as they are and keep growing. Some tests set `sent.length = 0` to
  // look only at what follows, and `current()` has nothing to give until the queue sends again.
  const sent: Sent[] = [];
  const outcomes: QueueOutcome[] = [];
  const dropped: string[] = [];
  const discarded: string[] = [];
  /** What ends the making of a picture that is endless, by its address. */
  const finish = new Map<string, () => void>();
  const disk = createDisk(stored);
  const save = jest.spyOn(disk.store, 'save');
  // An object and not a number, so that a test can move the time of a queue that is already
  // running. It stands still otherwise: entries made without moving it share the millisecond 1000.
  const clock = { now: 1000 };
  // Left out, the queue gets no `signedIn` option at all. With `null` it gets one that says nobody
  // is signed in, which keeps entries from being sent until `signIn` is called.
  let owner = signedIn;
  let tellOwner = () => {};
  const queue = new OfflineQueue({
    storage: disk.store,
    prepare: async ({ unprepared: [{ uri }] }) => {
      if (uri.includes('damaged')) throw new ImageError(null, 'no picture');
      // Looks for the address within the string: with `endless` as '1 2', the pictures '1' and '2'
      // hang until their function in `finish` is called, and '3' is made at once.
      if (endless.includes(uri)) await new Promise<void>((resolve) => finish.set(uri, resolve));
      // The prefix tells a made file from the picture it came from, so 'ready 1' in an expectation
      // proves that '1' went through `prepare`.
      return { uri: `ready ${uri}`, name: 'a.jpg', mimeType: 'image/jpeg' };
    },
    discard: ({ uri }) => discarded.push(uri),
    now: () => clock.now,
    send: (item, control) =>
      new Promise<unknown>((resolve, reject) => {
        const settled = async (give: () => void) => {
          give();
          await settle();
        };
        sent.push({
          item,
          control,
          succeed: (answer) => settled(() => resolve(answer)),
          fail: (error) => settled(() => reject(error)),
        });
      }),
    onItemDropped: ({ id }) => dropped.push(id),
    ...(signedIn !== undefined && {
      signedIn: {
        get: () => owner ?? null,
        subscribe: (listener) => {
          tellOwner = listener;
          return () => {};
        },
      },
    }),
  });
  // Listens before `hydrate`, because stored entries may be worked on from then on and their
  // outcomes have to be recorded too.
  queue.addOutcomeListener((outcome) => outcomes.push(outcome));
  queue.hydrate();
  return {
    queue,
    sent,
    outcomes,
    dropped,
    discarded,
    finish,
    disk,
    save,
    clock,
    kinds: () => queue.getItems().map(({ kind }) => kind),
    ids: () => queue.getItems().map(({ id }) => id),
    /** The send under way. */
    current: () => sent.at(-1) as Sent,
    signIn: (next: Owner | null) => {
      // A new token with each change, also for the same driver. Work that began under the old
      // token, such as the making of a picture in `makeNextFile`, can then tell that the sign-in
      // is another one. The token changes before the queue hears of the new owner.
      void setToken(randomUuid());
      owner = next;
      tellOwner();
    },
  };
}

describe('sending', () => {
  test('a step that may work later holds up the steps behind it until the next occasion; a refused one does not', async () => {
    const { queue, sent, outcomes, dropped, current, kinds } = openQueue();
    queue.setOnline(false);
    entries.status(queue);
    entries.load_exception(queue);
    entries.fuel_log(queue);
    expect(sent).toEqual([]);

    queue.setOnline(true);
    expect(queue.getItems()[0]?.state).toBe('sending');
    await current().fail(noAnswer);
    expect(queue.getItems()[0]).toMatchObject({ state: 'pending', attempts: 1, lastError: 'No signal.' });
    // The connection is to blame, as the next entry shows.
    await current().fail(noAnswer);
    // The load exception is absent because it belongs behind the status of its load, which is
    // still waiting. The fuel log belongs to no load and could be tried.
    expect(sent.map(({ item }) => item.kind)).toEqual(['status', 'fuel_log']);

    queue.retryAll();
    expect(queue.getItems()[0]).not.toHaveProperty('lastError');
    await current().fail(refusal);
    expect(outcomes).toEqual([{ type: 'conflict', message: 'Already departed.', item: expect.anything() }]);
    await current().succeed();
    expect(kinds()).toEqual(['fuel_log']);
    // Going offline doesn't break off the fuel log that is under way: its answer still counts as a
    // success below.
    queue.setOnline(false);
    await current().succeed();
    expect(sent.slice(2).map(({ item }) => item.kind)).toEqual(['status', 'load_exception', 'fuel_log']);
    expect(outcomes.map(({ type }) => type)).toEqual(['conflict', 'success', 'success']);
    // Dropped means that an entry has left the list, whichever way: the status by its refusal, the
    // other two because they were accepted.
    expect(dropped).toHaveLength(3);
    // The server must be able to tell that the second attempt is no second submission.
    const [first, , second, third] = sent.map(({ item }) => item.idempotencyKey);
    // `first` and `second` are the two sends of the status, the first and third of all. The gap
    // skips the fuel log between them, and `third` is the load exception, which has a key of its
    // own.
    expect([first === second, second === third]).toEqual([true, false]);
  });

  test.each([403, 404])(
    'a stop report refused with %i is sent again at once, then believed, and kept',
    async (status) => {
      const { queue, sent, outcomes, current, kinds } = openQueue();
      const refuse = () => current().fail(apiErrorFromResponse(status, { message: 'no Route matched' }));
      const report = (action: 'arrived' | 'departed') =>
        queue.enqueueStatus({ loadUlid: 'L', action, stopSequence: 1 });
      const actions = () => sent.map(({ item }) => (item.kind === 'status' ? item.action : item.kind));
      report('arrived');
      entries.fuel_log(queue);
      report('departed');
      await refuse();
      expect([actions(), outcomes]).toEqual([['arrived', 'arrived'], []]);
      await refuse();
      expect(queue.getItems()).toMatchObject([{ action: 'arrived', state: 'refused' }, {}, {}]);
      expect(outcomes).toHaveLength(1);
      await refuse();
      await refuse();
      await current().succeed();
      // The refused arrival holds up neither the departure nor the fuel log. The departure goes
      // before the log although it was entered after it, and takes two refusals of its own before
      // it is believed.
      expect(actions().slice(2)).toEqual(['departed', 'departed', 'fuel_log']);

      // Reported once more, it is there once.
      report('departed');
      // The string only serves to count to four. The new departure brings the refused arrival
      // along, and both are refused twice: arrived, arrived, departed, departed.
      for (const _ of 'four') await refuse();
      expect(kinds()).toEqual(['status', 'status']);
    },
  );

  const mute = apiErrorFromResponse(403);
  // An answer is given as the milliseconds that pass before it, the error, and the attempts
  // counted after it. Only the last answer of a row makes the entry refused. In the first row the
  // third answer comes after 500 + 59,499 = 59,999 ms and is still doubted; one millisecond more
  // completes the minute.
  test.each<{ what: string; stored?: object; answers: [passed: number, answer: Error, attempts: number][] }>([
    {
      what: 'in its first minute, and then believed',
      answers: [
        [0, mute, 1],
        [500, mute, 1],
        [59_499, mute, 1],
        [1, apiErrorFromResponse(404), 1],
      ],
    },
    {
      what: 'from the first one on, whatever came before and between',
      answers: [
        [0, noAnswer, 1],
        [60_000, mute, 2],
        [30_000, noAnswer, 3],
        [30_000, mute, 3],
      ],
    },
    {
      what: 'for another minute when the clock was put back, and no longer',
      answers: [
        [0, mute, 1],
        [-3_600_000, mute, 1],
        [60_000, mute, 1],
      ],
    },
    {
      what: 'for a minute more in an entry that an earlier version has stored',
      stored: { attempts: 1, isDoubted: true },
      answers: [
        [0, mute, 1],
        [60_000, mute, 1],
      ],
    },
  ])('a refusal without a word counts as one attempt and is doubted $what', async ({ stored, answers }) => {
    const first = openQueue();
    const entry = entries.expense(first.queue);
    // The first queue only serves to produce a complete entry. It is stored anew, with the fields
    // of the row laid over it, and a second queue starts from that.
    const { queue, clock, current } = openQueue({ stored: [{ ...entry, ...stored }] });
    for (const [place, [passed, answer, attempts]] of answers.entries()) {
      clock.now += passed;
      // The first answer goes to the send that the start itself began. After that the entry waits,
      // and only a retry sends it again.
      if (place > 0) queue.retryAll();
      await current().fail(answer);
      // In the second row the attempts go 1, 2, 3, 3. The lost answers at 0 and 90,000 ms count
      // one each, while the two refusals without a word, at 60,000 and 120,000 ms, count as one
      // together. The minute runs between those two.
      const state = place === answers.length - 1 ? 'refused' : 'pending';
      expect([place, queue.getItems()]).toMatchObject([place, [{ state, attempts }]]);
    }
  });

  test('what stays refused without a word holds up nothing for longer than a minute', async () => {
    const { queue, sent, clock, current, kinds } = openQueue();
    queue.setOnline(false);
    for (const enter of [entries.expense, entries.expense, entries.fuel_log]) enter(queue);
    queue.enqueueStopChecklist({ loadUlid: 'L', stopSequence: 1, payload: { seal_number: '77' } });
    queue.enqueueStatus({ loadUlid: 'L', action: 'departed', stopSequence: 1 });
    let isLost = true;
    const answerAll = async () => {
      // Begins with the last send, the one under way, and goes on as long as an answer has led to
      // another send. It ends when the run does, so the number of sends need not be known.
      for (let answered = sent.length - 1; answered < sent.length; answered += 1) {
        const { kind } = current().item;
        if (kind === 'expense' || kind === 'stop_checklist') await current().fail(mute);
        else if (kind === 'fuel_log' && isLost) await current().fail(noAnswer);
        else await current().succeed();
        // Only the first answer to the fuel log is lost; sent a second time, it would be accepted.
        // That it is still listed after the four taps shows that it hasn't had its second turn by
        // then.
        isLost &&= kind !== 'fuel_log';
      }
    };
    queue.setOnline(true);
    for (const _ of 'taps') {
      await answerAll();
      queue.retryAll();
    }
    await answerAll();
    // The log has failed as often as the two expenses, and the departure has to wait for its turn.
    expect(kinds()).toEqual(['expense', 'expense', 'fuel_log', 'stop_checklist', 'status']);
    clock.now += 60_000;
    // Two clocks have to move. The queue reads the time from `clock`, but its next try hangs on a
    // Jest timer. Nobody presses Retry here, so it is this timer that brings the sends answered
    // next.
    jest.advanceTimersByTime(60_000);
    await answerAll();
    expect(queue.getItems().map(({ kind, state }) => `${kind} ${state}`)).toEqual([
      'expense refused',
      'expense refused',
      'stop_checklist refused',
    ]);
  });

  test('a refused step stays when one before it is accepted', async () => {
    const { queue, current } = openQueue();
    for (const stopSequence of [2, 1]) {
      queue.enqueueStatus({ loadUlid: 'L', action: 'departed', stopSequence });
      // Two answers, because a stop report refused with a 404 is sent again at once and believed
      // only the second time. The departure from stop 2 is thus refused before that from stop 1 is
      // entered.
      if (stopSequence === 2) for (const _ of [1, 2]) await current().fail(gone);
    }
    await current().succeed();
    expect(queue.getItems()).toMatchObject([{ stopSequence: 2, state: 'refused' }]);
  });

  test.each([
    ['may have arrived without an answer', noAnswer, ['departed 1', 'arrived 2']],
    ['is on its way', null, ['arrived 2']],
    ['has had a gateway’s no alone', apiErrorFromResponse(403), ['arrived 1', 'departed 1', 'arrived 2']],
  ])('the next stop brings a refused arrival along, unless its departure may be through: it %s', async (...row) => {
    const [, answer, expected] = row;
    const { queue, sent, current } = openQueue();
    const report = (action: 'arrived' | 'departed', stopSequence: number) =>
      queue.enqueueStatus({ loadUlid: 'L', action, stopSequence });
    report('arrived', 1);
    // A lost answer before its refusal doesn't hold it back.
    await current().fail(noAnswer);
    queue.retryAll();
    for (const _ of [1, 2]) await current().fail(gone);
    report('departed', 1);
    // These two refusals go to the arrival, which the departure has brought along and which goes
    // before it. Only after them is the departure itself under way.
    for (const _ of [1, 2]) await current().fail(gone);
    // Kept by name because `sent` is emptied below. In the row without an answer this send is
    // settled only after the next arrival has been reported, when `current()` could no longer find
    // it.
    const departing = current();
    if (answer) await departing.fail(answer);
    sent.length = 0;
    report('arrived', 2);
    if (!answer) await departing.succeed();
    for (const _ of expected) await current().succeed();
    const steps = sent.map(({ item }) => item.kind === 'status' && `${item.action} ${item.stopSequence}`);
    // The list ends empty in all three rows, also where the refused arrival wasn't sent again:
    // once a later step of its load is accepted, it goes too.
    expect([steps, queue.getItems()]).toEqual([expected, []]);
  });

  test.each([true, false])(
    'a load’s next step first sends the refused one before it again: accepted %j',
    async (isTaken) => {
      const { queue, sent, current } = openQueue();
      const refuse = async () => {
        for (const _ of [1, 2]) await current().fail(gone);
      };
      const arrive = { loadUlid: 'L', action: 'arrived', stopSequence: 1 } as const;
      queue.enqueueStatus(arrive);
      await refuse();
      sent.length = 0;
      const depart = { ...arrive, action: 'departed' } as const;
      queue.enqueueStatus(depart);
      // If the arrival is accepted, the departure follows at once. If not, it takes its two
      // refusals again, and the departure is sent all the same: a refused step is tried first but
      // doesn't block.
      await (isTaken ? current().succeed() : refuse());
      await current().succeed();
      expect(sent.map(({ item }) => item)).toMatchObject(isTaken ? [arrive, depart] : [arrive, arrive, depart]);
      // Tried again, a step that was refused would throw its load back.
      expect(queue.getItems()).toEqual([]);
    },
  );

  // `runs` holds the answers of one try after another, a minute apart, with `null` for acceptance.
  // `tried` lists the sends from the first of these runs on, and `left` the number of entries that
  // remain. `told` counts the refusals in the whole test that were announced as news.
  test.each<{ what: string; runs: (Error | null)[][]; tried: string[]; left: number; told?: number }>([
    { what: 'is taken', runs: [[null, null]], tried: ['departed 1', 'arrived 2'], left: 0 },
    { what: 'was entered by the office', runs: [[refusal, null]], tried: ['departed 1', 'arrived 2'], left: 0 },
    {
      what: 'gets no answer, and a no after that',
      runs: [[noAnswer], [mute, mute, null]],
      tried: ['departed 1', 'departed 1', 'departed 1', 'arrived 2'],
      left: 0,
    },
    {
      what: 'belongs to a load that was taken away',
      runs: [[mute, mute, mute, mute], []],
      tried: ['departed 1', 'departed 1', 'arrived 2', 'arrived 2'],
      left: 2,
      told: 2,
    },
  ])(
    'a step that a gateway refused for more than a minute goes before the next one, and is told once: it $what',
    async ({ runs, tried, left, told = 1 }) => {
      const { queue, sent, clock, outcomes, current } = openQueue();
      queue.setOnline(false);
      queue.enqueueStatus({ loadUlid: 'L', action: 'departed', stopSequence: 1 });
      queue.enqueueStatus({ loadUlid: 'L', action: 'arrived', stopSequence: 2 });
      queue.setOnline(true);
      await current().fail(mute);
      // The departure is believed to be refused, and the arrival meets the same gateway.
      for (const answers of [[mute, mute, mute], ...runs]) {
        // Compares the array itself, not its content. The three refusals put before `runs` are the
        // same in all rows and bring the queue into its state; their sends are cleared away here
        // so that `tried` starts with the row's own.
        if (answers === runs[0]) sent.length = 0;
        clock.now += 60_000;
        queue.tryAgain();
        for (const answer of answers) await (answer ? current().fail(answer) : current().succeed());
      }
      expect(sent.map(({ item }) => item.kind === 'status' && `${item.action} ${item.stopSequence}`)).toEqual(tried);
      expect(queue.getItems()).toHaveLength(left);
      // Another refusal of a step already told of may still come as an outcome, but marked
      // `isTold`. Only those without the mark are counted.
      expect(outcomes.filter((outcome) => outcome.type === 'conflict' && !outcome.isTold)).toHaveLength(told);
    },
  );

  test('what is tried or reported again goes in the order of the stops, also behind what came after it', async () => {
    const { queue, sent, current } = openQueue();
    const steps = [
      { action: 'arrived', stopSequence: 1 },
      { action: 'departed', stopSequence: 1 },
      { action: 'arrived', stopSequence: 2 },
    ] as const;
    queue.setOnline(false);
    for (const step of steps) queue.enqueueStatus({ loadUlid: 'L', ...step });
    queue.setOnline(true);
    // Six answers for three steps: each is refused with a 404 twice before the next has its turn.
    // All three then lie in the list as refused.
    for (const _ of [...steps, ...steps]) await current().fail(gone);
    // Offline, the repeated arrival waits instead of leaving at once, so that `retryAll` finds it
    // together with the two refused steps. The retry then sends them although the queue is still
    // offline.
    queue.setOnline(false);
    sent.length = 0;
    queue.enqueueStatus({ loadUlid: 'L', ...steps[0] });
    queue.retryAll();
    for (const _ of steps) await current().succeed();
    expect(sent.map(({ item }) => item)).toMatchObject(steps);
  });

  // In `answers`, true is an acceptance and false no answer. In the first row the status fails and
  // holds back its checklist; the accepted fuel log shows that the connection works, so the status
  // is tried again. It fails once more, and the document goes.
  test.each<{ what: string; entered: ItemKind[]; answers: boolean[]; tried: ItemKind[]; left: ItemKind[] }>([
    {
      what: 'a step that got no answer is tried again once another entry has shown that the connection works',
      entered: ['status', 'stop_checklist', 'fuel_log', 'document'],
      answers: [false, true, false, true],
      tried: ['status', 'fuel_log', 'status', 'document'],
      left: ['status', 'stop_checklist'],
    },
    {
      what: 'the steps of a load go first, in their order, and a slow paper holds up none of them',
      entered: ['document', 'status', 'fuel_log', 'stop_checklist'],
      answers: [true, true, false, true],
      tried: ['status', 'stop_checklist', 'document', 'fuel_log'],
      left: ['document'],
    },
  ])('$what', async ({ entered, answers, tried, left }) => {
    const { queue, sent, current, kinds } = openQueue();
    queue.setOnline(false);
    for (const kind of entered) entries[kind](queue);
    queue.setOnline(true);
    for (const isAnswered of answers) await (isAnswered ? current().succeed() : current().fail(noAnswer));
    expect(sent.map(({ item }) => item.kind)).toEqual(tried);
    expect(kinds()).toEqual(left);
  });

  test('a new stop report goes as soon as the photo under way has ended, however that ends', async () => {
    const { queue, sent, current } = openQueue();
    // The first document leaves at once and three wait behind it. Both reports are entered later
    // than these, so a queue that went by age alone would send the other documents first.
    for (let count = 0; count < 4; count += 1) entries.document(queue);
    for (const stopSequence of [1, 2]) {
      queue.enqueueStatus({ loadUlid: 'L', action: 'arrived', stopSequence });
      await (stopSequence === 1 ? current().succeed() : current().fail(noAnswer));
      expect(current().item).toMatchObject({ kind: 'status', stopSequence });
      await current().succeed();
    }
    expect(sent.map(({ item }) => item.kind)).toEqual(['document', 'status', 'document', 'status', 'document']);
  });

  test('several loads whose steps get no answer don’t hold up the photos', async () => {
    const { queue, current, kinds } = openQueue();
    queue.setOnline(false);
    for (const loadUlid of ['A', 'B', 'C']) queue.enqueueStatus({ loadUlid, action: 'delivered' });
    for (let count = 0; count < 3; count += 1) entries.document(queue);
    queue.setOnline(true);
    while (kinds().includes('document')) {
      await (current().item.kind === 'status' ? current().fail(apiErrorFromResponse(500)) : current().succeed());
      // With nothing but pending entries the run is over and no send is open. Further answers
      // would change nothing and the loop would not end, so it stops here and leaves the verdict
      // to the expectation.
      if (queue.getItems().every(({ state }) => state === 'pending')) break;
    }
    expect(kinds()).toEqual(['status', 'status', 'status']);
  });

  test('without answers a run tries two entries, not the whole outbox, one time-out each', async () => {
    const { queue, sent, current } = openQueue();
    queue.setOnline(false);
    for (let count = 0; count < 5; count += 1) entries.document(queue);
    queue.setOnline(true);
    // Five answers are offered but only two sends take place. A promise settles once, so the
    // answers left over go to the second send again and have no effect.
    for (let count = 0; count < 5; count += 1) await current().fail(noAnswer);
    expect(sent).toHaveLength(2);
  });

  test('entries that alone get no answer of our server hold up nobody, wherever they stand', async () => {
    const { queue, sent, current, ids } = openQueue();
    queue.setOnline(false);
    const tooLarge = [entries.document(queue).id, entries.document(queue).id];
    for (let count = 0; count < 3; count += 1) entries.fuel_log(queue);
    queue.setOnline(true);
    const answer = () => (tooLarge.includes(current().item.id) ? current().fail(noAnswer) : current().succeed());
    for (let run = 0; run < 2; run += 1) {
      queue.retryAll();
      // Answers until no new send follows. Both documents stand in front and fail each time; as a
      // run without answers gives up after two entries, the logs behind them would stay unsent if
      // the second run began with the same two.
      for (let last = 0; last < sent.length; ) {
        last = sent.length;
        await answer();
      }
    }
    expect(ids()).toEqual(tooLarge);
  });

  // The last column is the reason expected: `null` means that the entry goes on waiting, a text
  // that it is refused with these words, and an empty one that it is refused without a usable
  // reason. With wrong fields, the server's message already holds the first error, so only 'Too
  // far.' is added on a line of its own.
  test.each([
    ['a rate limit', apiErrorFromResponse(429), null],
    ['a request that took the server too long', apiErrorFromResponse(408), null],
    ['a sign-in that has run out', apiErrorFromResponse(401), null],
    ['an upload that stood still', new UploadError('stalled'), null],
    ['a fault of the phone', new Error('?'), null],
    ['a photo on a full phone', new ImageError(null, new Error('ENOSPC')), null],
    ['a damaged photo', new ImageError(null, new Error('?')), expect.stringContaining('no longer on the phone')],
    ['a load that is gone', apiErrorFromResponse(404, { message: 'Not found.' }), ''],
    ['a photo that is gone', new MissingFileError('file:///1.jpg'), expect.stringContaining('no longer on the phone')],
    ['a receipt that is gone', new UploadError('missing-file'), expect.stringContaining('no longer on the phone')],
    [
      'wrong fields',
      apiErrorFromResponse(422, {
        message: 'Too old. (and 1 more error)',
        errors: { a: ['Too old.'], b: ['Too far.'] },
      }),
      'Too old. (and 1 more error)\nToo far.',
    ],
  ])('%s: what somebody has entered stays, and a refusal with its reason', async (_, error, reason) => {
    const { queue, sent, outcomes, dropped, current } = openQueue();
    entries.fuel_log(queue);
    await current().fail(error);
    expect(queue.getItems()).toMatchObject([
      reason !== null ? { state: 'refused', lastError: reason } : { state: 'pending' },
    ]);
    expect(outcomes).toEqual(reason !== null ? [expect.objectContaining({ message: reason })] : []);
    // Leaves for `null` and for the empty text alike. The rest concerns refusals with a reason:
    // `flush` passes them over, and only a retry of that entry sends it again.
    if (!reason) return;

    await queue.flush();
    expect([sent.length, dropped]).toEqual([1, []]);
    queue.retry(queue.getItems()[0]?.id ?? '');
    await current().succeed();
    expect(queue.getItems()).toEqual([]);
  });

  test('whoever presses Retry is believed, whatever the phone says of its connection', async () => {
    const { queue, sent, current } = openQueue();
    queue.setOnline(false);
    const { id } = entries.fuel_log(queue);
    queue.retry(id);
    await current().fail(noAnswer);
    queue.retryAll();
    await current().fail(noAnswer);
    entries.fuel_log(queue);
    // Two sends for two presses. The entry made afterwards doesn't leave: a press is believed for
    // its own run and doesn't turn the queue online.
    expect(sent).toHaveLength(2);
  });

  test('what has failed is tried again when somebody presses Retry while another entry is on its way', async () => {
    const { queue, sent, current } = openQueue();
    const { id } = entries.fuel_log(queue);
    entries.document(queue);
    await current().fail(noAnswer);
    // The fuel log has already failed in this run and the document is about to fail as well, which
    // would otherwise end it. The press is remembered until the send under way is over, and then
    // brings the third send.
    queue.retry(id);
    await current().fail(noAnswer);
    expect(sent.map(({ item }) => item.kind)).toEqual(['fuel_log', 'document', 'fuel_log']);
  });

  test('a connection that returns while an old request still fails is not missed', async () => {
    const { queue, sent, current } = openQueue();
    entries.status(queue);
    // Off and on again while the status is still under way. Its failure belongs to the old
    // connection, so it is sent once more at once; the second failure has no such excuse and the
    // entry waits.
    queue.setOnline(false);
    queue.setOnline(true);
    await current().fail(noAnswer);
    expect(sent).toHaveLength(2);
    await current().fail(noAnswer);
    expect(sent).toHaveLength(2);
  });

  test('a refused entry that its form takes back keeps its files; one of somebody who has left waits for them', async () => {
    const driver = { account: '1', company: null };
    const { queue, outcomes, dropped, current, ids, signIn } = openQueue({ signedIn: driver });
    const taken: string[] = [];
    // `push` returns the new length, which is above zero, so the callback says yes to the accident
    // and notes its id. For other kinds it says no.
    queue.returnRefusedTo(({ id, kind }) => kind === 'accident' && taken.push(id) > 0);
    const report = entries.accident(queue);
    const sending = current();
    signIn({ account: '2', company: null });
    // The refusal arrives under another driver's sign-in. Neither the form nor the listeners hear
    // of it, and the entry waits until its own driver is back and it is refused again.
    await sending.fail(refusal);
    expect([taken, outcomes]).toEqual([[], []]);

    signIn(driver);
    await current().fail(refusal);
    // Taken back, the report leaves the list without being dropped, since the form still needs its
    // files.
    expect([taken, dropped, ids()]).toEqual([[report.id], [], []]);
    expect(outcomes).toEqual([expect.objectContaining({ type: 'conflict', isTakenBack: true })]);
  });

  test('removing an upload breaks it off and says nothing', async () => {
    const { queue, sent, outcomes, dropped, current } = openQueue();
    const document = entries.document(queue);
    entries.status(queue);
    queue.remove(document.id);
    expect(dropped).toEqual([document.id]);
    const [upload] = sent;
    expect(upload?.control.signal.aborted).toBe(true);
    // The upload's own failure comes after its entry has gone. It only makes room for the status;
    // no outcome is told, as it was the removal that ended it.
    await upload?.fail(new UploadError('cancelled'));
    expect(current().item.kind).toBe('status');
    expect(outcomes).toEqual([]);
  });
});

test('an attempt that its form sends meanwhile is stored at once, and sent when the form or the sign-in ends', async () => {
  const driver = { account: '1', company: null };
  const { queue, sent, disk, signIn } = openQueue({ signedIn: null });
  signIn(driver);
  const hold = (id: string, until: Promise<void>) => {
    const payload = { client_attempt_id: id, mode: 'lesson', lesson_ulid: 'L' } as TrainingAttempt;
    return queue.enqueueTrainingAttempt({ payload, label: id }, until);
  };
  let end = () => {};
  const over = new Promise<void>((resolve) => (end = resolve));
  // Three attempts whose form sends them itself. The first two are released together by `end`, the
  // third has a promise that doesn't settle, like a form that was left open.
  const attempts = [hold('answered', over), hold('unanswered', over), hold('left', new Promise(() => {}))];
  expect(disk.load()).toEqual(attempts);
  entries.status(queue);
  await settle();
  await sent[0]?.succeed();
  // The form got its answer for this one and takes it out before the promise ends. The one beside
  // it is still there at that moment, so the queue sends it.
  queue.remove(attempts[0]?.id ?? '');
  end();
  await settle();
  await sent[1]?.succeed();
  expect(sent.map(({ item }) => item.id)).toEqual(['status|CL1|arrived|1', 'training|unanswered']);

  // Signing out ends the hold of the third attempt even though its promise is still open. When the
  // same driver is back, it is sent like any other entry.
  for (const next of [null, driver]) signIn(next);
  await settle();
  expect(sent.at(-1)?.item.id).toBe('training|left');
});

describe('entries', () => {
  test('a step is taken once while it waits, and again after it was sent', async () => {
    const { queue, current, ids } = openQueue();
    const arrive = () => queue.enqueueStatus({ loadUlid: 'L', action: 'arrived', stopSequence: 2 });
    expect(arrive()).not.toBeNull();
    expect(arrive()).toBeNull();
    queue.enqueueStatus({ loadUlid: 'L', action: 'delivered' });
    // The id consists of the load, the action and the stop, or 'final' where no stop is given.
    // That is how the same step is known again while it waits; once it has been sent and has left
    // the list, the id is free.
    expect(ids()).toEqual(['status|L|arrived|2', 'status|L|delivered|final']);
    await current().succeed();
    expect(arrive()).not.toBeNull();
    expect(entries.training_attempt(queue)).not.toBeNull();
    expect(entries.training_attempt(queue)).toBeNull();
  });

  test('two in the same millisecond have ids of their own, also after a restart', () => {
    const { queue: first, disk } = openQueue();
    entries.fuel_log(first);
    // The clock of this queue starts at 1000 like that of the first one. The stored fuel log and
    // the two new ones thus share a millisecond, and the time alone couldn't tell them apart.
    const { queue, ids } = openQueue({ stored: disk.load() });
    entries.fuel_log(queue);
    entries.fuel_log(queue);
    expect(new Set(ids()).size).toBe(3);
  });

  describe('changes to one stop', () => {
    const patch = (queue: OfflineQueue, payload: object) =>
      queue.enqueueStopChecklist({ loadUlid: 'L', stopSequence: 1, payload });
    const payloads = (queue: OfflineQueue) =>
      queue.getItems().flatMap((item) => (item.kind === 'stop_checklist' ? [item.payload] : []));

    test('become one while they wait', () => {
      const { queue } = openQueue();
      queue.setOnline(false);
      const first = patch(queue, { trailer_number: 'V1', trailer_action: 'live' });
      const second = patch(queue, { seal_number: '77', trailer_action: 'drop' });
      // Fields are joined and the later value wins: 'live' becomes 'drop', while the trailer
      // number of the first change stays. The content is then another one, so the key has to
      // change as well.
      expect(payloads(queue)).toEqual([{ trailer_number: 'V1', trailer_action: 'drop', seal_number: '77' }]);
      expect(second.idempotencyKey).not.toBe(first.idempotencyKey);
    });

    test('stay apart once one is on its way, even if somebody presses Retry', async () => {
      const { queue, current, ids } = openQueue();
      const first = patch(queue, { seal_number: '1' });
      // The entry is already under way. If the press put it back among the waiting ones, the next
      // change would be joined to it although its old content is on its way.
      queue.retry(first.id);
      patch(queue, { seal_number: '2' });
      patch(queue, { seal_number: '3' });
      expect(new Set(ids()).size).toBe(3);
      expect(ids()[1]).toBe('stop_checklist|L|1|1000');
      await current().fail(noAnswer);
      // The first waits again, but a change that joined it now would be undone by the second.
      patch(queue, { seal_number: '4' });
      expect(payloads(queue)).toEqual(['1', '2', '3', '4'].map((seal_number) => ({ seal_number })));
    });

    test('replace what the server has refused, also if somebody tries that again', async () => {
      const { queue, current } = openQueue();
      const { idempotencyKey } = patch(queue, { seal_number: 'BAD', trailer_number: 'V1' });
      await current().fail(refusal);
      // The key changes with the content, and with nothing else.
      for (const change of [{ trailer_action: 'drop' }, { seal_number: '77' }]) {
        patch(queue, change);
        // The refused entry stands first. The trailer action touches none of its fields, so it
        // keeps its key. The seal number replaces its 'BAD', which is taken out, and what is left
        // counts as a new submission.
        expect(queue.getItems()[0]?.idempotencyKey === idempotencyKey).toBe('trailer_action' in change);
        await current().succeed();
      }
      expect(payloads(queue)).toEqual([{ trailer_number: 'V1' }]);
      patch(queue, { trailer_number: 'V2' });
      // The refused entry held nothing but the old trailer number by now. With that replaced it
      // would be empty, so it disappears and only the new change is left.
      expect(payloads(queue)).toEqual([{ trailer_number: 'V2' }]);
    });

    test('replace what the server refuses after they were entered, before anybody is told that it stays', async () => {
      const { queue, sent, current } = openQueue();
      const told: object[] = [];
      // Notes what the list holds at the very moment of an outcome, which shows whether it was put
      // in order before the listeners were called.
      queue.addOutcomeListener(() => told.push(payloads(queue)));
      patch(queue, { seal_number: 'BAD', trailer_number: 'V1' });
      patch(queue, { seal_number: '76' });
      await current().fail(refusal);
      patch(queue, { seal_number: '77' });
      await current().fail(refusal);
      await current().succeed();
      // At the first refusal 'BAD' is already gone, because '76' was waiting behind it. At the
      // second, '76' has nothing left once '77' replaces it, so the entry is gone altogether. The
      // last line is the acceptance of '77', after which only the refused trailer number remains.
      expect(told).toEqual([
        [{ trailer_number: 'V1' }, { seal_number: '76' }],
        [{ trailer_number: 'V1' }, { seal_number: '77' }],
        [{ trailer_number: 'V1' }],
      ]);
      queue.retryAll();
      await current().succeed();
      expect(sent.at(-1)?.item).toMatchObject({ payload: { trailer_number: 'V1' } });
      expect(queue.getItems()).toEqual([]);
    });

    test('stay in order with a departure between them', () => {
      const { queue, kinds } = openQueue();
      queue.setOnline(false);
      patch(queue, { seal_number: '1' });
      queue.enqueueStatus({ loadUlid: 'L', action: 'departed', stopSequence: 1 });
      // Joined to the first change, this one would reach the server before the departure, although
      // it was entered after it. It therefore gets an entry of its own.
      patch(queue, { seal_number: '2' });
      expect(kinds()).toEqual(['stop_checklist', 'status', 'stop_checklist']);
    });
  });
});

describe('a start', () => {
  const item = { id: 'a', kind: 'load_exception', loadUlid: 'L', loadNumber: null, createdAt: 1, payload: {} };

  test('sends first what the last one left, and what is entered meanwhile after it', async () => {
    // Stored in the middle of a send, as when the app ends during an upload. With nobody signed in
    // the queue doesn't send it at once, so the state after loading can be looked at.
    const stored = [{ ...item, attempts: 2, state: 'sending', progress: 0.4, lastError: 'No signal.' }];
    const { queue, sent } = openQueue({ stored, signedIn: null });
    entries.status(queue);
    // Whether the interrupted send arrived is not known, so it counts as an attempt: 2 becomes 3.
    // The entry waits again and loses its progress. It had no key in storage and is given one.
    expect(queue.getEveryonesItems()[0]).toMatchObject({ state: 'pending', attempts: 3, lastError: 'No signal.' });
    expect(queue.getEveryonesItems()[0]).not.toHaveProperty('progress');
    expect(queue.getEveryonesItems()[0]?.idempotencyKey).toMatch(/^[\da-f-]{36}$/);
    expect(queue.getEveryonesItems()).toHaveLength(2);
    expect(sent).toEqual([]);
  });
});

describe('two drivers with one phone', () => {
  const dana = { account: '1', company: 'north' };
  const marco = { account: '2', company: null };

  test('each sees and sends only what is theirs, under the company it was entered for', async () => {
    const { queue, sent, current, signIn, kinds, dropped } = openQueue({ signedIn: dana });
    queue.setOnline(false);
    entries.status(queue);
    signIn(null);
    expect(kinds()).toEqual([]);
    // Entered in the moment in which the sign-in ended.
    entries.document(queue);
    queue.setOnline(true);
    signIn(marco);
    // The status and the document are both the first driver's, including the one entered while
    // nobody was signed in. The second driver neither sees nor sends them.
    expect([sent.length, kinds()]).toEqual([0, []]);

    // The other driver's same step is no repeat.
    expect(entries.status(queue)).not.toBeNull();
    expect(current().item).toMatchObject(marco);
    await current().succeed();
    entries.fuel_log(queue);
    queue.removeAll();
    // One for the status that was accepted, one for the fuel log that was just removed. The other
    // driver's two entries are not touched by `removeAll`.
    expect(dropped).toHaveLength(2);

    signIn({ ...dana, company: 'south' });
    // This answers the removed fuel log, which was still under way. Only then is the queue free
    // for the first driver, whose two entries are both still listed afterwards.
    await current().succeed();
    expect(kinds()).toEqual(['status', 'document']);
    // The company is that of the time of entry, 'north', although the same account is now signed
    // in under 'south'.
    expect(current().item).toMatchObject(dana);
  });
});

describe('pictures', () => {
  // Enters a personal statement, whatever the name says, because that kind takes several pictures.
  // They are handed over unprepared, with `files` empty; as each is made, it moves from one list
  // to the other.
  const fuelUp = (queue: OfflineQueue, ...names: string[]) =>
    queue.enqueuePersonalStatement({
      payload: { period_start: '', period_end: '', employer_name: 'Northline', net_cents: 1 },
      label: 'Northline',
      files: [],
      ...unprepared(names.map((uri) => ({ uri }))),
    });
  const filesIn = (items: readonly QueueItem[]) => items.map(filesOf);

  test('are on disk at once, and sent when they are ready, while others go on', async () => {
    const { queue, sent, disk, current } = openQueue();
    const item = fuelUp(queue, '1', '2');
    // Nothing has been awaited yet, so the entry was saved before its first picture could be made.
    expect(disk.load()).toMatchObject([{ unprepared: [{ uri: '1' }, { uri: '2' }] }]);
    entries.status(queue);
    expect(current().item.kind).toBe('status');
    await current().succeed();
    await queue.ready(item);
    expect([sent.length, filesOf(current().item)]).toEqual([2, ['ready 1', 'ready 2']]);
    // Another window that makes them too must not send it under another key.
    expect(current().item.idempotencyKey).toBe(item.idempotencyKey);
  });

  test('that can’t be used take all that was handed over with them out again, as its form still holds it', async () => {
    const { queue, sent } = openQueue();
    // The first statement has a good picture and so has the second beside its damaged one. Still
    // both entries leave, and nothing was sent of either, so the form can hand them over again
    // without a double.
    await expect(queue.ready(fuelUp(queue, '1'), fuelUp(queue, '2', 'damaged'))).rejects.toThrow(ImageError);
    expect([sent, queue.getItems()]).toEqual([[], []]);
  });

  test('that can’t be used stay when their driver has signed out meanwhile, and only the outbox tells of them', async () => {
    const driver = { account: '1', company: null };
    const { queue, outcomes, signIn } = openQueue({ signedIn: null });
    signIn(driver);
    const tellForm = jest.fn();
    // The same function listens for success and failure. That it isn't called at all shows that
    // the promise stays open: the form of a driver who has signed out gets no word either way.
    void queue.ready(fuelUp(queue, 'damaged')).then(tellForm, tellForm);
    for (const next of [null, driver]) signIn(next);
    await settle();
    expect(queue.getItems()).toMatchObject([{ state: 'refused', payload: { employer_name: 'Northline' } }]);
    expect([outcomes.length, tellForm.mock.calls]).toEqual([1, []]);
  });

  test('that take for ever hold up only themselves, and no form: they go once they are ready, or after the next start', async () => {
    // Unlike in the other tests `Date` is faked here too, so that it moves on with the timers when
    // they are advanced.
    jest.useFakeTimers({ doNotFake: ['setImmediate'] });
    const { queue, disk, sent, discarded, finish } = openQueue({ endless: '1 2' });
    const sentFiles = () => filesIn(sent.map(({ item }) => item)).flat();
    const [first] = ['1', '2', '3'].map((name) => fuelUp(queue, name));
    const goOn = jest.fn();
    void queue.ready(first as QueueItem).then(goOn);
    await jest.advanceTimersByTimeAsync(30_000);
    // The picture '1' is still not made. After half a minute the form is released nevertheless,
    // and the entry remains in the outbox to be finished there.
    expect(goOn).toHaveBeenCalled();
    // A form hands back the pictures it no longer needs. '1' is still named by the waiting entry
    // and has to be spared; the other is named by none and is deleted.
    queue.letGo([{ uri: '1' }, { uri: 'of another form' }]);
    expect(discarded).toEqual(['of another form']);

    await jest.advanceTimersByTimeAsync(120_000);
    await sent[0]?.succeed();
    finish.get('2')?.();
    await settle();
    await sent[1]?.succeed();
    // The third statement didn't wait for the two before it, and the second followed once its
    // picture was released. The first is still being made and is the only one left on the disk.
    expect(sentFiles()).toEqual(['ready 3', 'ready 2']);

    // Two starts from the same stored entry. In this one its picture hangs again and lets a newer
    // statement pass after some seconds; in the next it can be made, and the entry is sent.
    const later = openQueue({ stored: disk.load(), endless: '1' });
    fuelUp(later.queue, '4');
    await jest.advanceTimersByTimeAsync(10_000);
    expect(later.sent.map(({ item }) => filesOf(item))).toEqual([['ready 4']]);
    const { current } = openQueue({ stored: disk.load() });
    await settle();
    expect(filesOf(current().item)).toEqual(['ready 1']);
    jest.useRealTimers();
  });

  test('are made ready by the next start when the app has ended, and a damaged one is told then', async () => {
    const { queue: first, disk } = openQueue();
    fuelUp(first, '1', '2');
    fuelUp(first, 'damaged');
    // The disk is read before anything was awaited, so no picture of the first queue is finished.
    // Both entries come over with their pictures still to be made, as after an app that has ended.
    const { queue, current, outcomes } = openQueue({ stored: disk.load() });
    await settle();
    await current().succeed();
    expect(filesIn([current().item])).toEqual([['ready 1', 'ready 2']]);
    expect(queue.getItems()).toMatchObject([{ state: 'refused', unprepared: [{ uri: 'damaged' }] }]);
    // The damaged picture is told first, though its entry is the second: it shows while the
    // pictures are made, whereas the good statement succeeds only when its send is answered.
    expect(outcomes.map(({ type }) => type)).toEqual(['conflict', 'success']);
  });

  test('are made ready also while nothing can be sent: the system may delete them where they lie', async () => {
    const { queue: first, disk } = openQueue();
    fuelUp(first, '1', '2');
    // Without a sign-in nothing can leave. The pictures become files all the same, so the entry no
    // longer depends on the place where they were taken from.
    const { queue, sent } = openQueue({ stored: disk.load(), signedIn: null });
    await settle();
    expect([sent, filesIn(queue.getEveryonesItems())]).toEqual([[], [['ready 1', 'ready 2']]]);
  });
});

test('500 waiting entries cost 500 times what one costs', async () => {
  const { queue, sent, save, current } = openQueue();
  const changes = jest.fn();
  queue.setOnline(false);
  for (let count = 0; count < 500; count += 1) entries.document(queue);
  expect(save).toHaveBeenCalledTimes(500);
  queue.subscribe(changes);
  queue.setOnline(true);
  const before = save.mock.calls.length;
  const { control } = current();
  // 5001 reports run from 0 to 1 in steps of a fiftieth of a per cent. Only whole per cents, 0 to
  // 100, reach the subscribers, and none of them is written to the disk.
  for (let report = 0; report <= 5000; report += 1) control.onProgress(report / 5000);
  expect(save).toHaveBeenCalledTimes(before);
  // One for the start, and one for each whole per cent.
  expect(changes).toHaveBeenCalledTimes(1 + 101);
  while (queue.getItems().length > 0) await current().succeed();
  // 500 saves for entering and 500 for removing what was accepted. The start of a send costs none,
  // so the number grows with the entries and not with their square.
  expect([sent.length, save.mock.calls.length]).toEqual([500, 1000]);
});
