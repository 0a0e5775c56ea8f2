/**
 * Words the weekly earnings goal in English. The _one and _other endings are plural forms chosen
 * by count: 1 gives '1 day left', 3 gives '3 days left'. The percent sign belongs to goalProgress,
 * so pct is a bare number, while amount and goal must bring their own currency sign.
 */
export const earnings = {
  'earnings.clearGoal': 'Remove goal ({{amount}})',
  'earnings.daysLeft_one': '{{count}} day left',
  'earnings.daysLeft_other': '{{count}} days left',
  'earnings.goalAmount': 'Weekly goal ($)',
  'earnings.goalHint': 'Whole dollars, e.g. 2500.',
  'earnings.goalInvalid': 'Enter a valid amount.',
  'earnings.goalProgress': '{{pct}}% of {{goal}} goal',
  'earnings.goalPush': 'Goal reminders',
  'earnings.goalPushHint': 'Push when you’re close to your goal.',
  'earnings.setGoal': 'Set a weekly goal',
  'earnings.thisWeek': 'THIS WEEK',
  'earnings.weeklyGoal': 'Weekly goal',
};
