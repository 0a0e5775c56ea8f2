/*
 * Holds the driving-hours rules, one group per lesson. No joined pool is needed, because each row
 * brings its own wrong answers.
 */
import { itemUlid, type Rule } from '../items';

type Row = [tag: string, headword: string, explain: string, question: string, answers: string[]];

const rules = (...rows: Row[]) =>
  rows.map(([tag, headword, explain, question, answers]): Rule => {
    // The answers keep the row's order, and the first must be the right one, since aboutRule marks
    // it by position.
    return { kind: 'rule', ulid: itemUlid(tag), headword, explain, question, answers };
  });

/**
 * The second question checks by sum: 6 a.m. plus 14 hours is 8 p.m.
 */
export const DRIVING_TIME = rules(
  [
    'H11',
    '11-hour limit',
    'After 10 hours off duty you may drive for 11 hours.',
    'How long may you drive after 10 hours off?',
    ['11 hours', '8 hours', '14 hours'],
  ],
  [
    'H14',
    '14-hour window',
    'You may not drive after the 14th hour since you came on duty.',
    'You come on duty at 6 a.m. When must driving end?',
    ['At 8 p.m.', 'At 5 p.m.', 'At midnight'],
  ],
);

export const REST = rules(
  [
    'H30',
    '30-minute break',
    'After 8 hours of driving you need 30 minutes without driving.',
    'When is a 30-minute break due?',
    ['After 8 hours of driving', 'After 4 hours of driving', 'Only at night'],
  ],
  [
    'H34',
    '34-hour restart',
    '34 hours off duty in a row begin a new 60- or 70-hour week.',
    'How much time off restarts your week?',
    ['34 hours', '24 hours', '10 hours'],
  ],
);
