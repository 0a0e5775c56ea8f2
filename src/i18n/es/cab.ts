/*
 * Words a driver's digital folder of cab papers in Spanish: what is required, what is missing or
 * expired, and whether the set is ready for inspection. Status texts are short badges, while the
 * tile texts also name the paper through {{type}}.
 */
import type { Section } from '../keys';

/**
 * Spanish has three plural categories. A count of 1 picks _one and gives '1 día', 5 picks _other
 * and gives '5 días', and _many applies to numbers such as 1,000,000. Here _many repeats _other,
 * so edit the two together. The ⤢ sign in readyHint has to match the control it tells the driver
 * to tap.
 */
export const cab: Section<'cab'> = {
  'cab.addIfNeeded': 'Toca para agregar',
  'cab.addRequired': 'Obligatorio — toca para agregar',
  'cab.expires': 'Vence el {{date}}',
  'cab.footnote': 'Los archivos se quedan en el teléfono para usarlos sin conexión.',
  'cab.noExpiry': 'Sin fecha de vencimiento',
  'cab.notReadyHint': 'Agrega los papeles que faltan y renueva los vencidos antes de tu próxima inspección.',
  'cab.openAll': 'Abrir Cabina digital',
  'cab.optional': 'Si los necesitas',
  'cab.permits': 'Permisos estatales',
  'cab.permitsFootnote':
    'KY, NY, NM y Oregón cobran a los camiones un impuesto por milla — lleva el permiso si pasas por ahí.',
  'cab.ready': 'Listo para inspección',
  'cab.readyCount': '{{ok}} de {{total}} papeles obligatorios',
  'cab.readyHint':
    'Tienes todos los papeles obligatorios y están vigentes. Toca ⤢ para mostrar uno en pantalla completa.',
  'cab.required': 'Deben ir en la cabina',
  'cab.show': 'Mostrar en pantalla completa',
  'cab.status.expired': 'Vencido',
  'cab.status.expiring_one': '{{count}} día',
  'cab.status.expiring_many': '{{count}} días',
  'cab.status.expiring_other': '{{count}} días',
  'cab.status.missing': 'Falta',
  'cab.status.optional': 'Opcional',
  'cab.status.valid': 'Vigente',
  'cab.tileExpired': 'Venció: {{type}}',
  'cab.tileExpiring_one': '{{type}}: vence en {{count}} día',
  'cab.tileExpiring_many': '{{type}}: vence en {{count}} días',
  'cab.tileExpiring_other': '{{type}}: vence en {{count}} días',
  'cab.title': 'Cabina digital',
};
