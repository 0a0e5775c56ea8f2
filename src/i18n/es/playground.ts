/*
 * Names the components on a sample screen in Spanish, with fixed labels that need no values.
 */
import type { Section } from '../keys';

export const playground: Section<'playground'> = {
  'playground.badges': 'Insignias',
  'playground.buttons': 'Botones',
  'playground.listRows': 'Filas de lista',
  'playground.primary': 'Principal',
  'playground.secondary': 'Secundario',
  'playground.segmented': 'Control segmentado',
  'playground.title': 'Muestrario de componentes',
};
