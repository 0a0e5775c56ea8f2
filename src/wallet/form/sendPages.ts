import { ApiError } from '@/core/api/errors';
import { refusalIn } from '@/core/form/failures';
import { randomUuid } from '@/platform/security/random';

/** What one form has sent of each page, by the page's address: under which key, and with which facts it arrived. */
export type PageLog = Record<string, { key: string; arrived?: { facts: string; ulid: string | null } }>;

type Server<Page> = {
  /** Gives the id of the stored page, where the answer names it. */
  upload: (page: Page, idempotencyKey: string) => Promise<string | null>;
  remove: (ulid: string) => Promise<unknown>;
};

/**
 * Brings the pages to the server, each once however many tries that takes. A stored page can't be changed, so one that
 * arrived with other facts, or has left the form since, is deleted first. One whose id is unknown stays as it is.
 */
export async function sendPages<Page extends { uri: string }>(
  log: PageLog,
  pages: Page[],
  facts: string,
  server: Server<Page>,
): Promise<void> {
  for (const [uri, { arrived }] of Object.entries(log)) {
    const isWanted = arrived?.facts === facts && pages.some((page) => page.uri === uri);
    if (!arrived?.ulid || isWanted) continue;
    await server.remove(arrived.ulid).catch((failure) => {
      if (!(failure instanceof ApiError && failure.kind === 'not_found')) throw failure;
    });
    delete log[uri];
  }
  for (const page of pages) {
    // The key outlives a change of the facts: the server may have taken the page, and only its answer was lost.
    const entry = log[page.uri] ?? { key: randomUuid() };
    log[page.uri] = entry;
    if (entry.arrived) continue;
    try {
      entry.arrived = { facts, ulid: await server.upload(page, entry.key) };
    } catch (failure) {
      if (refusalIn(failure)) delete log[page.uri];
      throw failure;
    }
  }
}
