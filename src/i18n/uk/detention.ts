/*
 * Gives the Ukrainian wording for waiting time at a dock and for the claim to have it paid.
 */
import type { SlavicSection } from '../keys';

/**
 * In freeUntil the gap {{time}} is a moment, while after «вже» in onDock it is a length of time.
 * The text noRate sends the driver to the office, because without a rate the time cannot be turned
 * into a sum.
 */
export const detention: SlavicSection<'detention'> = {
  'detention.amount': '{{amount}} за простій',
  'detention.claim.amount': 'Сума',
  'detention.claim.appointment': 'Апойнтмент',
  'detention.claim.billable': 'Платний час',
  'detention.claim.checkIn': 'Прибуття',
  'detention.claim.checkOut': 'Виїзд',
  'detention.claim.free': 'Безплатний час',
  'detention.claim.load': 'Вантаж',
  'detention.claim.place': 'Фасіліті',
  'detention.claim.title': 'Вимога оплати простою',
  'detention.freeUntil': 'Безплатний час до {{time}}',
  'detention.noRate': 'Попросіть офіс вказати ставку за простій',
  'detention.onDock': 'На доку вже {{time}}',
  'detention.running': 'Простій {{time}}',
  'detention.shareClaim': 'Надіслати вимогу',
  'detention.total': 'Простій {{time}}',
};
