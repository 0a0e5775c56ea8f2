/*
 * Two cards, one for a load or its whole trip and one for a single leg, put together from the same
 * small pieces. Each piece draws nothing when its value is missing, so the cards hand over
 * nullable values without checking them. The first card prefers the trip's route, figures and
 * legs; the second takes only the trip's number and otherwise keeps to the load. Status and broker
 * come from the load in both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrokerRow } from '@/features/community/reviews/BrokerRow';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ArrowLeftRight,
  Badge,
  Calendar,
  Card,
  colors,
  type LucideIcon,
  layout,
  radius,
  spacing,
  Truck,
} from '@/kit';
import { statusLabel, statusTone } from '../labels';
import { loadRoute } from '../places';
import type { Load } from '../records';
import { LoadMetrics } from './LoadMetrics';
import { brokerOf, dateRange, routeText, unitText } from './summary';
import { TripLegsCard } from './TripLegsCard';

/** The load at a glance, or the trip that it belongs to. */
export function LoadSummaryCard({ load, distance }: { load: Load; distance: string | null }) {
  const { t, language } = useTexts();
  const { trip, load_number } = load;
  // The count falls back on the list: a trip without legs_count but with three loads is summed up
  // with 3.
  const identity = trip
    ? `${t('loads.trip.label', { number: trip.number })} · ${t('loads.trip.legsSummary', { count: trip.legs_count ?? trip.loads.length })}`
    : load_number;
  // The figures come wholly from the trip or wholly from the load, so a figure that the trip lacks
  // is not filled in from one leg. The number stands in as title when no route can be told.
  return (
    <Card testID="load-summary">
      <View style={layout.rowSm}>
        <AppText variant="caption" numberOfLines={1} style={layout.fill}>
          {identity}
        </AppText>
        <Status load={load} />
      </View>
      <BrokerBadge load={load} />
      <Title testID="load-route">{routeText(load) ?? load_number}</Title>
      <View style={styles.facts}>
        <Fact icon={Truck} text={unitText(load)} />
        <Fact icon={ArrowLeftRight} text={distance} />
        <Fact icon={Calendar} text={dateRange(load, language)} />
      </View>
      <View style={styles.band}>
        <LoadMetrics figures={trip ?? load} testID="load-metrics" />
      </View>
      {trip ? <TripLegsCard trip={trip} /> : null}
    </Card>
  );
}

/** One leg of a trip by its own figures. */
export function LegSummaryCard({ load }: { load: Load }) {
  const { t } = useTexts();
  const { trip, load_number, stops } = load;
  // The title calls loadRoute on the leg's own stops, because routeText would give the route of
  // the whole trip for every leg.
  return (
    <Card testID="leg-summary">
      <View style={layout.rowSm}>
        <AppText variant="caption" numberOfLines={1}>
          {trip ? t('loads.trip.label', { number: trip.number }) : load_number}
        </AppText>
        <View style={layout.fill}>
          <BrokerBadge load={load} isInLine />
        </View>
        <Status load={load} />
      </View>
      <Title>{loadRoute(stops) ?? load_number}</Title>
      <View style={styles.band}>
        <LoadMetrics figures={load} testID="leg-metrics" />
      </View>
    </Card>
  );
}

function Status({ load: { status } }: { load: Load }) {
  const { t } = useTexts();
  // The tone and the label both need a status, so a load without one gets no badge.
  if (!status) return null;
  return (
    <View testID="load-status">
      <Badge tone={statusTone(status)}>{statusLabel(status, t)}</Badge>
    </View>
  );
}

function BrokerBadge({ load, isInLine = false }: { load: Load; isInLine?: boolean }) {
  // Falls back on the name in the load when there is no broker's record; a name of blanks only
  // counts as none.
  const broker = brokerOf(load);
  if (!broker) return null;
  // The top margin is for a badge on a line of its own; within the row of the leg card it would
  // push the badge out of line.
  return (
    <View style={[styles.broker, isInLine ? null : styles.below]}>
      <BrokerRow broker={broker} />
    </View>
  );
}

function Title({ children, testID }: { children: ReactNode; testID?: string }) {
  // An empty heading would still take up its margin.
  if (!children) return null;
  return (
    <AppText variant="h2" role="heading" style={styles.title} testID={testID}>
      {children}
    </AppText>
  );
}

function Fact({ icon: Icon, text }: { icon: LucideIcon; text: string | null }) {
  // Keeps an icon from standing without words, as when the load has no unit, no miles or no first
  // date.
  if (!text) return null;
  return (
    <View style={styles.fact}>
      <Icon size={14} color={colors.muted3} strokeWidth={2} />
      <AppText variant="caption">{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  broker: {
    flexShrink: 1,
    flexDirection: 'row',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderRadius: radius.badge,
    backgroundColor: colors.indigoTint,
  },
  below: { marginTop: spacing.sm },
  title: { marginTop: spacing.sm, fontSize: 22 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: spacing.xs, marginTop: spacing.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  band: {
    marginTop: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.hairline3,
  },
});
