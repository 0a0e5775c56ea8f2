import { format } from 'node:util';
import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, screen } from '@testing-library/react-native';
import { resetPhone } from '@/core/session/session.testing';
import { startApp } from '@/core/shell/app.testing';
import * as responder from '@/demo/respond';
import { resetDemoState } from '@/demo/state';
import { settings } from '@/platform/settings';
import { screens } from '../../e2e/support/screens';

/** Longer than a sample answer takes. */
const STEP_MS = 150;
const QUIET_STEPS = 3;
const MOST_STEPS = 60;

/** Routes, by their beginning, that a build without a server never shows. */
const OUT_OF_REACH = [
  '(auth)/',
  'application/onboarding/',
  'calculations/[ulid]',
  'dvir/[ulid]',
  'loads/ratecon-check',
  'office/',
  'onboarding',
  'personal/inbox/[id]',
  'ratecon/[id]',
];

/** Where the built-in records have other ids than those of the sample back end. */
const ADDRESSES: Record<string, string> = {
  'carriers/[ulid]': '/carriers/CAR1',
  'chats/[ulid]': '/chats/CT_DISP',
  'wallet/[ulid]': '/wallet/DEMO-CDL',
  'wallet/view': '/wallet/view?ulid=DEMO-CDL',
};

/** Each screen once: the sample user drives for a company and owns a truck, and so sees the screens of both. */
const reachable = screens
  .filter(({ route }, index) => screens.findIndex((other) => other.route === route) === index)
  .filter(({ route }) => !OUT_OF_REACH.some((beginning) => route.startsWith(beginning)));

afterEach(() => {
  cleanup();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each(reachable)('$route opens without a server', async ({ route, address }) => {
  const faults: string[] = [];
  jest.replaceProperty(settings, 'demo', true);
  jest.spyOn(console, 'error').mockImplementation((...said) => faults.push(format(...said)));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    faults.push(`${url} was asked of the network`);
    throw new TypeError('Network request failed');
  });
  const { mock: asked } = jest.spyOn(responder, 'demoRespond');
  resetDemoState();
  await resetPhone();

  const opened = ADDRESSES[route] ?? address;
  const app = startApp(opened);
  for (let steps = 0, quiet = 0; quiet < QUIET_STEPS; steps += 1) {
    if (steps === MOST_STEPS) throw new Error('The screen never stops asking.');
    const before = asked.calls.length;
    await act(() => jest.advanceTimersByTimeAsync(STEP_MS));
    quiet = asked.calls.length === before ? quiet + 1 : 0;
  }

  asked.calls.forEach(([path, method], index) => {
    if (method === 'GET' && asked.results[index]?.value === undefined) faults.push(`${path} has no sample answer`);
  });
  // An answer of the wrong shape fails its read, which may still be waiting for its next try.
  const client: QueryClient = screen.UNSAFE_getByType(QueryClientProvider).props.client;
  for (const { queryHash, state } of client.getQueryCache().getAll()) {
    if (state.fetchFailureReason) faults.push(`${queryHash} failed: ${state.fetchFailureReason.message}`);
  }
  expect(faults).toEqual([]);
  expect(asked.calls.map(([path]) => path)).toContain('/api/v1/me');
  expect(app.getPathname()).toBe(opened.split('?')[0]);
  expect([...screen.queryAllByText(/\S/), ...screen.queryAllByLabelText(/\S/)]).not.toHaveLength(0);
});
