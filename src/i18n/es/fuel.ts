/*
 * Words the fuel log in Spanish, from its summary figures to the form for a new fill-up.
 */
import type { Section } from '../keys';

/**
 * The odometer hint says MPG starts with the second fill-up because a distance needs two readings:
 * 100,000 then 100,600 miles on 100 gallons gives 6. The upper-case 'GALONES' and the mixed-case
 * 'Galones' are separate keys for different styling.
 */
export const fuel: Section<'fuel'> = {
  'fuel.add': 'Agregar recarga',
  'fuel.amount': 'Monto',
  'fuel.costMile': 'COSTO / MI',
  'fuel.empty': 'Aún no hay recargas',
  'fuel.emptyHint': 'Registra una recarga de combustible para llevar el MPG y el costo por milla.',
  'fuel.gal': 'gal',
  'fuel.gallons': 'GALONES',
  'fuel.gallonsInvalid': 'Ingresa los galones.',
  'fuel.gallonsLabel': 'Galones',
  'fuel.location': 'Lugar',
  'fuel.mpg': 'MPG PROM.',
  'fuel.mpgShort': 'MPG',
  'fuel.newFuel': 'Nueva recarga',
  'fuel.odometer': 'Odómetro',
  'fuel.odometerHint': 'Opcional — sirve para calcular el MPG desde la 2.ª carga de combustible.',
  'fuel.save': 'Guardar recarga',
  'fuel.title': 'Registro de combustible',
};
