import type { updates } from '@/platform/device/updates';

type UpdateFacility = Pick<typeof updates, 'check' | 'fetch' | 'reload'>;

const CHECK_INTERVAL_MS = 900_000;
/** So soon after the start nobody minds that the app starts once more. */
const START_MS = 10_000;

export type OtaUpdater = {
  /** Looks for new code and downloads it. Never fails. */
  check: () => Promise<void>;
  /** To be called when the user comes back to the app. */
  resumed: () => Promise<void>;
  /** Whether downloaded code waits to be run. */
  isPending: () => boolean;
};

/** Decides when to look for new code, and when to start the app again on it; only while `mayReload` allows it. */
export function createOtaUpdater(
  { check, fetch, reload }: UpdateFacility,
  now: () => number = Date.now,
  mayReload: () => boolean = () => true,
): OtaUpdater {
  const startedAt = now();
  let checkedAt = Number.NEGATIVE_INFINITY;
  let pending = false;
  let running = false;

  async function download(): Promise<void> {
    if (!(await check()) || !(await fetch())) return;
    if (now() - startedAt < START_MS && mayReload()) await reload();
    else pending = true;
  }

  async function checkNow(): Promise<void> {
    if (running || now() - checkedAt < CHECK_INTERVAL_MS) return;
    running = true;
    checkedAt = now();
    // A failure, too, is tried again only after the interval.
    await download().catch(() => {});
    running = false;
  }

  return {
    check: checkNow,
    async resumed() {
      if (!pending) return checkNow();
      if (!mayReload()) return;
      pending = false;
      await reload().catch(() => {});
    },
    isPending: () => pending,
  };
}
