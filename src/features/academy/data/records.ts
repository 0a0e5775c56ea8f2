import type { TrainingAttempt } from '@/outbox/payloads';

/** The server may leave any member of an academy record out, or send it as null. */
type Sent<Members> = { [Name in keyof Members]?: Members[Name] | null };

export type AcademyCatalog = Sent<{
  lang: string;
  stats: AcademyStats;
  /** Null says that no lesson is left. When it is absent, the app finds the next lesson itself. */
  continue: AcademyContinue;
  courses: AcademyCourse[];
}>;

export type AcademyStats = Sent<{
  xp_total: number;
  xp_today: number;
  daily_goal_xp: number;
  streak_days: number;
  streak_best: number;
  streak_today: boolean;
  lessons_completed: number;
  items_learned: number;
  review_due: number;
  /** The best mock exam in percent. */
  elp_best: number;
}>;

export type AcademyContinue = Sent<{
  state: 'resume' | 'next';
  lesson_ulid: string;
  lesson_key: string;
  lesson_title: string;
  course_key: string;
  course_title: string;
  unit_title: string;
  image: string;
  progress_percent: number;
  minutes: number;
  xp_reward: number;
}>;

export type AcademyCourse = Sent<{
  ulid: string;
  key: string;
  track: string;
  title: string;
  description: string;
  lessons_total: number;
  lessons_completed: number;
  units: AcademyUnit[];
}>;

export type AcademyUnit = Sent<{ ulid: string; key: string; title: string; lessons: AcademyLessonSummary[] }>;

export type AcademyLessonSummary = Sent<{
  ulid: string;
  key: string;
  title: string;
  status: 'locked' | 'available' | 'completed';
  items_count: number;
  xp_reward: number;
  best_accuracy: number;
  progress_percent: number;
  minutes: number;
}>;

export type AcademyLesson = Sent<{
  ulid: string;
  key: string;
  title: string;
  unit_title: string;
  unit_image: string;
  course: Pick<AcademyCourse, 'ulid' | 'key' | 'title'>;
  xp_reward: number;
  lang: string;
  exercises: Exercise[];
  resume: LessonResume;
}>;

/** The saved place of a lesson that was left midway. */
export type LessonResume = Sent<{ position: number; answers: AttemptAnswer[]; started_at: string }>;

export type AttemptAnswer = TrainingAttempt['answers'][number];

export type ExerciseType =
  | 'card'
  | 'choose_translation'
  | 'choose_term'
  | 'listen_choose'
  | 'dialogue_listen'
  | 'dialogue_reply'
  | 'build_sentence'
  | 'sign_name'
  | 'sign_action'
  | 'sign_answer'
  | 'rule_question';

export type Exercise = Sent<{
  id: string;
  type: ExerciseType;
  item_ulid: string;
  prompt: ExercisePrompt;
  /** The choices, or the word tiles of a sentence to build. */
  options: ExerciseOption[];
  /** The id of the right option, or the right sentence itself. */
  correct_option: string;
  card: ExerciseCard;
  feedback: ExerciseFeedback;
}>;

type Texts<Name extends string> = Sent<Record<Name, string>>;

/** `sub` is a second line; in a dialogue it names the speaker, and over a sentence to build it is the hint. */
export type ExercisePrompt = Texts<'text' | 'sub' | 'speak' | 'image'>;

export type ExerciseOption = Texts<'id' | 'text' | 'sub' | 'speak'>;

/** A member ending in `_en` is English, and its twin without the ending is in the learner's language. */
export type ExerciseCard = ExerciseFeedback &
  Texts<'ipa' | 'part' | 'mutcd' | 'image' | 'action' | 'speaker'> &
  Texts<'example_en' | 'example' | 'answer_en' | 'answer' | 'reply_en' | 'reply'>;

export type ExerciseFeedback = Texts<'headword' | 'translation' | 'explain'>;

export type AcademyReviewSet = Sent<{ lang: string; due_count: number; exercises: Exercise[] }>;

export type GlossaryKind = 'term' | 'sign' | 'dialogue';

export type GlossaryEntry = Sent<{ ulid: string; kind: GlossaryKind; course_key: string }> &
  ExerciseFeedback &
  Texts<'ipa' | 'part' | 'image' | 'example_en' | 'answer_en' | 'answer'>;

export type ElpTest = Sent<{ lang: string; pass_percent: number; exercises: Exercise[] }>;

export type AttemptsResult = Sent<{
  results: Sent<{ client_attempt_id: string; xp_awarded: number }>[];
  stats: AcademyStats;
}>;
