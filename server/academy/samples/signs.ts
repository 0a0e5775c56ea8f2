/*
 * Holds the road signs, one group per lesson. Each row becomes a Sign whose picture address and
 * ulid are both derived from its code, and the joined list at the end supplies wrong options and
 * the exam's sign questions.
 */
import { fileOrigin } from '@/demo/origin';
import { itemUlid, type Sign } from '../items';

/**
 * All five columns are strings, so two swapped by mistake would still compile and show up just in
 * the questions.
 */
type Row = [mutcd: string, headword: string, explain: string, action: string, answer: string];

/** Each has its picture in `server/public/training/signs`, under its code. */
const signs = (...rows: Row[]) =>
  rows.map(([mutcd, headword, explain, action, answer_en]): Sign => {
    // The code goes into the address unchanged, hyphen included, so the file must be named exactly
    // so: 'R1-1' needs R1-1.svg.
    const image = `${fileOrigin}/training/signs/${mutcd}.svg`;
    // In the ulid the hyphen becomes an X instead of being dropped, which keeps codes such as
    // R1-11 and R11-1 apart. For 'R1-1' the padded tag ends in R1X1. The replacement covers the
    // first hyphen, and these codes have one each.
    return {
      kind: 'sign',
      ulid: itemUlid(mutcd.replace('-', 'X')),
      mutcd,
      image,
      headword,
      explain,
      action,
      answer_en,
    };
  });

export const RIGHT_OF_WAY = signs(
  [
    'R1-1',
    'Stop',
    'Eight sides and red: every vehicle stops here.',
    'Stop at the line and go when it is clear.',
    'I must come to a complete stop.',
  ],
  [
    'R1-2',
    'Yield',
    'Traffic on the other road has the right of way.',
    'Slow down and let the others pass.',
    'I must let the others go first.',
  ],
  [
    'R5-1',
    'Do not enter',
    'Traffic here comes towards you.',
    'Stay out of this road or ramp.',
    'I must not drive in here.',
  ],
);

export const LIMITS = signs(
  [
    'R2-1',
    'Speed limit',
    'The highest legal speed, in miles per hour.',
    'Keep to 55 mph or less.',
    'I must not go faster than 55.',
  ],
  [
    'R5-2',
    'No trucks',
    'This road is closed to trucks of any weight.',
    'Stay on the truck route.',
    'Trucks are not allowed on this road.',
  ],
  [
    'R12-1',
    'Weight limit',
    'The most that a vehicle may weigh with its load.',
    'Go another way if you weigh over 10 tons.',
    'My truck must not weigh over ten tons.',
  ],
);

export const WARNINGS = signs(
  [
    'W12-2',
    'Low clearance',
    'Most trailers are 13 feet 6 inches high.',
    'Turn off if your truck is higher.',
    'There is a low bridge ahead.',
  ],
  [
    'W7-1',
    'Steep hill',
    'On a long way down, brakes can overheat.',
    'Shift down before the grade begins.',
    'There is a steep downgrade ahead.',
  ],
  [
    'W10-1',
    'Railroad crossing ahead',
    'The only round yellow sign.',
    'Look and listen for a train.',
    'There are train tracks ahead.',
  ],
);

export const WORK_ZONES = signs(
  [
    'W20-1',
    'Road work ahead',
    'Orange signs mark a work zone.',
    'Slow down and watch for workers.',
    'People are working on the road ahead.',
  ],
  [
    'M4-9',
    'Detour',
    'The usual road is closed.',
    'Follow the arrow around the closure.',
    'I must follow the detour to the right.',
  ],
  [
    'W20-4',
    'One lane road ahead',
    'Both directions take turns in one lane.',
    'Be ready to stop for a flagger.',
    'Only one lane is open ahead.',
  ],
);

/**
 * Names, actions and answers should differ across all twelve signs, not just within a lesson. Any
 * two others can appear beside the right option, and an equal text would look right yet count as
 * wrong.
 */
export const SIGNS = [...RIGHT_OF_WAY, ...LIMITS, ...WARNINGS, ...WORK_ZONES];
