/*
 * Plays driver-with-dispatcher and buyer-with-seller chats in a browser against a back end that
 * the tests can disturb. The driver's page comes from openAs; where the other party has to act
 * too, openOther opens a page for a second account, and receivePush then tells the driver's page
 * that something new has come. Faults are set right before the step they are meant for, because
 * the opening itself needs a working server. Results are read from the thread on screen and, for
 * what must stay on the phone, from the requests the back end has recorded.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { test } from './support/secondPhone';
import { expect } from './support/test';

test.use({ permissions: ['microphone'] });

const WITH_DISPATCHER = '/api/v1/driver/chats/CT3';

/**
 * Hands the page a notification that carries a type and no text, so the message itself has to be
 * fetched by the app. Both optional calls do nothing if the hook is absent, and then the
 * expectation after the push fails, not this call.
 */
const receivePush = (page: Page, type: string) =>
  page.evaluate((data) => window.tarvelo?.receiveNotification?.({ data }), { type });

test('driver and dispatcher write to each other; without signal the text comes back', async ({
  page,
  backEnd,
  openAs,
  openOther,
}) => {
  await openAs('driver@tarvelo.example', '/chats');
  await page.getByTestId('chat-CT3').click();
  const thread = page.getByTestId('chat-thread');
  await expect(thread.getByText('Does that work for you?')).toBeInViewport();

  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('chat-input').fill('Eight is fine');
  await page.getByTestId('chat-send').click();
  await page.getByText('Not confirmed').waitFor();
  await page.getByText('OK', { exact: true }).click();
  // The failed text must leave the thread and return to the input. The second click on send relies
  // on that, as nothing is typed again.
  await expect(thread.getByText('Eight is fine')).toHaveCount(0);
  await expect(page.getByTestId('chat-input')).toHaveValue('Eight is fine');
  backEnd.control.clearFaults();
  await page.getByTestId('chat-send').click();
  await expect(thread.getByTestId('chat-tick-sent')).toHaveCount(1);

  const office = await openOther('office@tarvelo.example');
  await office.getByTestId('office-week').waitFor();
  // The office reaches its chats by tapping a notification. The same conversation is CT1 in the
  // office's list and CT3 in the driver's.
  await office.evaluate(() => window.tarvelo?.tapNotification?.({ data: { type: 'team_chat_message' } }));
  await office.getByTestId('chat-CT1').getByText('Eight is fine').click();
  await office.getByTestId('chat-input').fill('Booked, thanks');
  // Listening starts before the click, or a quick answer could pass unseen. The push below must
  // wait for this 201: sent earlier, it could make the driver's page read the thread before the
  // reply is stored.
  const answered = office.waitForResponse((answer) => answer.status() === 201);
  await office.getByTestId('chat-send').click();
  await answered;

  await receivePush(page, 'team_chat_message');
  await expect(thread.getByText('Booked, thanks')).toBeInViewport();
  // The driver's own message no longer carries the plain sent tick once the dispatcher has
  // replied.
  await expect(thread.getByTestId('chat-tick-sent')).toHaveCount(0);
});

test('a chat left open without signal beyond a time-zone border and overnight tells the time of here and now', async ({
  page,
  backEnd,
  openAs,
}) => {
  // The fake clock has to be in place before the app loads, so that the app's timers and dates run
  // on it from the start.
  await page.clock.install();
  await openAs('driver@tarvelo.example', '/chats/CT3');
  await page.getByTestId('chat-input').fill('At 8 tomorrow');
  await page.getByTestId('chat-send').click();
  const thread = page.getByTestId('chat-thread');
  await expect(thread.getByTestId('chat-tick-sent')).toHaveCount(1);
  await expect(thread.getByText('Today', { exact: true })).toHaveCount(1);
  const message = thread.getByLabel(/At 8 tomorrow/);
  const sentAt = (await message.getAttribute('aria-label')) ?? '';

  backEnd.control.addFault(NO_SERVER);
  await page.evaluate(() => {
    const { DateTimeFormat } = Intl;
    // Imitates a phone that has crossed into another time zone. The caller's options are spread
    // last, so a time zone asked for explicitly still wins over Denver. Formatters that were
    // created earlier keep the old zone, so the label changes only if the app makes a new one.
    Object.assign(Intl, {
      DateTimeFormat: class extends DateTimeFormat {
        constructor(locale?: string, options?: Intl.DateTimeFormatOptions) {
          super(locale, { timeZone: 'America/Denver', ...options });
        }
      },
    });
  });
  // This is two minutes, as the format is mm:ss; the next jump, with three parts, is a full day.
  // The first shows that the label follows the zone within minutes, the second that the day
  // heading moves from today to yesterday, both with the server out of reach.
  await page.clock.fastForward('02:00');
  await expect(message).not.toHaveAttribute('aria-label', sentAt);
  await page.clock.fastForward('24:00:00');
  await expect(thread.getByText('Today', { exact: true })).toHaveCount(0);
  await expect(thread.getByText('Yesterday', { exact: true })).toHaveCount(1);
});

test('a voice message and a photo stay on the phone, through a reload, and the message plays', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/chats/CT3');
  await page.getByTestId('chat-mic').click();
  await page.getByText('Recording… 0:02').waitFor();
  await page.getByTestId('chat-record-send').click();
  await chooseFile(page, 'chat-attach');
  // One mark belongs to the voice message and one to the photo.
  await expect(page.getByText('Only on this phone')).toHaveCount(2);
  await expect(page.getByAltText('Photo')).toBeVisible();

  await page.reload();
  await expect(page.getByAltText('Photo')).toHaveJSProperty('complete', true);
  const play = page.getByTestId('chat-voice-play');
  // The button's name turns to Pause and, when the recording ends, back to Play by itself. The
  // second round shows that a recording played to its end can be started again.
  for (const _time of [1, 2]) {
    await play.click();
    await expect(play).toHaveAccessibleName('Pause');
    await expect(play).toHaveAccessibleName('Play');
  }
  expect(backEnd.control.find(`${WITH_DISPATCHER}/messages`).filter(({ method }) => method === 'POST')).toEqual([]);
  // The chat was opened twice, by openAs and by the reload, and each opening reports it as read
  // once.
  expect(backEnd.control.find(`${WITH_DISPATCHER}/read`)).toHaveLength(2);
});

test('a thread of 2,000 messages opens at its end, and goes back there for a new one', async ({
  page,
  backEnd,
  openAs,
}) => {
  // One message an hour from the start of 2025. Date.UTC carries surplus hours over into days, so
  // index 1999 becomes 83 days and 7 hours later, March 25 at 07:00. Every third message, from
  // index 0 on, is the driver's own.
  const data = Array.from({ length: 2000 }, (_, index) => ({
    ulid: `M${index}`,
    body: `Message ${index}`,
    mine: index % 3 === 0,
    read: true,
    sent_at: new Date(Date.UTC(2025, 0, 1, index)).toISOString(),
  }));
  // Replaces just the reading of messages, and does so up to 99 times, so that repeated reads
  // bring the same list. Sending still reaches the back end.
  backEnd.control.addFault({
    path: `${WITH_DISPATCHER}/messages`,
    method: 'GET',
    status: 200,
    body: { data },
    times: 99,
  });
  await openAs('driver@tarvelo.example', '/chats/CT3');
  const last = page.getByText('Message 1999');
  await expect(last).toBeInViewport();
  // Far fewer rows than messages may exist in the page, so the thread has to draw just the part
  // around the view.
  expect(await page.getByTestId(/^chat-message-/).count()).toBeLessThan(150);

  await last.hover();
  await page.mouse.wheel(0, -1500);
  await expect(last).not.toBeInViewport();
  // Keeps the send open for three seconds. The replaced list above doesn't contain the new text,
  // so it can't come into view through another read of the thread.
  backEnd.control.addFault({ path: `${WITH_DISPATCHER}/messages`, method: 'POST', delayMs: 3000 });
  await page.getByTestId('chat-input').fill('The newest');
  await page.getByTestId('chat-send').click();
  await expect(page.getByTestId('chat-thread').getByText('The newest')).toBeInViewport();
});

test('a buyer and a seller talk about a listing, until the seller blocks', async ({ page, openAs, openOther }) => {
  await openAs('driver@tarvelo.example', '/market/DML1');
  await page.getByTestId('listing-message').click();
  await page.getByTestId('compose-text').fill('Would you take 48,000?');
  await page.getByTestId('compose-sheet').getByRole('button', { name: 'Send' }).click();
  await page.getByRole('button', { name: 'Open chat' }).click();
  const list = page.getByTestId('market-chats-list');
  await expect(list.getByText('Would you take 48,000?')).toBeVisible();

  const seller = await openOther('owner@tarvelo.example', '/chats?tab=market');
  await seller.getByText('Would you take 48,000?').click();
  await seller.getByTestId('market-chat-input').fill('Make it 50');
  await seller.getByTestId('market-chat-send').click();
  await expect(seller.getByTestId(/^market-msg-/).getByText('Make it 50')).toBeInViewport();
  await expect(seller.getByTestId('market-chat-input')).toHaveValue('');

  // The buyer's page has stayed on its list since the first message; the push has to bring the
  // seller's reply into that list without a reload.
  await receivePush(page, 'market_chat_message');
  await list.getByText('Make it 50').click();
  await expect(page.getByTestId(/^market-msg-/)).toHaveCount(2);
  await page.getByTestId('market-chat-item').click();
  await expect(page).toHaveURL('/market/DML1');

  await seller.getByTestId('market-chat-block').click();
  await seller.getByText('Block Dana Rivers?').waitFor();
  // The exact match keeps this click off the question above, which also begins with the word
  // Block.
  await seller.getByText('Block', { exact: true }).click();
  await expect(seller.getByTestId('market-chats-list')).toBeVisible();
  await expect(seller.getByText('Dana Rivers')).toHaveCount(0);
});
