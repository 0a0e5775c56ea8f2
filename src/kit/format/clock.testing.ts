import { runInThisContext } from 'node:vm';
import * as Localization from 'expo-localization';

/** A test has only a copy of the environment, and the clock goes by the process's own. */
const { env } = runInThisContext('process');
const ownZone = env.TZ;
let zone: string | undefined;

/** As on the phone, whose `Intl` knows at once of a new time zone. */
const { DateTimeFormat } = Intl;
Object.assign(Intl, {
  DateTimeFormat: class extends DateTimeFormat {
    constructor(locale?: string, options?: Intl.DateTimeFormatOptions) {
      super(locale, { ...(zone && { timeZone: zone }), ...options });
    }
  },
});

/** The app starts in a time zone, for this test. */
export function startIn(name: string): void {
  env.TZ = name;
  crossInto(name);
}

/** The driver crosses a border: the phone tells, and the engine's `Date` stays behind. */
export function crossInto(name: string): void {
  zone = name;
  const [calendar] = Localization.getCalendars();
  jest.spyOn(Localization, 'getCalendars').mockReturnValue([{ ...calendar, timeZone: name }]);
}

// The process goes on to other tests, whose zone is that of `jest.config.js`.
afterEach(() => startIn(ownZone));
