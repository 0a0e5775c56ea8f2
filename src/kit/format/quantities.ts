import type { Translate } from '@/i18n/i18n';
import { numberFormat } from './formats';

export function formatMiles(miles: number | null | undefined, language: string): string {
  return miles == null ? '—' : `${numberFormat(language).format(miles)} mi`;
}

/** Miles that were driven or lie ahead, with the language's own unit; `formatMiles` writes "mi" in every language. */
export const distanceText = (miles: number, t: Translate, language: string): string =>
  `${numberFormat(language).format(miles)} ${t('home.mi')}`;
