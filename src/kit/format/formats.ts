/** Spanish as drivers in the United States write it: "$1,234.50", "2:00 a.m.". */
const localeOf = (language: string) => (language === 'es' ? 'es-US' : language);

/**
 * Building a formatter costs the phone's engine milliseconds: each is built once, when it is first needed. The language
 * is the app's, never the phone's: of most others the phone lacks the plural rules and relative times.
 */
function keep<Options, Format>(build: (locale: string, options?: Options) => Format) {
  const formats = new Map<string, Format>();
  return (language: string, options?: Options): Format => {
    const key = JSON.stringify([language, options]);
    const format = formats.get(key) ?? build(localeOf(language), options);
    formats.set(key, format);
    return format;
  };
}

export const numberFormat = keep(
  (locale, options?: Intl.NumberFormatOptions) => new Intl.NumberFormat(locale, options),
);

/** In UTC: a kept formatter would stay in the time zone where the driver was when it was built. */
export const dateFormat = keep(
  (locale, options?: Intl.DateTimeFormatOptions) => new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' }),
);

export const relativeTimeFormat = keep(
  (locale, options?: Intl.RelativeTimeFormatOptions) => new Intl.RelativeTimeFormat(locale, options),
);
