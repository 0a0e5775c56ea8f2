/*
 * Turns a drug test's codes into a translated title and a badge tone.
 */
import type { Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import { labelOf } from '../labels';
import type { DrugTest } from './drugTests';

/** "Random · Drug" */
export const testTitle = ({ type, substance }: DrugTest, t: Translate) =>
  `${labelOf('drugTest.type.', type, t)} · ${labelOf('drugTest.substance.', substance, t)}`;

/**
 * Pending is marked as danger because it still needs the driver; cancelled and not_performed both
 * end as neutral.
 */
export function testTone({ status }: DrugTest): BadgeTone {
  if (status === 'pending') return 'danger';
  if (status === 'collected') return 'info';
  return status === 'completed' ? 'success' : 'neutral';
}
