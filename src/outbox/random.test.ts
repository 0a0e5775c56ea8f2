/*
 * Plays random sequences of entries, sign-ins, removals, restarts and outages, and then checks
 * what reached the server and what is still on disk. One dice made from the seed decides each
 * play, and the world it is handed to carries out the requests and other delayed work when the
 * play tells it to. `play` notes what was entered, removed, rejected or damaged while it goes on,
 * since only that explains why an entry may be missing later. It then heals the faults in two
 * stages, sends everything, and returns the broken rules as sentences, so an empty list means
 * success.
 */
import { clearAuthStorage, getTokenSync, setToken } from '@/core/api/credentials';
import { hasRefused, isMuteRefusal } from '@/core/api/errors';
import { randomUuid } from '@/platform/security/random';
import { type QueueItem, unprepared } from './items';
import { isStopReport } from './kinds';
import type { TrainingAttempt } from './payloads';
import { signedIn } from './signedIn';
import { type App, createDice, createWorld, nameOf, STUCK_LOAD } from './world.testing';

/** `RANDOM_SEEDS=250` plays 50,000 steps, and `RANDOM_SEED=7` only those of one seed. */
const { RANDOM_SEEDS = '25', RANDOM_SEED } = process.env;
/**
 * Without settings the seeds are 0 to 24. `RANDOM_SEED=0` works too, because the setting is
 * compared as text and "0" isn't empty.
 */
const SEEDS = RANDOM_SEED ? [Number(RANDOM_SEED)] : [...Array(Number(RANDOM_SEEDS)).keys()];
const STEPS = 200;
/** For half a second of each play a gateway refuses everything without a word, and nothing may be lost by it. */
const GATEWAY_STEPS = 50;

const LOADS = ['load', 'other load', STUCK_LOAD];
const ACCOUNTS = ['1', '2'];
// Time passes only where the play says so.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'Date'] }));
afterAll(() => jest.useRealTimers());
/**
 * `setImmediate` stays real, so this lets waiting promise callbacks run without moving the faked
 * timers.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** Two drivers may work on one load. */
const loadOf = ({ account, loadUlid }: QueueItem) => `${account} ${loadUlid}`;

/** Gives what went wrong. */
async function play(seed: number): Promise<string[]> {
  const dice = createDice(seed);
  const { chance, pick } = dice;
  // Even seeds play a phone with one app, odd ones a browser with two windows on the same disk.
  const isBrowser = seed % 2 === 1;
  const world = createWorld(dice, isBrowser);
  const { disk, files, received, faults, excused, state, apps } = world;
  const entered: QueueItem[] = [];
  /** The last one that was entered, by load. */
  const seals = new Map<string, string>();
  // Entries with such a picture may stay on disk to the end, so `left` passes over them.
  const damaged = new Set<string>();

  // Each sign-in makes a new token, even for the same account. `finishLesson` relies on that to
  // notice that somebody has signed in since.
  function signIn(account: string | null) {
    void (account === null ? clearAuthStorage() : setToken(randomUuid()));
    signedIn.set(account === null ? null : { account, company: null });
    for (const { hearOwner } of apps) hearOwner();
  }

  function takePicture(name: string) {
    const isDamaged = chance(0.1);
    if (isDamaged) damaged.add(name);
    // The count keeps two pictures of one entry apart: with four files there, the statement of
    // step 17 gets numbers 4 and 5.
    const uri = `${isDamaged ? 'damaged' : 'picture'} ${name}.${files.size}`;
    files.add(uri);
    return { uri };
  }

  /** As a form does it: it deletes the originals, unless it forgets to wait. */
  function submit(app: App, ...items: QueueItem[]) {
    entered.push(...items);
    // Here the form forgets to wait: it neither deletes its originals nor hears of a failure.
    if (chance(0.3)) return;
    const pictures = items.flatMap((item) => item.unprepared ?? []);
    void app.queue.ready(...items).then(
      () => {
        if (app.isAlive) app.queue.letGo(pictures);
      },
      () => {
        for (const name of items.map(nameOf)) {
          // After a rejection the form still holds the entry, so it doesn't count as lost. In
          // exchange it may be neither on disk nor with the server, or the driver would submit it
          // a second time.
          excused.add(name);
          const hasGone = [...disk.load(), ...received.values()].some((item) => nameOf(item) === name);
          // Another window may have been quicker.
          if (hasGone && !isBrowser) faults.push(`${name} went, although its form still has it`);
        }
      },
    );
  }

  /** The player sends a lesson's result itself, while the entry is on hold. */
  function finishLesson(app: App, name: string) {
    let end = () => {};
    const hold = new Promise<void>((resolve) => (end = resolve));
    const payload = { client_attempt_id: name } as TrainingAttempt;
    const item = app.queue.enqueueTrainingAttempt({ payload, label: name }, hold) as QueueItem;
    entered.push(item);
    const token = getTokenSync();
    world.later(() => {
      const failure = world.request(item);
      // If the app has closed or the sign-in has changed, the player does nothing more, and it is
      // up to the queue to bring the entry home.
      if (!app.isAlive || token !== getTokenSync()) return;
      // An accepted result and a refusal with a reason are both final, so the entry goes before
      // the hold ends. After a mute refusal or a lost answer it stays, and ending the hold leaves
      // it to the queue.
      if (!failure || (hasRefused(failure) && !isMuteRefusal(failure))) app.queue.remove(item.id);
      end();
    });
  }

  const enter: ((app: App, name: string) => void)[] = [
    ({ queue }, name) => {
      // The step number is both name and stop sequence. It only grows, so the check at the end can
      // tell from the names alone whether a report was overtaken.
      const step = { action: 'arrived', stopSequence: Number(name) } as const;
      const item = queue.enqueueStatus({ loadUlid: pick(LOADS), loadNumber: name, ...step });
      if (item) entered.push(item);
    },
    ({ queue }, name) => {
      const load = { loadUlid: pick(LOADS), loadNumber: name };
      const codes = { trailer_number: null, expected_seal: null, found_seal: null };
      const payload = { kind: 'other', stop_sequence: null, ...codes, note: null } as const;
      entered.push(queue.enqueueLoadException({ ...load, payload }));
    },
    ({ queue }, name) => {
      const load = { loadUlid: pick(LOADS), loadNumber: 'seals' };
      const item = queue.enqueueStopChecklist({ ...load, stopSequence: 1, payload: { seal_number: name } });
      // A later seal for the same account and load replaces the earlier one here, because only the
      // last has to arrive.
      seals.set(loadOf(item), name);
    },
    (app, name) => {
      const payload = { period_start: '', period_end: '', employer_name: '', net_cents: 1 };
      const pages = unprepared([takePicture(name), takePicture(name)]);
      submit(app, app.queue.enqueuePersonalStatement({ payload, label: name, files: [], ...pages }));
    },
    (app, name) => {
      const photos = [`${name} one`, `${name} two`].map((loadNumber) => {
        const file = { fileUri: '', fileName: '', mimeType: '', ...unprepared([takePicture(loadNumber)]) };
        const place = new Promise<{ captureSource: 'camera' }>((resolve) =>
          world.later(() => resolve({ captureSource: 'camera' })),
        );
        return app.queue.enqueueDocument({ loadUlid: 'load', loadNumber, docType: 'photo', ...file }, place);
      });
      submit(app, ...photos);
    },
    finishLesson,
  ];

  function passTime() {
    // The outage has to stay half a second long: 50 steps of 10 ms. A jump of 30 seconds would
    // stretch it.
    if (state.isGatewayIll) return;
    state.time += 30_000;
    jest.advanceTimersByTime(30_000);
  }

  // Each action is drawn separately, so a step may take several or none. At 0.2, about 40 of the
  // 200 steps enter something, fewer while nobody is signed in.
  const actions: [probability: number, act: (app: App, step: number) => void][] = [
    [0.2, (app, step) => signedIn.get() && pick(enter)(app, String(step))],
    [0.03, ({ queue }) => queue.setOnline(chance(0.7))],
    [0.03, ({ queue }) => queue.retryAll()],
    [0.02, () => signIn(pick([null, ...ACCOUNTS]))],
    [0.02, (app) => world.end(app)],
    [0.02, () => (state.time -= 1_000_000)],
    [0.1, passTime],
    [
      0.02,
      ({ queue }) => {
        const item = pick(queue.getItems());
        // Checklists are left alone, since the final check expects the last seal of every load.
        if (!item || item.kind === 'stop_checklist') return;
        queue.remove(item.id);
        excused.add(nameOf(item));
      },
    ],
  ];

  // An outage that starts late is cut short: from 180 it lasts until step 200, and healing follows
  // the loop.
  const outage = pick([...Array(STEPS).keys()]);
  signIn('1');
  for (let step = 1; step <= STEPS; step += 1) {
    while (apps.size < (isBrowser ? 2 : 1)) world.open();
    state.time += 10;
    state.isGatewayIll = step >= outage && step < outage + GATEWAY_STEPS;
    const app = pick([...apps]);
    for (const [probability, act] of actions) if (chance(probability)) act(app, step);
    // At least one piece of waiting work is done per step, and 2.5 on average, so work piles up
    // and overlaps with later actions.
    do {
      world.doNext();
      await settle();
    } while (chance(0.6));
  }

  /** Each driver presses "Retry all" a few times, perhaps after another start of the app. */
  async function sendAll({ afterStart = chance(0.5) } = {}) {
    if (afterStart) for (const app of apps) world.end(app);
    const { queue } = pick([...apps]) ?? world.open();
    queue.setOnline(true);
    for (const account of [...ACCOUNTS, ...ACCOUNTS, ...ACCOUNTS]) {
      signIn(account);
      queue.retryAll();
      do {
        await settle();
        // With no work left, the timers that are waiting fire, so that delayed retries start now.
        // The loop ends when even they bring nothing to do.
        if (!world.hasMore()) jest.runOnlyPendingTimers();
        await settle();
      } while (world.doNext());
    }
  }

  const tell = (what: string, items: readonly QueueItem[]) => {
    if (items.length > 0) faults.push(`${what}: ${items.map(nameOf).join()}`);
  };
  const left = () => disk.load().filter((item) => !damaged.has(nameOf(item)));
  // The line and the gateway recover first while the server stays ill. Until then only stop
  // reports of the stuck load may remain, which shows that they hold up nothing else.
  Object.assign(state, { isLineBad: false, isGatewayIll: false });
  await sendAll();
  const isHeldUpAlone = (item: QueueItem) => isStopReport(item) && item.loadUlid === STUCK_LOAD;
  const heldUp = left().filter((item) => !isHeldUpAlone(item));
  tell('held up by another load, or by a file that is never finished', heldUp);
  state.isServerIll = false;
  await sendAll({ afterStart: true });
  tell('still waiting', left());

  const arrived = [...received.values()];
  const known = new Set([...excused, ...[...arrived, ...disk.load()].map(nameOf)]);
  const lost = entered.filter((item) => !known.has(nameOf(item)));
  tell('lost', lost);
  const seen = new Set<string>();
  const lastSteps = new Map<string, number>();
  const lastSeals = new Map<string, unknown>();
  for (const item of arrived) {
    const load = loadOf(item);
    // Checklists share one name and may come repeatedly, so only the last seal counts and the
    // check for doubles is skipped.
    if (item.kind === 'stop_checklist') {
      lastSeals.set(load, item.payload.seal_number);
      continue;
    }
    const name = nameOf(item);
    if (seen.has(name)) faults.push(`${name} came twice`);
    seen.add(name);
    if (!isStopReport(item)) continue;
    // If step 7 has arrived for a load, step 5 of the same account and load is too late. Other
    // loads don't matter.
    if (Number(name) < (lastSteps.get(load) ?? 0)) faults.push(`${name} came too late`);
    lastSteps.set(load, Number(name));
  }
  for (const [load, seal] of seals) if (lastSeals.get(load) !== seal) faults.push(`seal ${seal} is missing`);
  return faults;
}

test.each(SEEDS)('whatever happens with seed %i, entries arrive once, whole and in order', async (seed) => {
  expect(await play(seed)).toEqual([]);
});
