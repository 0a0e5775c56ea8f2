import { type Browser, test as base, type Page, type Route } from '@playwright/test';
import { type BackEnd, startBackEnd, storedSession } from './backEnd';
import { CONDITIONS } from './conditions';
import { watchErrors } from './errors';
import { look, type View } from './look';
import type { Screen } from './screens';

/** At each step the page's clock goes on by the time limit of a request: four attempts and three pauses take seven. */
const STEP_MS = 20_000;
/** Enough for a screen that asks twice, one after the other. */
const MOST_STEPS = 16;

/** Who is signed in is known under every condition: without that no screen would open at all. */
const ABOUT_THE_SESSION = /\/api\/v1\/(me|auth\/[\w-]+)$/;

type Visit = { view: View; errors: string[]; requests: string[]; signedOut: boolean; page: Page };

/**
 * Opens one screen after the other in one page, without loading the app again. The page's clock is turned forward
 * whenever a screen waits, so that time-outs and repeated attempts cost no time.
 */
class Visitor {
  #page: Page | undefined;
  #pageIsFor = '';
  #errors: string[] = [];
  #requests: string[] = [];
  #openRequests = 0;
  /** The server has refused the token, so that the next screen needs a new session. */
  #signedOut = false;

  constructor(
    private browser: Browser,
    private backEnd: BackEnd,
  ) {}

  async visit(screen: Screen, condition: string): Promise<Visit> {
    const pageIsFor = `${condition}, ${JSON.stringify(screen.viewer)}`;
    if (this.#page && this.#pageIsFor === pageIsFor && !this.#signedOut) {
      await this.#page.evaluate((address) => window.tarvelo?.openLink?.(address), screen.address);
    } else {
      await this.leave();
      this.#page = await this.#newPage(screen, condition);
      this.#pageIsFor = pageIsFor;
      await this.#page.goto(this.backEnd.address + screen.address);
    }
    const page = this.#page;
    const view = await this.#settle(page);
    return {
      view,
      errors: this.#errors.splice(0),
      requests: this.#requests.splice(0),
      signedOut: this.#signedOut,
      page,
    };
  }

  async leave() {
    const context = this.#page?.context();
    this.#page = undefined;
    // The app may still be asking for something.
    await context?.unrouteAll({ behavior: 'ignoreErrors' });
    await context?.close();
  }

  async #newPage({ viewer }: Screen, condition: string) {
    const { email, language } = viewer;
    const context = await this.browser.newContext({
      ...(email && { storageState: await storedSession(this.backEnd.address, email, viewer) }),
      ...(language && { viewport: { width: 360, height: 640 } }),
    });
    if (language) await context.addInitScript(`if (self === top) localStorage['app.language'] = '${language}'`);
    // Looks like a reload: from a link that somebody else wrote, the app would remove phone numbers and the like.
    await context.addInitScript(`if (self === top && !history.state) history.replaceState({}, '')`);
    await context.clock.install();
    await context.route('**/api/**', (route) => this.#answer(route, condition));
    const page = await context.newPage();
    this.#errors = watchErrors(page);
    this.#requests = [];
    page.on('request', (request) => this.#requests.push(request.url()));
    this.#openRequests = 0;
    this.#signedOut = false;
    return page;
  }

  async #answer(route: Route, condition: string) {
    if (ABOUT_THE_SESSION.test(new URL(route.request().url()).pathname)) return route.continue();
    const answer = CONDITIONS[condition];
    if (!answer) return;
    this.#openRequests += 1;
    this.#signedOut ||= condition === 'error 401';
    await answer(route);
    this.#openRequests -= 1;
  }

  /** Waits until nothing changes any more and the screen shows something, or until patience ends. */
  async #settle(page: Page): Promise<View> {
    let view = await page.evaluate(look);
    for (let steps = 0; steps < MOST_STEPS; ) {
      const before = JSON.stringify(view);
      await page.clock.runFor(100);
      view = await page.evaluate(look);
      if (this.#openRequests > 0 || JSON.stringify(view) !== before) continue;
      const leaving = this.#signedOut && view.path !== '/sign-in';
      if (!view.blank && !view.waiting && !leaving) return view;
      await page.clock.fastForward(STEP_MS);
      steps += 1;
    }
    return view;
  }
}

/** Playwright's own test with one visitor and one back end for each worker. */
export const test = base.extend<object, { visitor: Visitor }>({
  visitor: [
    async ({ browser }, use) => {
      const backEnd = await startBackEnd();
      const visitor = new Visitor(browser, backEnd);
      await use(visitor);
      await visitor.leave();
      await backEnd.stop();
    },
    { scope: 'worker' },
  ],
});
