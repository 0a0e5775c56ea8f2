/*
 * Shows a year of settlements under a navy card that holds the tabs, the year picker and the
 * totals. The chosen year feeds the read, and the read's answer in turn supplies the picker's
 * years, the totals and the rows. Without data the panel keeps the picker if it can and leaves the
 * rest to `Unread`; a year without rows gets an empty state instead of totals.
 */
import { type ReactNode, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import {
  AnimatedAmount,
  AppText,
  colors,
  EmptyState,
  Figures,
  FileText,
  ListRow,
  layout,
  MoneyText,
  NavyCard,
  Scroll,
} from '@/kit';
import { onNavy } from '../shared/onNavy';
import { RowsCard } from '../shared/RowsCard';
import { YearPicker } from '../shared/YearPicker';
import { formatRpm } from './lines';
import { useSettlements } from './queries';
import type { SettlementYear } from './records';
import { SettlementWeekRow } from './SettlementWeekRow';
import { StatementCardSkeleton } from './StatementCardSkeleton';

type SettlementsPanelProps = {
  onOpen: (ulid: string) => void;
  /**
   * Without this handler the 1099 row is left out.
   */
  onOpen1099?: () => void;
  tabs?: ReactNode;
  /** Counts only together with `onYearChange`; without that the panel holds the year itself. */
  year?: number | undefined;
  onYearChange?: (year: number) => void;
};

/**
 * The first render draws ten rows; React then renders again in the background with infinity, which
 * makes `slice` return them all. Of 52 rows, 10 come first and the other 42 follow.
 */
const FIRST_ROWS = 10;

/** One year of a company driver's settlements. */
export function SettlementsPanel({ onOpen, onOpen1099, tabs, year, onYearChange }: SettlementsPanelProps) {
  const { t } = useTexts();
  // Undefined until a year is picked, which leaves the choice to the server.
  const [ownYear, setOwnYear] = useState<number>();
  // The same condition decides where the picker writes, so the year that's read and the year
  // that's changed always belong to the same owner.
  const read = useSettlements(onYearChange ? year : ownYear);
  const { data } = read;
  // A year has over fifty rows: those below the screen follow once the first are shown.
  const drawnRows = useDeferredValue(Number.POSITIVE_INFINITY, FIRST_ROWS);
  // When a year fails to load there's no data, but `failedChoice` can still supply the year and
  // the list, so that another one can be picked. With neither there's no picker.
  const choice = data ?? read.failedChoice;
  const picker = choice && (
    <YearPicker
      label={t('statements.netYear', { year: choice.year })}
      year={choice.year}
      years={choice.years}
      onChange={onYearChange ?? setOwnYear}
    />
  );

  // The navy card is drawn only if it has tabs or a picker to hold, as it would be empty
  // otherwise.
  if (!data) {
    return (
      <View style={layout.stack}>
        {tabs || picker ? <NavyCard header={tabs}>{picker}</NavyCard> : null}
        <Unread read={read} title="statements.error">
          {[1, 2, 3].map((place) => (
            <StatementCardSkeleton key={place} />
          ))}
        </Unread>
      </View>
    );
  }

  // The divider below goes by the full number of rows, not by those drawn so far: with 52 rows the
  // tenth has its line from the start, and nothing shifts when the rest follow.
  const { rows } = data;
  return (
    <View style={layout.stack}>
      <NavyCard header={tabs}>
        {rows.length > 0 ? <YearTotals picker={picker} totals={data.totals} /> : picker}
      </NavyCard>
      {rows.length > 0 ? (
        <RowsCard elevation="list">
          {rows.slice(0, drawnRows).map((week, index) => (
            <FallsAlone key={week.ulid}>
              <SettlementWeekRow week={week} onPress={() => onOpen(week.ulid)} divider={index < rows.length - 1} />
            </FallsAlone>
          ))}
        </RowsCard>
      ) : (
        <EmptyState
          icon={<Scroll size={24} color={colors.muted} />}
          title={t('statements.emptyYear', { year: data.year })}
          message={t('statements.emptyHint')}
        />
      )}
      {onOpen1099 ? (
        <RowsCard elevation="list">
          <ListRow icon={FileText} label={t('tax1099.title')} onPress={onOpen1099} />
        </RowsCard>
      ) : null}
    </View>
  );
}

/**
 * Rendered only for a year with rows. Here 0 days on the road are shown and only a missing count
 * is left out, unlike in a week's row. An average that is null becomes a dash through `formatRpm`,
 * while 266 cents read "$2.66/mi".
 */
function YearTotals({ picker, totals }: { picker: ReactNode; totals: SettlementYear['totals'] }) {
  const { t, language } = useTexts();
  return (
    <>
      <View style={layout.rowSm}>
        <View style={layout.fill}>{picker}</View>
        {totals.days_on_road == null ? null : (
          <AppText variant="caption" color={colors.onDarkMuted}>
            {t('money.year.daysOnRoad', { count: totals.days_on_road })}
          </AppText>
        )}
      </View>
      <AnimatedAmount cents={totals.net_cents} variant="hero" color={colors.onDark} />
      <Figures
        onDark
        divided
        labelsBelow
        figures={[
          { label: t('statements.avgRpm'), value: formatRpm(totals.rpm_cents, language) },
          { label: t('statements.paidOut'), value: <MoneyText cents={totals.paid_cents} color={onNavy.green} /> },
          { label: t('statements.pending'), value: <MoneyText cents={totals.pending_cents} color={colors.onDark} /> },
        ]}
      />
    </>
  );
}
