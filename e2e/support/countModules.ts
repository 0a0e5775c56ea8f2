// Opens the web build as the company driver, and prints how many of its modules have run once Home stands.
import { chromium } from '@playwright/test';
import settings from '../../playwright.config';
import { startBackEnd, storedSession } from './backEnd';

/**
 * Runs in the page before the bundle, which hands each module to `__d`. What the app puts off for a second or more
 * never comes, or a slow machine would count more than a fast one.
 */
const COUNTER = `{
  const modules = (window.modules = { all: 0, run: 0 });
  let define;
  const counting = (factory, ...rest) => {
    modules.all += 1;
    define((...args) => ((modules.run += 1), factory(...args)), ...rest);
  };
  Object.defineProperty(window, '__d', { get: () => counting, set: (own) => (define = own) });
  const later = window.setTimeout;
  window.setTimeout = (action, delay, ...args) => later(delay >= 1000 ? () => {} : action, delay, ...args);
}`;

async function countModules() {
  const backEnd = await startBackEnd();
  const { launchOptions, viewport = null } = settings.use ?? {};
  const browser = await chromium.launch(launchOptions);
  try {
    const storageState = await storedSession(backEnd.address, 'driver@tarvelo.example');
    const page = await browser.newPage({ storageState, viewport, locale: 'en-US' });
    page.setDefaultTimeout(90_000);
    await page.addInitScript(COUNTER);
    await page.goto(backEnd.address);
    await page.getByTestId('home-quick-actions').waitFor();
    // The other cards come with their own answers.
    await page.waitForLoadState('networkidle');
    const read = () => page.evaluate<string>('modules.run + " of " + modules.all');
    let count = '';
    for (let next = await read(); next !== count; next = await read()) {
      count = next;
      await page.waitForTimeout(500);
    }
    console.log(`${count} modules run before Home`);
  } finally {
    await browser.close();
    await backEnd.stop();
  }
}

void countModules();
