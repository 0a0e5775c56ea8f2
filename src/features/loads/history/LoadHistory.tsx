/*
 * Waits for the list of loads and then shows one period of it beneath the totals. The period and
 * the week offset are the only state; the request for totals, the days, the picked loads and the
 * label all follow from them on each render. The list and the label share the same days, so they
 * change together when the server's totals arrive.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { List } from '@/core/screen/List';
import { useToday } from '@/core/screen/useNow';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useMeansNone } from '@/core/session/useMeansNone';
import { useTexts } from '@/i18n/i18n';
import { Card, colors, EmptyState, spacing, Truck, tabBarClearance } from '@/kit';
import { GroupCard, groupKey } from '../cards/GroupCard';
import { LoadCardSkeleton } from '../cards/LoadCardSkeleton';
import { loadsKeys } from '../keys';
import { useHydratedLoads, useLoads, useLoadsMetrics } from '../queries';
import type { LoadsPage } from '../records';
import { pickFinishedLoads } from '../selectLoads';
import { groupByTrip } from '../trips';
import { historyDays, pickHistory, rangeOf } from './history';
import { LoadsSummary } from './LoadsSummary';
import { PeriodSwitcher } from './PeriodSwitcher';
import { periodLabel } from './periodLabel';
import { readStoredPeriod, storePeriod } from './storedPeriod';
import { dateOnly } from './weeks';

/**
 * Has no current_week_start, so weeks then begin on Sunday by the phone's calendar.
 */
const NO_LOADS: LoadsPage = { data: [], next_cursor: null };

/** The driver's finished loads, one period at a time, under what the period came to. */
export function LoadHistory() {
  const { t } = useTexts();
  const { data, error, isPending, refetch } = useLoads();
  const isNone = useMeansNone(error, loadsKeys.all);
  // Data goes first, so a refresh that fails leaves a list that was already read in view. An error
  // that means there are no loads leads to the empty history instead of the failure card.
  if (data || isNone) return <History page={data ?? NO_LOADS} />;
  return (
    <View style={styles.state}>
      {isPending ? <Skeletons /> : <FailedCard title={t('loads.error')} error={error} onRetry={refetch} />}
    </View>
  );
}

function History({ page }: { page: LoadsPage }) {
  const { t, language } = useTexts();
  // The function itself is passed, so storage is read once, on mount, and not on each render.
  const [period, setPeriod] = useState(readStoredPeriod);
  // Not stored: the history opens on the current week.
  const [offset, setOffset] = useState(0);
  const { data: metrics } = useLoadsMetrics(period, offset);
  const today = dateOnly(useToday());
  const finished = useHydratedLoads(pickFinishedLoads(page.data));

  const view = { period, offset };
  // While the totals are unknown, these come from the calendar: with a week start of 2026-06-07
  // and an offset of -1 they are 2026-05-31 to 2026-06-06.
  const days = historyDays(view, today, page.current_week_start, metrics);
  // The result of storing is not looked at, so the choice holds on this screen even if it could
  // not be kept.
  const changePeriod = (chosen: typeof period) => {
    setPeriod(chosen);
    storePeriod(chosen);
  };

  // The days include the last one, whereas the label expects an end that is already outside;
  // rangeOf makes that conversion.
  const switcher = (
    <PeriodSwitcher
      period={period}
      onChangePeriod={changePeriod}
      weekOffset={offset}
      onChangeWeekOffset={setOffset}
      label={periodLabel(period, rangeOf(days), metrics?.week_number ?? null, t, language)}
      tone="dark"
    />
  );
  // Loads are picked before they are grouped, so a trip's card holds only those of its loads that
  // belong to the period.
  return (
    <List
      {...usePullRefresh()}
      data={groupByTrip(pickHistory(finished, view, days))}
      keyExtractor={groupKey}
      filter={`${period} ${offset}`}
      renderItem={({ item }) => <GroupCard group={item} showPayment />}
      ListHeaderComponent={
        <View style={styles.header}>
          <LoadsSummary metrics={metrics} header={switcher} />
        </View>
      }
      ListEmptyComponent={Nothing}
      topInset={0}
      bottomInset={tabBarClearance}
      testID="loads-history"
    />
  );
}

/**
 * Stands at module level so that it stays the same component between renders; one created inside
 * History would be mounted anew each time.
 */
function Nothing() {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState icon={<Truck size={24} color={colors.muted3} />} title={t('loads.emptyBucket.history')} />
    </Card>
  );
}

const Skeletons = () => ['first', 'second', 'third'].map((place) => <LoadCardSkeleton key={place} />);

const styles = StyleSheet.create({
  state: { paddingHorizontal: spacing.screen, gap: spacing.md },
  header: { marginBottom: spacing.md },
});
