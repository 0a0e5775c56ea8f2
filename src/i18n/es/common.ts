/*
 * Supplies Spanish wording that is not tied to one screen: buttons, loading and network messages,
 * and complaints about form input.
 */
import type { Section } from '../keys';

/**
 * The input messages cover different cases: 'abc' is not a number, while 2.5 is a number but not a
 * whole one. The unconfirmed pair is not a failure, since the request may have arrived. It
 * promises that a retry within the next few minutes sends nothing twice, so show it just where
 * that holds.
 */
export const common: Section<'common'> = {
  'common.add': 'Agregar',
  'common.appName': 'Tarvelo',
  'common.back': 'Atrás',
  'common.cancel': 'Cancelar',
  'common.close': 'Cerrar',
  'common.copied': 'Copiado',
  'common.copyAddress': 'Copiar dirección',
  'common.done': 'Listo',
  'common.edit': 'Editar',
  'common.error': 'Algo salió mal',
  'common.errorHint': 'Desliza para actualizar o inténtalo de nuevo.',
  'common.fixMarked': 'Corrige el campo marcado para ver el resultado.',
  'common.loading': 'Cargando…',
  'common.networkError': 'Error de red. Revisa tu conexión.',
  'common.next': 'Siguiente',
  'common.noChoices': 'No hay nada para elegir.',
  'common.notFound': 'Página no encontrada',
  'common.noSuchDay': 'Ese mes no tiene ese día.',
  'common.notNumber': 'Ingresa un número.',
  'common.notWhole': 'Ingresa un número entero.',
  'common.retry': 'Reintentar',
  'common.save': 'Guardar',
  'common.unconfirmed': 'Sin confirmación',
  'common.unconfirmedBody':
    'Puede que haya llegado. Revisa tu conexión e inténtalo otra vez en los próximos minutos: así nada se envía dos veces.',
};
