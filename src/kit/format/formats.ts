/** Building a formatter costs the phone's engine milliseconds: each is built once, when it is first needed. */
function keep<Options, Format>(build: (locale?: string, options?: Options) => Format) {
  const formats = new Map<string, Format>();
  return (locale?: string, options?: Options): Format => {
    const key = JSON.stringify([locale, options]);
    const format = formats.get(key) ?? build(locale, options);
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

/** The phone's is a polyfill, whose own default is English whatever the phone is set to. */
export const relativeTimeFormat = keep(
  (locale, options?: Intl.RelativeTimeFormatOptions) =>
    new Intl.RelativeTimeFormat(locale ?? numberFormat().resolvedOptions().locale, options),
);
