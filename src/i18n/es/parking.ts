/*
 * Holds the Spanish parking texts, from marking a place to its reminder, found through the
 * `parking` prefix before the first dot of each key.
 */
import type { Section } from '../keys';

/**
 * Screens ask for `parking.hours` with a `count`, never for a form. Spanish has a third form,
 * `many`, for numbers such as 1,000,000, so the type demands it beside `one` and `other`. The
 * abbreviation "h" doesn't change, so 1 gives "1 h" and 3 gives "3 h".
 */
export const parking: Section<'parking'> = {
  'parking.clear': 'Quitar marca',
  'parking.dropHere': 'Marcar aquí',
  'parking.dropPin': 'Marcar el lugar',
  'parking.failedBody':
    'El teléfono no encontró su ubicación. Lo que ingresaste sigue aquí — inténtalo de nuevo en un momento.',
  'parking.failedTitle': 'No se pudo marcar el lugar',
  'parking.hours_one': '{{count}} h',
  'parking.hours_many': '{{count}} h',
  'parking.hours_other': '{{count}} h',
  'parking.moveHere': 'Mover la marca aquí',
  'parking.movePin': 'Mover tu marca',
  'parking.navigate': 'Cómo llegar',
  'parking.noReminderBody':
    'El lugar quedó marcado. Para recibir el recordatorio, permite las notificaciones en los ajustes del teléfono.',
  'parking.noReminderTitle': 'Sin recordatorio',
  'parking.note': 'Nota',
  'parking.notePlaceholder': 'Fila C, junto a la cerca…',
  'parking.park': 'Ya me estacioné',
  'parking.parkedHere': 'Te estacionaste aquí',
  'parking.permBody': 'Permite el acceso a tu ubicación para marcar dónde te estacionaste.',
  'parking.permTitle': 'Se necesita tu ubicación',
  'parking.recent': 'RECIENTES',
  'parking.remind': 'RECORDATORIO',
  'parking.remindOff': 'No',
  'parking.reminderSet': 'con recordatorio',
  'parking.tapForDetails': 'Toca para ver detalles',
  'parking.title': 'Estacionamiento',
};
