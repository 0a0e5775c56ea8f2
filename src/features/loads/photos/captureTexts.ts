import { dateFormat } from '@/kit';

const CLOCK = /^(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d):(\d\d)/;

/** The time as the clock showed it where the photo was taken, whatever zone this phone is in now. */
export function formatPlaceTime(text: string, language: string): string {
  const read = CLOCK.exec(text);
  if (!read) return text;
  const [year = 0, month = 1, day, hour, minute, second] = read.slice(1).map(Number);
  return dateFormat(language, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
    second: '2-digit',
  }).format(Date.UTC(year, month - 1, day, hour, minute, second));
}

const side = (degrees: number, positive: string, negative: string) =>
  Math.abs(degrees).toFixed(8) + (degrees < 0 ? negative : positive);

/** "41.87811400N 87.62979800W" */
export const formatCoordinates = (lat: number, lng: number): string => `${side(lat, 'N', 'S')} ${side(lng, 'E', 'W')}`;
