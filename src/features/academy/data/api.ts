/*
 * Requests of the academy to the training endpoints, one function for each. Catalogue, lessons and
 * glossary are read through `cachedGet`, which falls back to a kept copy when no answer comes,
 * while the review set and the mock test need the network every time. The language goes into the
 * query of each read, and with it into the key of a kept copy.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchData, fetchRecordOrNone, fetchRows } from '@/core/api/records';
import type { AppLanguage } from '@/i18n/i18n';
import type { TrainingAttempt } from '@/outbox/payloads';
import { amendCopies, cachedGet } from './keptCopies';
import type {
  AcademyCatalog,
  AcademyLesson,
  AcademyReviewSet,
  AttemptAnswer,
  AttemptsResult,
  ElpTest,
  GlossaryEntry,
  GlossaryKind,
} from './records';

const TRAINING = '/api/v1/training';

/**
 * Holds no query, because it is also the stem by which `forgetKeptPlace` finds a lesson's copies
 * in every language.
 */
const lessonPath = (ulid: string) => TRAINING + apiPath`/lessons/${ulid}`;

export const fetchCatalog = (lang: AppLanguage, signal?: AbortSignal) =>
  cachedGet<AcademyCatalog>(`${TRAINING}/catalog${query({ lang })}`, signal);

/**
 * Restarting changes the query, so such a read has its own copy and can't fall back on that of a
 * resumed lesson.
 */
export const fetchLesson = async (ulid: string, lang: AppLanguage, signal?: AbortSignal, restart = false) =>
  cachedGet<AcademyLesson>(lessonPath(ulid) + query({ lang, restart: restart ? 1 : null }), signal);

/** From now on the lesson's kept copies begin at its first exercise. */
export const forgetKeptPlace = (ulid: string) => amendCopies(lessonPath(ulid), { resume: null });

export async function putLessonProgress(ulid: string, position: number, answers: AttemptAnswer[]): Promise<void> {
  await apiFetch(`${lessonPath(ulid)}/progress`, { method: 'PUT', json: { position, answers } });
}

/** The key is that of the attempt's entry in the outbox, which repeats what gets no answer. */
export async function postAttempt(attempt: TrainingAttempt, repeatKey: string): Promise<AttemptsResult> {
  const request = { json: { attempts: [attempt] }, repeatKey };
  // An answer without a record becomes an empty result, which `submitAttempt` can take apart: it
  // then reports 0 XP and no stats.
  return (await fetchRecordOrNone<AttemptsResult>(`${TRAINING}/attempts`, request)) ?? {};
}

export const fetchReview = (lang: AppLanguage, signal?: AbortSignal) =>
  fetchData<AcademyReviewSet>(`${TRAINING}/review${query({ lang })}`, { signal });

/**
 * Takes `fetchRows` in place of the default reader, as the answer is a list. Each kind is kept
 * apart from the whole glossary.
 */
export const fetchGlossary = (lang: AppLanguage, signal?: AbortSignal, kind?: GlossaryKind) =>
  cachedGet<GlossaryEntry[]>(`${TRAINING}/glossary${query({ lang, kind })}`, signal, fetchRows);

export const fetchElpTest = (lang: AppLanguage, signal?: AbortSignal) =>
  fetchData<ElpTest>(`${TRAINING}/elp-test${query({ lang })}`, { signal });
