/*
 * Checks what happens when an answer comes late or never. In the first group one account starts a
 * write, its answer is held back by `holdAnswers`, the account changes, and only then is the
 * answer let through: nothing of it may reach the next account. The last test loses the answers to
 * a chat message and sends it again.
 */
import type { Page } from '@playwright/test';
import { button } from './support/find';
import { FIRST, SECOND, signIn, signOut } from './support/people';
import { openLink } from './support/phone';
import { expect, test } from './support/test';

const MESSAGES = '/api/v1/driver/chats/CT3/messages';

/** Holds back the answers to one request until the returned function is called. */
async function holdAnswers(page: Page, path: string, method: string): Promise<() => void> {
  // The promise runs its function at once, so this empty function is replaced before `release` is
  // returned.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(`**${path}`, async (route) => {
    // Other methods on the same path go on to whichever handler comes next, or to the network.
    if (route.request().method() !== method) return route.fallback();
    // The server gets the request and handles it straight away; just the answer waits. Waiting
    // before the fetch would hold back the write itself.
    const response = await route.fetch();
    await released;
    await route.fulfill({ response });
  });
  return release;
}

/**
 * `slow` is the request whose answer is held and `text` a piece of its body to know it by. `next`
 * is the request that would follow a good answer, or null where the answer is a failure.
 */
const WRITES = [
  {
    name: 'a résumé after its phone number',
    address: '/market/feed?segment=jobs',
    slow: { method: 'PATCH', path: '/api/v1/me', text: '555' },
    next: { method: 'PUT', path: '/api/v1/personal/resume' },
    enter: async (page: Page) => {
      await page.getByTestId('resume-card-phone').fill('(555) 010-7788');
      await page.getByTestId('resume-card-headline').fill('Dana, CDL-A');
      await page.getByTestId('resume-card-state').click();
      await page.getByTestId('resume-card-state-opt-AZ').click();
      await page.getByTestId('resume-card-publish').click();
    },
  },
  {
    name: 'the failure of a message',
    address: '/chats/CT3',
    slow: { method: 'POST', path: MESSAGES, text: 'My SSN', status: 422 },
    next: null,
    enter: async (page: Page) => {
      await page.getByTestId('chat-input').fill('My SSN is 000');
      await page.getByTestId('chat-send').click();
    },
  },
];

for (const { name, address, slow, next, enter } of WRITES) {
  test(`${name} doesn’t come under the next account`, async ({ page, backEnd: { control }, openAs }) => {
    // Not every `slow` has a status, so the default gives both shapes the same member. Without a
    // status no fault is added, and the server answers as usual.
    const { path, method, text, status } = { status: undefined, ...slow };
    if (status) control.addFault({ path, method, status });
    const release = await holdAnswers(page, path, method);
    await openAs(FIRST, address);
    await enter(page);
    // The write must have reached the server before the account changes, or there would be no late
    // answer to test.
    await expect
      .poll(() => control.find(path).some(({ json }) => JSON.stringify(json ?? '').includes(text)))
      .toBe(true);
    await signOut(page);
    await signIn(page, SECOND, 'Hello, Tess');
    // Listening starts before the release, so that the answer can't slip by unseen.
    const answered = page.waitForResponse((response) => response.request().method() === method);
    release();
    await answered;
    // Whatever followed would be on the screen or at the server before these reads are.
    await openLink(page, '/market/feed?segment=jobs');
    await expect(page.getByTestId('resume-card')).toBeVisible();
    await expect(button(page, 'OK')).toHaveCount(0);
    const followed = () => (next ? control.find(next.path).filter(({ method }) => method === next.method) : []);
    expect(followed()).toEqual([]);
    // Nor is the next user's button still busy with it.
    await openLink(page, address);
    await enter(page);
    const entered = () => control.find(path).filter(({ json }) => JSON.stringify(json ?? '').includes(text));
    // One request came from the first account and one from the second. A button still busy with
    // the old write would leave the count at 1.
    await expect.poll(() => entered().length).toBe(2);
  });
}

test('a message whose answer is lost says so, and arrives once however often it is sent', async ({
  page,
  backEnd: { control },
  openAs,
}) => {
  await openAs(FIRST, '/chats/CT3');
  const thread = page.getByTestId('chat-thread');
  await expect(thread.getByText('Does that work for you?')).toBeInViewport();
  // The browser repeats a request whose connection was cut by itself.
  control.addFault({ path: MESSAGES, method: 'POST', drop: 'answer', times: Number.POSITIVE_INFINITY });
  await page.getByTestId('chat-input').fill('Eight is fine');
  await page.getByTestId('chat-send').click();
  await page.getByText('Not confirmed').waitFor();
  await button(page, 'OK').click();
  control.clearFaults();
  // The text is still in the field after the failure, so it is sent again as it stands. The field
  // empties once the message is confirmed.
  await page.getByTestId('chat-send').click();
  await expect(page.getByTestId('chat-input')).toHaveValue('');
  await page.reload();
  // Counted after a reload, so that the thread comes from the server, which took the message more
  // than once but must show it once.
  await expect(thread.getByText('Eight is fine')).toHaveCount(1);
});
