/*
 * Gives a deduction the same color wherever its key appears; a key that isn't in the table gets a
 * muted one.
 */
import { colors } from '@/kit';

const COLORS = new Map<string, string>([
  ['fuel', '#f59e0b'],
  ['dispatch', colors.accentPurple],
  ['insurance', '#0ea5e9'],
  ['eld', '#14b8a6'],
  ['advance', colors.muted3],
  ['previous_balance', colors.muted3],
  ['tolls', '#a855f7'],
  ['equipment', '#6366f1'],
  ['maintenance', '#ef4444'],
]);

export const deductionColor = (key: string): string => COLORS.get(key) ?? colors.muted2;
