/*
 * Turns the zone, severity and inspection type codes of a report into translated text and a badge
 * tone; a severity other than 'major' gets the minor text and the warning tone.
 */
import type { Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import { labelOf } from '../labels';

export const zoneLabel = (zone: string, t: Translate) => labelOf('dvir.zone.', zone, t);

export const severityLabel = (severity: string, t: Translate) =>
  t(severity === 'major' ? 'dvir.severity.major' : 'dvir.severity.minor');

export const severityTone = (severity: string): BadgeTone => (severity === 'major' ? 'danger' : 'warning');

export const inspectionTypeLabel = (type: string, t: Translate) =>
  t(type === 'post_trip' ? 'dvir.type.post' : 'dvir.type.pre');
