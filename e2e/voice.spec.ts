/*
 * Pairs two browsers in a real voice call and follows it through mute, hanging up and leaving.
 * `watchCalls` patches the page so that connections and microphones are noted on `window.held`,
 * and `callOf` reads them later for the sound received and the number still open. The patch must
 * be in place before a call starts, since `callOf` reports zeros when nothing was noted.
 */
import type { Page } from '@playwright/test';
import { test } from './support/secondPhone';
import { expect } from './support/test';

type Watched = Window & { held?: { connections: RTCPeerConnection[]; microphones: MediaStreamTrack[] } };

/** Notes every connection and microphone that the page opens from now on. */
const watchCalls = (page: Page) =>
  page.evaluate(() => {
    const held: Watched['held'] = { connections: [], microphones: [] };
    (window as Watched).held = held;
    const { setLocalDescription } = RTCPeerConnection.prototype;
    // Both the calling and the answering side set a local description, so this catches a
    // connection in either role. It may run more than once for one connection, which is why
    // `callOf` removes duplicates.
    RTCPeerConnection.prototype.setLocalDescription = function (this: RTCPeerConnection, ...given: unknown[]) {
      held.connections.push(this);
      return Reflect.apply(setLocalDescription, this, given);
    };
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      held.microphones.push(...stream.getTracks());
      return stream;
    };
  });

/** How much sound has come in, and how many connections and microphones are open. */
const callOf = (page: Page) =>
  page.evaluate(async () => {
    const { connections = [], microphones = [] } = (window as Watched).held ?? {};
    // Energy is a running total per connection, and closed connections drop out of it. One live
    // connection with one live microphone makes `open` 2.
    const live = [...new Set(connections)].filter(({ signalingState }) => signalingState !== 'closed');
    let heard = 0;
    for (const connection of live) {
      (await connection.getStats()).forEach((report) => {
        if (report.type === 'inbound-rtp') heard += report.totalAudioEnergy ?? 0;
      });
    }
    return { heard, open: live.length + microphones.filter(({ readyState }) => readyState === 'live').length };
  });

test('two drivers are paired, hear each other, mute and hang up, and nothing stays open', async ({
  page,
  openAs,
  openOther,
}) => {
  await openAs('driver@tarvelo.example', '/community');
  await page.getByTestId('forum-roulette-link').click();
  const other = await openOther('owner@tarvelo.example', '/roulette');
  for (const phone of [page, other]) {
    await phone.context().grantPermissions(['microphone']);
    await watchCalls(phone);
    await phone.getByTestId('roulette-start').click();
  }
  await expect(page.getByTestId('roulette-call')).toContainText(/Owen Marsh.*\d:\d\d/, { timeout: 40_000 });
  await expect(other.getByTestId('roulette-call')).toContainText(/Dana Rivers.*\d:\d\d/);
  for (const phone of [page, other]) await expect.poll(async () => (await callOf(phone)).heard).toBeGreaterThan(0.001);
  await other.getByTestId('roulette-speaking').waitFor();

  await page.getByRole('button', { name: 'Mute', exact: true }).click();
  await page.getByRole('button', { name: 'Unmute' }).waitFor();
  // The total never shrinks during a call, so silence shows only as a lack of growth. Polling
  // repeats the measurement in case sound from before the mute falls into the first two seconds.
  const heardInTwoSeconds = async () => {
    const before = (await callOf(other)).heard;
    await other.waitForTimeout(2000);
    return (await callOf(other)).heard - before;
  };
  await expect.poll(heardInTwoSeconds).toBeLessThan(0.0001);

  // Holds the request for the next driver until `getSignal` is called. Stop and a new start happen
  // meanwhile, so the late request must not disturb the new search. Requests made after that pass
  // at once, as the promise is already resolved.
  let getSignal = () => {};
  const signal = new Promise<void>((resolve) => {
    getSignal = resolve;
  });
  await page.route('**/roulette/next', (route) => signal.then(() => route.continue()));
  await page.getByTestId('roulette-next').click();
  await page.getByTestId('roulette-stop').click();
  await expect.poll(async () => (await callOf(page)).open).toBe(0);
  await page.getByTestId('roulette-start').click();
  getSignal();
  await page.getByText('Looking for a driver…').waitFor();
  await other.getByText('Dana Rivers hung up.').waitFor();
  // The first phone is looking for a driver here, and even so holds no microphone.
  for (const phone of [page, other]) await expect.poll(async () => (await callOf(phone)).open).toBe(0);

  const left = page.waitForResponse('**/roulette/leave');
  await page.getByTestId('roulette-back').click();
  expect(await (await left).json()).toMatchObject({ status: 'idle' });
});
