/*
 * Words waiting time at a dock in Spanish, first as a running status for the driver and then as
 * the labelled lines of a claim to share.
 */
import type { Section } from '../keys';

/**
 * The running and total texts read the same but are separate keys, so either can be reworded
 * alone. The amount text has no currency sign, so its value must bring one.
 */
export const detention: Section<'detention'> = {
  'detention.amount': '{{amount}} por cobrar',
  'detention.claim.amount': 'Monto',
  'detention.claim.appointment': 'Cita',
  'detention.claim.billable': 'Tiempo por cobrar',
  'detention.claim.checkIn': 'Llegada',
  'detention.claim.checkOut': 'Salida',
  'detention.claim.free': 'Tiempo sin cargo',
  'detention.claim.load': 'Carga',
  'detention.claim.place': 'Instalación',
  'detention.claim.title': 'Reclamo de detención',
  'detention.freeUntil': 'Fin del tiempo sin cargo: {{time}}',
  'detention.noRate': 'Pide a la oficina que fije la tarifa de detención',
  'detention.onDock': 'En el andén: {{time}}',
  'detention.running': 'Detención: {{time}}',
  'detention.shareClaim': 'Compartir para el reclamo',
  'detention.total': 'Detención: {{time}}',
};
