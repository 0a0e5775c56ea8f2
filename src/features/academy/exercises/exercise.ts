import { type Translate, textOr } from '@/i18n/i18n';
import type { Exercise, ExerciseFeedback, ExerciseType } from '../data/records';

export const typeOf = (exercise: Exercise): ExerciseType => exercise.type ?? 'card';

export const idOf = (exercise: Exercise): string => exercise.id ?? `${exercise.item_ulid ?? ''}.${typeOf(exercise)}`;

/** The right answer as the learner reads it. */
export function rightAnswer({ type, options, correct_option }: Exercise): string {
  if (type === 'build_sentence') return correct_option ?? '';
  return options?.find(({ id }) => id === correct_option)?.text ?? '';
}

export const speakerLabel = (speaker: string | null | undefined, t: Translate): string | null =>
  speaker ? textOr(`academy.speaker.${speaker.replace(/\s+/g, '_')}`, speaker, t) : null;

/** Nothing when it would only repeat the headword. */
export const ownTranslation = ({ headword, translation }: ExerciseFeedback): string | null =>
  translation && translation.toLowerCase() !== headword?.toLowerCase() ? translation : null;

const plain = (sentence: string) =>
  sentence
    .toLowerCase()
    .replace(/[‘’ʼ]/g, "'")
    .replace(/[^\p{L}\p{N}' ]/gu, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Capitals, punctuation and the shape of an apostrophe make no difference. */
export const isSameSentence = (one: string, other: string): boolean => plain(one) === plain(other);
