/*
 * Words the choice of truck and trailer for a cost calculator in Spanish, including the loading
 * and failure of their costs.
 */
import type { Section } from '../keys';

/**
 * The noEquipment text names 'Costos de la unidad' and 'Mi equipo', so renaming either in the app
 * means rewording it here.
 */
export const calc: Section<'calc'> = {
  'calc.noEquipment':
    'Llena los Costos de la unidad de tu camión en Mi equipo (pago + combustible en $/mi) — la calculadora parte de ahí',
  'calc.noTrailer': 'Ninguno',
  'calc.trailerLabel': 'Tráiler',
  'calc.truckLabel': 'Camión',
  'calc.costsFailed': 'No se pudieron cargar los costos de tu equipo.',
  'calc.costsLoading': 'Cargando los costos de tu equipo…',
};
