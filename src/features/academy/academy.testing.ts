import type { Exercise } from './data/records';

export const TRAINING = '/api/v1/training';

export const answerWith = (data: unknown) => ({ body: { data } });

export const card = (headword: string): Exercise => ({ item_ulid: headword, card: { headword } });

/** Its options are "yes", which is right, and "no". */
export const question = (name: string, more: Exercise = {}): Exercise => ({
  type: 'choose_term',
  item_ulid: name,
  prompt: { text: name },
  options: [
    { id: 'yes', text: `Right for ${name}` },
    { id: 'no', text: `Wrong for ${name}` },
  ],
  correct_option: 'yes',
  ...more,
});

/** The tiles have the ids t0, t1 and so on. */
export const sentence = (correct: string, tiles: string): Exercise => ({
  type: 'build_sentence',
  item_ulid: 'sentence',
  options: tiles.split(' ').map((text, index) => ({ id: `t${index}`, text })),
  correct_option: correct,
});
