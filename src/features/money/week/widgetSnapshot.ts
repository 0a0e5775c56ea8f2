import { parseJson } from '@/core/api/json';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import type { CurrentWeek, WidgetSnapshot } from './records';

export const WIDGET_SNAPSHOT_KEY = 'tarvelo.widget.current_week';

export const snapshotFromCurrentWeek = (week: CurrentWeek, updatedAt: string): WidgetSnapshot => ({
  grossCents: week.gross_cents ?? 0,
  goalCents: week.goal_cents ?? null,
  progressPct: week.progress_pct ?? null,
  weekStart: week.week_start ?? '',
  weekEnd: week.week_end ?? '',
  updatedAt,
});

/** Never fails. */
export const writeWidgetSnapshot = (snapshot: WidgetSnapshot): void =>
  void keepText(WIDGET_SNAPSHOT_KEY, JSON.stringify(snapshot));

/** What the widget would read. */
export const readWidgetSnapshot = (): WidgetSnapshot | null =>
  (parseJson(kv.get(WIDGET_SNAPSHOT_KEY) ?? '') as WidgetSnapshot | undefined) ?? null;
