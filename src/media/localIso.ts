const digits = (value: number, count = 2) => String(value).padStart(count, '0');

/** The phone's wall-clock time with its distance from UTC at that moment: "2024-05-01T14:03:09-05:00". */
export function localIso(time: Date): string {
  const date = [digits(time.getFullYear(), 4), digits(time.getMonth() + 1), digits(time.getDate())].join('-');
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map((value) => digits(value)).join(':');
  const offset = -time.getTimezoneOffset();
  const distance = Math.abs(offset);
  return `${date}T${clock}${offset < 0 ? '-' : '+'}${digits(Math.floor(distance / 60))}:${digits(distance % 60)}`;
}
