/*
 * Converts the current week into the record that the home-screen widget reads, and keeps and reads
 * it under one key.
 */
import { keep, readKept } from '@/platform/storage/kept';
import type { CurrentWeek, WidgetSnapshot } from './records';

const KEY = 'tarvelo.widget.current_week';

/**
 * A missing goal or percentage stays null, so it differs from zero; missing gross becomes 0.
 */
export const snapshotFromCurrentWeek = (week: CurrentWeek, updatedAt: string): WidgetSnapshot => ({
  grossCents: week.gross_cents ?? 0,
  goalCents: week.goal_cents ?? null,
  progressPct: week.progress_pct ?? null,
  weekStart: week.week_start ?? '',
  weekEnd: week.week_end ?? '',
  updatedAt,
});

/** Never fails. */
export const writeWidgetSnapshot = (snapshot: WidgetSnapshot): void => void keep(KEY, snapshot);

/** What the widget would read. */
export const readWidgetSnapshot = () => readKept<WidgetSnapshot>(KEY);
