import { timeZoneName } from '@/platform/device/device';

/** Spanish as drivers in the United States write it: "$1,234.50", "2:00 a.m.". */
const localeOf = (language: string) => (language === 'es' ? 'es-US' : language);

/** Building a formatter costs the phone's engine milliseconds: each is built once, when it is first needed. */
function builtOnce<Options, Format>(build: (language: string, options?: Options) => Format) {
  const formats = new Map<string, Format>();
  return (language: string, options?: Options): Format => {
    const key = JSON.stringify([language, options]);
    const format = formats.get(key) ?? build(language, options);
    formats.set(key, format);
    return format;
  };
}

export const numberFormat = builtOnce(
  (language, options?: Intl.NumberFormatOptions) => new Intl.NumberFormat(localeOf(language), options),
);

/** For days, and for times as they are written: in UTC, which stays the same wherever the phone is. */
export const dateFormat = builtOnce(
  (language, options?: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(localeOf(language), { ...options, timeZone: 'UTC' }),
);

let zone: string | null | undefined;

/** Asked once for all that is drawn in one go: to ask takes longer than to write a time. */
function zoneOfNow(): string | null {
  if (zone === undefined) {
    zone = timeZoneName();
    void Promise.resolve().then(() => {
      zone = undefined;
    });
  }
  return zone;
}

type InZone = Intl.DateTimeFormatOptions & { zone: string | null };

const zonedFormat = builtOnce((language, options?: InZone) => new Intl.DateTimeFormat(localeOf(language), options));

/**
 * For instants, in the phone's time zone of now. A driver crosses borders with the app open, and a formatter stays in
 * the zone in which it was built: each zone has its own.
 */
export const clockFormat = (language: string, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat =>
  zonedFormat(language, { ...options, zone: zoneOfNow() });

/** In the app's own languages, as they are: the phone has relative times for "es", and none for "es-US". */
export const relativeTimeFormat = builtOnce(
  (language, options?: Intl.RelativeTimeFormatOptions) => new Intl.RelativeTimeFormat(language, options),
);
