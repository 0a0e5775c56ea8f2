/*
 * Gives the Ukrainian wording for asking the owner for an advance and following the request.
 */
import type { SlavicSection } from '../keys';

/**
 * The hint states that the sum is withheld from the next settlement, so it must follow the payout
 * rules. The status endings belong to the keys.
 */
export const advance: SlavicSection<'advance'> = {
  'advance.amount': 'Сума, $',
  'advance.failed': 'Не вдалося надіслати запит. Спробуйте ще раз.',
  'advance.hint': 'Власник схвалює аванс у застосунку; суму утримають із наступного сетлмента.',
  'advance.history': 'Мої запити',
  'advance.reason': 'На що (необовʼязково)',
  'advance.send': 'Надіслати запит',
  'advance.status.approved': 'Схвалено',
  'advance.status.pending': 'Очікує',
  'advance.status.rejected': 'Відхилено',
  'advance.title': 'Запит авансу',
  'advance.waiting': 'Ваш запит чекає на рішення власника.',
};
