/*
 * Lists what is known about a stop as small lines: schedule, load numbers, arrival, departure, and
 * the recorded trailer and seal. Each line depends on its own data, so a stop without any of it
 * adds nothing to the row. The times share one local formatter, which picks the date or the date
 * with time by looking at the text itself.
 */
import { StyleSheet, View } from 'react-native';
import { type Translate, useTexts } from '@/i18n/i18n';
import { AppText, Calendar, colors, dotted, formatDate, formatDateTimeWithTz, Truck } from '@/kit';
import { trailerActionLabel } from '../labels';
import type { LoadStop } from '../records';
import type { TimelineStop } from './timelineStops';

/** When a stop is due, for which loads, and what is known to have happened there. */
export function StopFacts({ row }: { row: TimelineStop }) {
  const { t, language } = useTexts();
  const { stop, state, sequence, loadNumbers } = row;
  const { scheduled_at, scheduled_until, arrived_at, departed_at } = stop;
  // Of an owner’s own load only the day is known.
  const time = (text: string) => (text.includes('T') ? formatDateTimeWithTz : formatDate)(text, language);
  // Only a finished stop is summed up in this line; the checklist of the current stop shows the
  // same values in its steps.
  const recorded = state === 'done' ? recordedText(stop, t) : '';
  // The schedule hangs on `scheduled_at`: with a start alone it reads as one time without a dash,
  // with both as a range, and an end without a start isn't shown.
  return (
    <>
      {scheduled_at ? (
        <View style={styles.line}>
          <Calendar size={14} color={colors.muted3} strokeWidth={2} />
          <AppText variant="caption" style={styles.text}>
            {[scheduled_at, scheduled_until].flatMap((text) => (text ? time(text) : [])).join(' – ')}
          </AppText>
        </View>
      ) : null}
      {loadNumbers.length > 0 ? (
        <AppText variant="caption">{`${t('loads.field.loadNumber')}: ${loadNumbers.join(', ')}`}</AppText>
      ) : null}
      {arrived_at ? (
        <AppText variant="caption" color={colors.success}>
          {`${t('loads.stop.arrived')}: ${time(arrived_at)}`}
        </AppText>
      ) : null}
      {departed_at ? (
        <View style={styles.line}>
          <Truck size={14} color={colors.success} strokeWidth={2} />
          <AppText variant="caption" color={colors.success} style={styles.text}>
            {`${t('loads.stop.departed')}: ${time(departed_at)}`}
          </AppText>
        </View>
      ) : null}
      {recorded ? (
        <AppText variant="caption" testID={`stop-recorded-${sequence}`}>
          {recorded}
        </AppText>
      ) : null}
    </>
  );
}

/** "Hooked · V53120 · Seal 4471"; empty when neither the trailer's handling nor a seal was recorded. */
function recordedText({ trailer_action, trailer_number, seal_number }: LoadStop, t: Translate): string {
  // A trailer number alone doesn't bring up the line: "V53120" without an action or a seal gives
  // an empty text.
  if (!trailer_action && !seal_number) return '';
  const action = trailer_action && trailerActionLabel(trailer_action, t);
  // Without a seal the empty value itself is passed on, so the word for seal doesn't appear with
  // no number behind it.
  return dotted(action, trailer_number, seal_number && `${t('checklist.seal')} ${seal_number}`);
}

/**
 * Text beside an icon may shrink, so that a long line wraps instead of running past the edge of
 * the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
