/*
 * Gives the Russian wording for the reminder that a trip is about to start.
 */
import type { SlavicSection } from '../keys';

/**
 * There is one body with a city and one without, so an unknown city leaves no hole in the
 * sentence. The city follows a colon and needs no declension.
 */
export const pushLocal: SlavicSection<'pushLocal'> = {
  'pushLocal.tripBody': '{{number}}. По прибытии отметьтесь на первом стопе.',
  'pushLocal.tripBodyCity': '{{number}} · погрузка: {{city}}. По прибытии отметьтесь на первом стопе.',
  'pushLocal.tripTitle': 'Начало рейса: {{time}}',
};
