/*
 * Ukrainian texts for a trip reminder, with one body that names the pickup city and one without.
 */
import type { SlavicSection } from '../keys';

export const pushLocal: SlavicSection<'pushLocal'> = {
  'pushLocal.tripBody': '{{number}}. Коли прибудете на перший стоп, відмітьтеся.',
  'pushLocal.tripBodyCity': '{{number}} · пікап у {{city}}. Коли прибудете на перший стоп, відмітьтеся.',
  'pushLocal.tripTitle': 'Початок рейсу: {{time}}',
};
