import { runInThisContext } from 'node:vm';
import * as Localization from 'expo-localization';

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

/** The app starts in a time zone. */
export function startIn(name: string): void {
  // A test has only a copy of the environment, and the clock goes by the process's own.
  runInThisContext('process').env.TZ = name;
  crossInto(name);
}

/** The driver crosses a border: the phone tells, and the engine's `Date` stays behind. */
export function crossInto(name: string): void {
  zone = name;
  const [calendar] = Localization.getCalendars();
  jest.spyOn(Localization, 'getCalendars').mockReturnValue([{ ...calendar, timeZone: name }]);
}
