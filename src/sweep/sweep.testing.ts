import { format } from 'node:util';
import { act, cleanup, screen } from '@testing-library/react-native';
import { setToken } from '@/core/api/credentials';
import { resetPhone } from '@/core/session/session.testing';
import { startApp } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';
import { screens, type Viewer } from '../../e2e/support/screens';
import { type BackEnd, connectBackEnd } from './backEnd.testing';
import { faultsOf } from './faults.testing';

/** Jest gives a file to one worker, so the screens are dealt out to this many files. */
const PARTS = 4;
const STEP_MS = 100;
/** A screen has what it needs once it has asked for nothing in this many steps. */
const QUIET_STEPS = 5;
const MOST_STEPS = 100;

let backEnd: BackEnd;
let errors: string[];

async function becomeViewer({ email, onboardingSeen }: Viewer) {
  await resetPhone();
  if (onboardingSeen) kv.set('tarvelo.onboarding_seen', '1');
  if (email) await setToken(await backEnd.signIn(email.replace(/@.*/, '')));
}

/** The clock stands still while the back end works, so that a busy machine causes no time-out. */
async function step() {
  await jest.advanceTimersByTimeAsync(STEP_MS);
  while (backEnd.traffic.open > 0) await jest.advanceTimersByTimeAsync(0);
}

/** Lets the screen load, and gives the faults of every state that it passes through. */
async function watchLoading(): Promise<string[]> {
  const faults = new Set<string>();
  for (let steps = 0, quiet = 0; quiet < QUIET_STEPS; steps += 1) {
    if (steps === MOST_STEPS) throw new Error('The screen never stops asking the server.');
    const { answered } = backEnd.traffic;
    await act(step);
    quiet = backEnd.traffic.answered === answered ? quiet + 1 : 0;
    for (const fault of faultsOf(screen.UNSAFE_root)) faults.add(fault);
  }
  return [...faults];
}

/** Opens a share of the app's screens on the phone's side, each in a fresh app against the sample back end. */
export function sweep(part: number) {
  beforeEach(async () => {
    backEnd = await connectBackEnd();
    errors = [];
    jest.spyOn(console, 'error').mockImplementation((...said) => errors.push(format(...said)));
  });

  afterEach(async () => {
    cleanup();
    jest.useRealTimers();
    jest.mocked(console.error).mockRestore();
    await backEnd.stop();
  });

  for (const { name, address, path, viewer } of screens.filter((_, index) => index % PARTS === part - 1)) {
    test(name, async () => {
      await becomeViewer(viewer);
      const app = startApp(address);
      const faults = await watchLoading();
      expect([...errors, ...backEnd.traffic.failures, ...faults]).toEqual([]);
      // Somebody who is moved away sees another screen: e2e/support/screens.ts says who may see which.
      expect(app.getPathname()).toBe(path);
      expect([...screen.queryAllByText(/\S/), ...screen.queryAllByLabelText(/\S/)]).not.toHaveLength(0);
    });
  }
}
