import { useTexts } from '@/i18n/i18n';
import { formatCents, numberFormat } from '@/kit';

/** The texts, and figures as the current language writes them. */
export function useFormats() {
  const { t, language } = useTexts();
  const money = (cents: number) => formatCents(cents, 'USD', language);
  return {
    t,
    language,
    money,
    cost: (cents: number) => `− ${money(cents)}`,
    perMile: (cents: number) => `${money(cents)}/${t('profit.mi')}`,
    grouped: (value: number) => numberFormat(language).format(value),
  };
}
