/*
 * Draws one stop of the timeline: a rail with a dot and connecting lines on the left, and the
 * heading, place, facts and work on the right. The stop's `state` decides the look of the dot, the
 * badge, the colour of the line below and whether the work section is there. The rails of
 * neighbouring rows join into one line, since the short piece above the dot takes its colour from
 * the stop before and the long piece below it from this stop.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Check, CopyableAddress, colors, joined, layout, radius, spacing } from '@/kit';
import { stopTypeLabel } from '../labels';
import type { Load } from '../records';
import { ReviewPill } from './ReviewPill';
import { StopFacts } from './StopFacts';
import { StopWork } from './StopWork';
import type { TimelineStop } from './timelineStops';

/**
 * `before` is undefined for the first stop, which leaves the piece above its dot without a colour;
 * `isLast` does the same for the line below the final dot.
 */
type StopRowProps = { load: Load; row: TimelineStop; before: TimelineStop | undefined; isLast: boolean };

/** One stop: where it is, what has happened there, and what is left to do. */
export function StopRow({ load, row, before, isLast }: StopRowProps) {
  const { stop, state, type, sequence, address } = row;
  // Without a name there is no title and no review pill, while the address is shown either way.
  const name = stop.location_name;
  // The space to the next stop is padding inside the content and not a gap between rows, so the
  // rail stretches through it and stays unbroken. The last row drops that padding, as nothing
  // follows it.
  return (
    <View style={styles.row} testID={`stop-card-${sequence}`}>
      <View style={styles.rail}>
        <View style={[styles.lead, lineOf(before?.state)]} />
        <Dot state={state} />
        <View style={[styles.line, isLast ? null : lineOf(state)]} />
      </View>
      <View style={[styles.content, isLast && styles.last]}>
        <Head state={state} type={type} sequence={sequence} />
        {name ? (
          <View style={layout.rowSm}>
            <AppText variant="cardTitle" numberOfLines={2} style={layout.fill}>
              {name}
            </AppText>
            <ReviewPill name={name} where={address} testID={`stop-review-${sequence}`} />
          </View>
        ) : null}
        <CopyableAddress
          lines={[address]}
          copyText={joined([name, address], '\n')}
          containerStyle={styles.address}
          testID={`stop-address-${sequence}`}
        />
        <StopFacts row={row} />
        {state === 'upcoming' ? null : <StopWork load={load} row={row} />}
      </View>
    </View>
  );
}

/** The way to a stop is done when the truck has left the one before. */
const lineOf = (state: TimelineStop['state'] | undefined) =>
  state && { backgroundColor: state === 'done' ? colors.success : colors.hairline3 };

/**
 * `state` doubles as the name of a style, so a new state needs an entry in the style sheet as
 * well. A done stop is a filled dot with a check, the current one a filled dot with a small core,
 * and an upcoming one an empty ring.
 */
function Dot({ state }: { state: TimelineStop['state'] }) {
  return (
    <View style={[styles.dot, styles[state]]}>
      {state === 'done' ? <Check size={12} color={colors.onDark} strokeWidth={3} /> : null}
      {state === 'current' ? <View style={styles.core} /> : null}
    </View>
  );
}

/**
 * An upcoming stop gets no badge. Drop and hook has its own wording here, and the other types use
 * the shared label.
 */
function Head({ state, type, sequence }: Pick<TimelineStop, 'state' | 'type' | 'sequence'>) {
  const { t } = useTexts();
  const label = type === 'drop_hook' ? t('loads.trip.dropHook') : stopTypeLabel(type, t);
  return (
    <View style={layout.rowSm}>
      <AppText variant="caption" style={layout.fill}>
        {`${label} · ${t('loads.stop.stop')} #${sequence}`}
      </AppText>
      {state === 'done' ? <Badge tone="success">{t('loads.detail.completed')}</Badge> : null}
      {state === 'current' ? <Badge tone="info">{t('loads.detail.next')}</Badge> : null}
    </View>
  );
}

/**
 * Shared by the rail's width and the dot's size, so that the dot fills the rail and the thin
 * lines, being centred, meet it in the middle.
 */
const DOT = 20;

/**
 * `done`, `current` and `upcoming` must keep the names of the states, because `Dot` looks them up
 * by state. The dot's centre lies 12 below the top of the row, 2 for `lead` and half of 20 for the
 * dot, and the top padding of `content` moves the heading down towards it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  rail: { width: DOT, alignItems: 'center' },
  lead: { width: 2, height: 2 },
  line: { flex: 1, width: 2 },
  dot: { width: DOT, height: DOT, alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
  done: { backgroundColor: colors.success },
  current: { backgroundColor: colors.accentPurple },
  upcoming: { borderWidth: 2, borderColor: colors.hairline3 },
  core: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: colors.surface },
  content: { flex: 1, gap: spacing.sm, paddingTop: 3, paddingBottom: spacing.xl },
  // Its touch area fills the gaps around it.
  address: { marginVertical: -spacing.sm },
  last: { paddingBottom: 0 },
});
