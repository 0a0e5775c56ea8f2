/*
 * Words the Spanish trip reminder.
 */
import type { Section } from '../keys';

/**
 * `tripBody` is for a trip without a city: `fill` would leave "recogida en ." in the other text.
 */
export const pushLocal: Section<'pushLocal'> = {
  'pushLocal.tripBody': '{{number}}. Haz check-in en la primera parada al llegar.',
  'pushLocal.tripBodyCity': '{{number}} · recogida en {{city}}. Haz check-in en la primera parada al llegar.',
  'pushLocal.tripTitle': 'Tu viaje empieza: {{time}}',
};
