export type CurrentWeek = {
  week_start?: string | null;
  week_end?: string | null;
  gross_cents?: number | null;
  goal_cents?: number | null;
  /** The gross as a percentage of the goal; it may lie outside 0 to 100. */
  progress_pct?: number | null;
  days_left?: number | null;
  total_miles?: number | null;
  rpm_cents?: number | null;
  trips?: number | null;
};

/** Read by the home-screen widget, which lies outside the app: the names must stay. */
export type WidgetSnapshot = {
  grossCents: number;
  goalCents: number | null;
  progressPct: number | null;
  weekStart: string;
  weekEnd: string;
  updatedAt: string;
};
