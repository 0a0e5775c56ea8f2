/*
 * Shows one month of away days and toggles them by the day or by the week. The shown date selects
 * the year to read and the grid to draw; the days read become a map that `MonthCalendar` looks
 * dates up in. A tap comes back as a list of dates and goes to the editor, which changes the
 * cached years, so the new marks return through the same reads.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AnimatedAmount, AppText, Card, colors, dateFormat, NavyCard, spacing } from '@/kit';
import { isoDay, monthOf, yearOf } from '../days';
import { useAwayDays } from '../own/queries';
import type { PerDiemSummary } from '../own/records';
import { Stepper } from '../Stepper';
import { MonthCalendar, WeekdayRow } from './MonthCalendar';
import { allMarked, buildMonthGrid, isoDate, weeksOf } from './monthGrid';
import { useAwayDaysEditor } from './useAwayDaysEditor';

/** The year's per diem, and the calendar on which its days are marked. */
export function AwayDays() {
  const { t, language } = useTexts();
  // Passed as a function, so React calls it for the first render only. Just the year and month of
  // this date matter. Stepping sets it to the first of a month, and `isoDate` carries over the
  // year: month 12 of 2026 gives 2027-01-01.
  const [shown, setShown] = useState(isoDay);
  const [year, month] = [yearOf(shown), monthOf(shown)];
  const grid = buildMonthGrid(year, month);
  const read = useAwayDays(year);
  // A week across the year's end is known to be marked only from both years.
  const otherYear = weeksOf(grid)
    .flat()
    .map(yearOf)
    .find((candidate) => candidate !== year);
  // December 2026 ends in a row that runs to 2027-01-02, so 2027 is read too. A month without such
  // a row asks for its own year again, which shares the first read's cache entry.
  const neighbours = useAwayDays(otherYear ?? year).data?.days ?? [];
  // True is a whole day, false a partial one, and a date that is absent is unmarked.
  const marked = new Map([...neighbours, ...(read.data?.days ?? [])].map(({ date, full_day }) => [date, full_day]));
  const { mark, unmark } = useAwayDaysEditor();

  const toggle = (dates: string[]) => {
    // A week with some days unmarked is marked in full, which also turns its partial days into
    // whole ones. Partial days count as marked, so a week without gaps is unmarked.
    (allMarked(dates, marked) ? unmark(dates) : mark(dates)).catch(showFailure);
  };

  return (
    <>
      <Accrued perDiem={read.data?.per_diem} />
      <Stepper
        title={dateFormat(language, { month: 'long', year: 'numeric' }).format(Date.UTC(year, month))}
        backLabel={t('perDiem.prevMonth')}
        nextLabel={t('perDiem.nextMonth')}
        onStep={(steps) => setShown((before) => isoDate(yearOf(before), monthOf(before) + steps, 1))}
      />
      <Card style={styles.calendar}>
        <WeekdayRow />
        {read.data ? <MonthCalendar grid={grid} marked={marked} onToggle={toggle} /> : null}
        <Unread isInCard read={read} />
      </Card>
      <AppText variant="caption" align="center">
        {read.data?.disclaimer || t('perDiem.disclaimer')}
      </AppText>
    </>
  );
}

/**
 * Shows dashes until there are figures, so that an unread year doesn't look like one with zero
 * days.
 */
function Accrued({ perDiem }: { perDiem: PerDiemSummary | null | undefined }) {
  const { t } = useTexts();
  return (
    <NavyCard testID="per-diem">
      <AppText variant="caption" color={colors.onDarkMuted}>
        {t('insights.perDiemAccrued')}
      </AppText>
      {perDiem ? (
        <AnimatedAmount cents={perDiem.amount_cents} variant="hero" color={colors.onDark} />
      ) : (
        <AppText variant="h1" color={colors.onDark}>
          —
        </AppText>
      )}
      <AppText variant="caption" color={colors.onDarkMuted}>
        {t('insights.perDiemDays', { full: perDiem?.full_days ?? '—', partial: perDiem?.partial_days ?? '—' })}
      </AppText>
    </NavyCard>
  );
}

const styles = StyleSheet.create({
  calendar: { gap: 2, paddingHorizontal: spacing.sm },
});
