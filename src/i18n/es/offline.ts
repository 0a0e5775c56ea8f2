/*
 * Words in Spanish what happens to actions that wait on the phone until they can be sent. The item
 * texts name a queued entry, and the others tell the user whether it is being sent, will be
 * retried, was refused or came back to its form for correction. Conflicts and a full phone have
 * messages of their own.
 */
import type { Section } from '../keys';

/**
 * The title 'Acciones pendientes' appears under pending and queueTitle and is quoted inside
 * keptRefused, so change all three together. Item texts differ in the value they need: a stop
 * number {{n}} of 2 gives 'Llegada a la parada 2', while others take a type, unit, category or
 * label. An entry whose stored data can't be read still gets a name through unreadable. Because
 * willRetry and refused ask different things of the user, waiting or acting, they should not be
 * worded alike.
 */
export const offline: Section<'offline'> = {
  'offline.conflictBody':
    'El estado de la carga cambió en el servidor. Ya lo actualizamos — revísalo e inténtalo de nuevo.',
  'offline.conflictTitle': 'No se pudo aplicar la acción',
  'offline.docConflictBody':
    'Se rechazó el archivo (puede ser demasiado grande o de un tipo no admitido). Inténtalo de nuevo.',
  'offline.fileGone': 'La foto o el archivo ya no está en el teléfono. Vuelve a ingresar los datos.',
  'offline.item.accident': 'Reporte de accidente',
  'offline.item.arrived': 'Llegada a la parada {{n}}',
  'offline.item.delivered': 'Entregada',
  'offline.item.departed': 'Salida de la parada {{n}}',
  'offline.item.document': 'Documento · {{type}}',
  'offline.item.dvir': 'Inspección · {{unit}}',
  'offline.item.expense': 'Gasto · {{category}}',
  'offline.item.fuelLog': 'Combustible: {{gallons}} gal',
  'offline.item.loadException': 'Reporte de problema',
  'offline.item.personalExpense': 'Gasto: {{category}}',
  'offline.item.personalLoad': 'Carga {{label}}',
  'offline.item.personalStatement': 'Liquidación {{label}}',
  'offline.item.stopChecklist': 'Lista de la parada {{n}}',
  'offline.item.trainingAttempt': 'Lección · {{label}}',
  'offline.item.unreadable': 'Registro dañado',
  'offline.keptRefused': 'Se queda en «Acciones pendientes» hasta que lo reintentes o lo quites.',
  'offline.noRoomBody':
    'Lo que ingresaste no se puede guardar en el teléfono. Libera espacio y deja la app abierta hasta que se envíe todo.',
  'offline.noRoomTitle': 'Tu teléfono está lleno',
  'offline.pending': 'Acciones pendientes',
  'offline.queueEmpty': 'Ya se enviaron todas las acciones.',
  'offline.queueTitle': 'Acciones pendientes',
  'offline.refused': 'No se aceptó',
  'offline.remove': 'Quitar',
  'offline.retryAll': 'Reintentar todo',
  'offline.sending': 'Enviando…',
  'offline.takenBack':
    'No se perdió nada: «{{entry}}» volvió a su formulario para corregir los datos y enviarlos de nuevo.',
  'offline.willRetry': 'Aún sin enviar — se reintentará',
};
