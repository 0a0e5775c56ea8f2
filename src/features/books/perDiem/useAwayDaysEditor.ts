import type { RowEdit } from '@/core/api/rowEdits';
import { inTurn } from '@/core/api/turns';
import { useRowChange } from '@/core/api/useRowChange';
import { yearOf } from '../days';
import { deleteAwayDays, upsertAwayDays } from '../own/api';
import { personalKeys } from '../own/keys';
import type { AwayDay, AwayDaysYear } from '../own/records';

/** The dates that change, and what they become: one that isn't among `days` is unmarked. */
type Edit = { dates: string[]; days: AwayDay[] };

const yearsOf = ({ dates }: Edit) => [...new Set(dates.map(yearOf))];

function withDays(answer: AwayDaysYear, dates: string[], days: AwayDay[]): AwayDaysYear {
  const others = answer.days.filter(({ date }) => !dates.includes(date));
  return { ...answer, days: [...others, ...days.filter(({ date }) => dates.includes(date))] };
}

/** What an edit does to one of the years that it touches. */
function inYear(year: number, edit: Edit): RowEdit {
  const dates = edit.dates.filter((date) => yearOf(date) === year);
  return {
    keys: [personalKeys.awayDays(year)],
    apply(cached) {
      if (!cached) return null;
      const before = cached as AwayDaysYear;
      const undo = (later: unknown) => later && withDays(later as AwayDaysYear, dates, before.days);
      return { answer: withDays(before, dates, edit.days), undo };
    },
  };
}

/** One after the other: a mark must not overtake the tap that took it back. */
const send = ({ dates, days }: Edit): Promise<unknown> =>
  inTurn('away days', async () => (days.length > 0 ? upsertAwayDays({ days }) : deleteAwayDays(dates)));

/** Changes show at once, in whichever years they fall. One that fails puts its days back and rejects. */
export function useAwayDaysEditor() {
  const { mutateAsync } = useRowChange({
    send,
    atOnce: (edit) => yearsOf(edit).map((year) => inYear(year, edit)),
    refresh: (edit) => yearsOf(edit).flatMap((year) => [personalKeys.awayDays(year), personalKeys.insights(year)]),
  });
  const mark = (dates: string[], fullDay = true) =>
    mutateAsync({ dates, days: dates.map((date) => ({ date, full_day: fullDay })) });
  return {
    mark,
    unmark: (dates: string[]) => mutateAsync({ dates, days: [] }),
    setFullDay: (date: string, fullDay: boolean) => mark([date], fullDay),
  };
}
