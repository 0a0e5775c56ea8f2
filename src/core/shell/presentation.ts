/** Routes that open over the current screen. Every other route is pushed as a card. */
export const FULL_SCREEN = [
  'upload',
  'expenses/new',
  'dvir/new',
  'personal/expense-new',
  'accident',
  'academy/lesson/[ulid]',
  'academy/review',
  'academy/exam',
  'wallet/new',
  'wallet/view',
  'weekly-goal',
  'forum/compose',
  'i/[code]',
  'market/categories',
];
/**
 * Routes that open as `modal`. `FULL_SCREEN` is asked first, so a name in both lists would open
 * full screen.
 */
export const SHEETS = [
  'personal/load-new',
  'personal/statement-new',
  'equipment/maintenance-new',
  'equipment/pti-new',
  'equipment/handover-new',
  'loads/exception',
  'fuel/new',
  'parking',
  'market/filters',
  '_playground',
];

/**
 * Names are compared whole, brackets included: `i/[code]` gives `fullScreenModal`, `fuel/new`
 * gives `modal`, and `fuel` gives `card`.
 */
export function presentationOf(routeName: string): 'fullScreenModal' | 'modal' | 'card' {
  if (FULL_SCREEN.includes(routeName)) return 'fullScreenModal';
  return SHEETS.includes(routeName) ? 'modal' : 'card';
}
