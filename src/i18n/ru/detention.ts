/*
 * Gives the Russian wording for waiting time at a dock, from the free time through the running
 * count to the claim that is sent.
 */
import type { SlavicSection } from '../keys';

/**
 * The gap {{time}} reads as a moment in freeUntil but as a length of time in onDock, running and
 * total, so the values need different formatting.
 */
export const detention: SlavicSection<'detention'> = {
  'detention.amount': 'Сумма в claim: {{amount}}',
  'detention.claim.amount': 'Сумма',
  'detention.claim.appointment': 'Appointment',
  'detention.claim.billable': 'Платное время',
  'detention.claim.checkIn': 'Check-in',
  'detention.claim.checkOut': 'Check-out',
  'detention.claim.free': 'Бесплатное время',
  'detention.claim.load': 'Груз',
  'detention.claim.place': 'Склад',
  'detention.claim.title': 'Detention claim',
  'detention.freeUntil': 'Бесплатное время до {{time}}',
  'detention.noRate': 'Попросите офис указать ставку за детеншн',
  'detention.onDock': 'На доке {{time}}',
  'detention.running': 'Детеншн {{time}}',
  'detention.shareClaim': 'Отправить claim',
  'detention.total': 'Детеншн {{time}}',
};
