import type { Page } from '@playwright/test';

/**
 * Requests whose failure the browser notes by itself: the API's, which tests make fail, the icon it asks for, and those
 * to other servers, which are out of reach.
 */
const EXPECTED = /\/(api\/|favicon\.ico$)|^https:/;

/** Collects what goes wrong inside the page. */
export function watchErrors(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    const isRequestNote = message.text().startsWith('Failed to load resource') && EXPECTED.test(message.location().url);
    if (message.type() === 'error' && !isRequestNote) errors.push(message.text());
  });
  return errors;
}
