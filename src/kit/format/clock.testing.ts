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

const crossings: jest.SpyInstance[] = [];

/**
 * The engine's `Date` takes over the new zone between two questions: it has read a day's midnight in the old one, and is
 * asked for its parts in the new.
 */
export function crossWhileReading(name: string): void {
  for (const part of ['getFullYear', 'getMonth', 'getDate', 'getDay', 'getHours'] as const) {
    const ask = Date.prototype[part];
    const asked = jest.spyOn(Date.prototype, part).mockImplementation(function (this: Date) {
      env.TZ = name;
      const answer = ask.call(this);
      env.TZ = ownZone;
      return answer;
    });
    crossings.push(asked);
  }
}

// The process goes on to other tests, whose zone is that of `jest.config.js`.
afterEach(() => {
  for (const crossing of crossings.splice(0)) crossing.mockRestore();
  startIn(ownZone);
});
