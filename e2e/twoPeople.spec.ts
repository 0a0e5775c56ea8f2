import type { Page } from '@playwright/test';
import type { RecordedRequest } from '../server/testing/control';
import { NO_SERVER } from './support/backEnd';
import { WITH_SIGNAL, WITHOUT_SIGNAL, WORD } from './support/busyDay';
import { look } from './support/look';
import { FIRST, SECOND, signIn, signOut } from './support/people';
import { openLink } from './support/phone';
import { screens } from './support/screens';
import { expect, test } from './support/test';

/** The word, and what stands under an attachment in a chat. */
const TRACE = new RegExp(`${WORD}|Only on this phone`, 'i');

/** What may be stored when somebody has just signed in: their session, the phone's own, and what names its owner. */
const MAY_STAY = /^secret:|^tarvelo\.(kept_user|last_account|work_owner|onboarding_seen|offline_queue.*|set_aside .*)$/;

/** The path of each address that is open to somebody who has signed in before. */
const PATHS = new Map(
  screens.filter(({ route }) => !/^(\(auth\)|onboarding$)/.test(route)).map(({ address, path }) => [address, path]),
);
const USES = [...WITH_SIGNAL, ...WITHOUT_SIGNAL];
const SENT_TO = USES.flatMap(({ sentTo = [] }) => sentTo);

test.use({
  geolocation: { latitude: 41.87811, longitude: -87.6298 },
  permissions: ['geolocation'],
  actionTimeout: 30_000,
  navigationTimeout: 30_000,
  trace: 'off',
});

/** Runs inside the page. Reports a trace however briefly it is there, in a text or in a field. */
function watchFor(source: string) {
  const trace = new RegExp(source, 'i');
  const check = () => {
    const fields = [...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value);
    const found = [document.body.textContent, ...fields].join(' ').match(trace);
    if (found) console.info(`trace: "${found[0]}" on ${location.pathname}`);
  };
  const everything = { subtree: true, childList: true, characterData: true, attributeFilter: ['value'] };
  new MutationObserver(check).observe(document.body, everything);
  check();
}

/** Opens every screen, and stays on each until its requests have ended and it stands still. */
async function openEveryScreen(page: Page) {
  const running = new Set<unknown>();
  page.on('request', (request) => request.url().includes('/api/') && running.add(request));
  page.on('requestfinished', (request) => running.delete(request));
  page.on('requestfailed', (request) => running.delete(request));
  for (const [address, path] of PATHS) {
    await openLink(page, address);
    await page.waitForURL(({ pathname }) => pathname === path);
    let before = '';
    // Some never stand still: a clock runs on them.
    for (let looks = 0; looks < 20; looks += 1) {
      const view = JSON.stringify(await page.evaluate(look));
      if (view === before && running.size === 0) break;
      before = view;
    }
  }
}

const isWrite = ({ method }: RecordedRequest) => method !== 'GET';
const carriesTrace = ({ path, query, json, parts }: RecordedRequest) =>
  TRACE.test(JSON.stringify([path, query, json])) || parts.some((part) => 'file' in part || TRACE.test(part.value));

test('the second person on a phone sees nothing of the first, who finds their unsent work again', async ({
  page,
  backEnd: { control },
  openAs,
}) => {
  test.setTimeout(480_000);
  const traces = new Set<string>();
  page.on('console', (message) => message.text().startsWith('trace:') && traces.add(message.text()));

  await test.step('the first uses everything, half of it without signal, and signs out', async () => {
    await openAs(FIRST);
    await expect(page.getByText('Hello, Dana')).toBeVisible();
    for (const use of USES) {
      if (use === WITHOUT_SIGNAL[0]) control.addFault(NO_SERVER);
      await test.step(use.address, async () => {
        await openLink(page, use.address);
        await use.enter(page);
      });
    }
    await signOut(page);
  });

  await test.step('the second signs in, and the phone holds nothing else that a screen reads', async () => {
    control.reset();
    // An empty fault lets the session's requests through, so that whatever else is stored was there before.
    for (const path of ['/api/v1/auth/*', '/api/v1/me']) control.addFault({ path, times: Number.POSITIVE_INFINITY });
    control.addFault(NO_SERVER);
    await page.evaluate(watchFor, TRACE.source);
    await signIn(page, SECOND, 'Hello, Tess');
    const keys = await page.evaluate(() => Object.keys(localStorage));
    expect(keys.filter((key) => !MAY_STAY.test(key))).toEqual([]);
  });

  await test.step('the second opens every screen', async () => {
    control.clearFaults();
    await openEveryScreen(page);
  });

  await test.step('and again after a restart without signal', async () => {
    control.addFault(NO_SERVER);
    await page.goto('/queue');
    await expect(page.getByText('All actions are sent.')).toBeVisible();
    await page.evaluate(watchFor, TRACE.source);
    await openEveryScreen(page);
    await signOut(page);
    expect([...traces]).toEqual([]);
    const strays = control.requests.filter(
      (request) => carriesTrace(request) || (isWrite(request) && SENT_TO.includes(request.path)),
    );
    expect(strays.map(({ method, path }) => `${method} ${path}`)).toEqual([]);
  });

  await test.step('the first returns to the drafts, and what waited arrives once', async () => {
    control.reset();
    await signIn(page, FIRST, 'Hello, Dana');
    await openLink(page, '/queue');
    await expect(page.getByText('All actions are sent.')).toBeVisible({ timeout: 60_000 });
    for (const { address, find } of USES) {
      if (!find) continue;
      await test.step(address, async () => {
        await openLink(page, address);
        await find(page);
      });
    }
    const arrived = () => control.requests.filter(isWrite).filter(({ path }) => SENT_TO.includes(path));
    await expect.poll(() => arrived().map(({ path }) => path)).toEqual(SENT_TO);
    // The watch works: it has seen the first person's words now.
    expect(traces.size).toBeGreaterThan(0);
  });
});
