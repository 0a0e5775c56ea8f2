/*
 * Shows a unit's feed as one growing list with month headings, under a choice of filters. The
 * events come from useUnitFeed, pass through filterFeed and groupByMonth, and are flattened into
 * rows that are either a month key or an event. The subtitle is taken from the unfiltered events,
 * so it stays the same whichever filter is chosen. Pressing a paper's row opens that paper in the
 * wallet.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTimed } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChoiceChips, Clock, dotted, spacing } from '@/kit';
import { GrowingRows } from '../tiles/GrowingRows';
import { SectionTile, type TileProps } from '../tiles/SectionTile';
import { howLongAgo } from '../tiles/summaries';
import { FeedRow } from './FeedRow';
import { FEED_FILTERS, filterFeed, groupByMonth, monthTitle, type UnitFeedFilter } from './feed';
import { useUnitFeed } from './useUnitFeed';

/** Everything that was logged for a unit, by month. */
export function HistoryTile({ unitType, ulid, ...tile }: TileProps) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { events, reads } = useUnitFeed(unitType, ulid);
  // The filter is also the React key of GrowingRows, so another choice mounts the list anew and
  // drops the state it held for the previous rows.
  const [filter, setFilter] = useState<UnitFeedFilter>('all');
  // Headings and events share one list: '2026-03', then the events of March, then '2026-02' and so
  // on. A row that is a string is a heading; this holds because events are always objects.
  const rows = groupByMonth(filterFeed(events, filter)).flatMap(({ key, items }) => [key, ...items]);
  // The feed is sorted newest first, so this is its top entry, or undefined when nothing was
  // logged. In that case the age is undefined too and the subtitle falls back to the text for no
  // history.
  const [first] = events;
  const age = useTimed((now) => first && howLongAgo(first.date, language, now));
  const text = age
    ? dotted(t('equipment.tiles.historyCount', { count: events.length }), age)
    : t('equipment.tiles.historyNone');
  const openPaper = (paper: string) => router.push({ pathname: '/wallet/[ulid]', params: { ulid: paper } });
  return (
    <SectionTile
      {...tile}
      icon={Clock}
      tint="#5a6172"
      title={t('equipment.section.history')}
      reads={reads}
      subtitle={{ text }}
      empty={rows.length === 0 && t('equipment.activity.empty')}
      testID="tile-history"
    >
      <ChoiceChips
        value={filter}
        options={FEED_FILTERS.map((value) => ({ value, label: t(`equipment.activity.filter.${value}`) }))}
        onChange={setFilter}
        style={styles.filters}
        testID="history-filter"
      />
      <GrowingRows key={filter} rows={rows} keyOf={(row) => (typeof row === 'string' ? row : row.id)}>
        {(row) =>
          typeof row === 'string' ? <MonthHeader month={row} /> : <FeedRow event={row} onOpenPaper={openPaper} />
        }
      </GrowingRows>
    </SectionTile>
  );
}

function MonthHeader({ month }: { month: string }) {
  const { language } = useTexts();
  return (
    <AppText variant="micro" role="heading" aria-level={3} style={styles.month}>
      {monthTitle(month, language)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  filters: { marginTop: 10 },
  month: { marginTop: spacing.screen, letterSpacing: 0.6 },
});
