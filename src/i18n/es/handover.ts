/*
 * Words the handing over of equipment to a driver in Spanish, with its items, their condition and
 * photos.
 */
import type { Section } from '../keys';

/**
 * The inventory and serial numbers are two different identifiers of an item, so their labels must
 * not be merged. The condition endings are codes.
 */
export const handover: Section<'handover'> = {
  'handover.add': 'Agregar entrega',
  'handover.addItem': 'Agregar artículo',
  'handover.condition.damaged': 'Dañado',
  'handover.condition.new': 'Nuevo',
  'handover.condition.used': 'Usado',
  'handover.cost': 'Valor',
  'handover.driverName': 'Chofer',
  'handover.handedOn': 'Fecha de entrega',
  'handover.inventory': 'N.º de inventario',
  'handover.items': 'Equipo entregado',
  'handover.name': 'Nombre',
  'handover.odometer': 'Odómetro (mi)',
  'handover.photos': 'Fotos del estado',
  'handover.save': 'Guardar entrega',
  'handover.serial': 'N.º de serie',
};
