/*
 * Words the Russian request for an advance on pay, from the form to the owner's answer.
 */
import type { SlavicSection } from '../keys';

/**
 * No text here depends on a count, so the Slavic type asks for no `few` or `many` forms, just the
 * English keys.
 */
export const advance: SlavicSection<'advance'> = {
  'advance.amount': 'Сумма, $',
  'advance.failed': 'Не удалось отправить запрос. Попробуйте ещё раз.',
  'advance.hint': 'Владелец одобряет аванс в приложении; сумму удержат из вашего следующего расчёта.',
  'advance.history': 'Мои запросы',
  'advance.reason': 'На что (необязательно)',
  'advance.send': 'Отправить запрос',
  'advance.status.approved': 'Одобрен',
  'advance.status.pending': 'Ожидает',
  'advance.status.rejected': 'Отклонён',
  'advance.title': 'Попросить аванс',
  'advance.waiting': 'Ваш запрос ждёт решения владельца.',
};
