/*
 * Hooks through which the screens read academy data, with the query keys that they share. Each
 * hook takes the language from `useAcademyLang` and puts it both in its key and in its request, so
 * a change of language loads anew instead of showing texts in the old one. Lessons pass one more
 * step, which removes a saved place that a finished run has made obsolete.
 */
import { useQuery } from '@tanstack/react-query';
import { type AppLanguage, isAppLanguage, useTexts } from '@/i18n/i18n';
import { offlineQueue } from '@/outbox/offlineQueue';
import { fetchCatalog, fetchElpTest, fetchGlossary, fetchLesson, fetchReview, forgetKeptPlace } from './api';
import type { AcademyLesson, GlossaryKind } from './records';

/**
 * Every key begins with `academy`, so invalidating `all` after a saved attempt reaches them all by
 * prefix.
 */
export const academyKeys = {
  all: ['academy'] as const,
  catalog: (lang: AppLanguage) => ['academy', 'catalog', lang] as const,
  lesson: (ulid: string, lang: AppLanguage) => ['academy', 'lesson', ulid, lang] as const,
  review: (lang: AppLanguage) => ['academy', 'review', lang] as const,
  glossary: (lang: AppLanguage) => ['academy', 'glossary', lang] as const,
};

/** The language in which English is explained. */
export function useAcademyLang(): AppLanguage {
  // Cuts a regional tag to its first two letters, so `en-US` becomes `en`. What the app has no
  // texts for falls back to English.
  const lang = useTexts().language.slice(0, 2);
  return isAppLanguage(lang) ? lang : 'en';
}

/** A set of exercises doesn't age while it is played, and every opening asks for a new one. */
const FOR_ONE_RUN = { staleTime: Number.POSITIVE_INFINITY, gcTime: 0 };

export function useAcademyCatalog() {
  const lang = useAcademyLang();
  return useQuery({ queryKey: academyKeys.catalog(lang), queryFn: ({ signal }) => fetchCatalog(lang, signal) });
}

/** Until a queued attempt arrives, the server still names the place where that run was last saved. */
function dropFinishedPlace(ulid: string, lesson: AcademyLesson): AcademyLesson {
  // A refused attempt will not move the server's place, so it gives no reason to drop that place.
  const items = offlineQueue.getItems().filter(({ state }) => state !== 'refused');
  if (!items.some((item) => item.kind === 'training_attempt' && item.payload.lesson_ulid === ulid)) return lesson;
  // The fetch has just kept the answer with its old place. Without this, a later read without
  // signal could bring that place back once the attempt has left the queue.
  forgetKeptPlace(ulid);
  return { ...lesson, resume: null };
}

export function useAcademyLesson(ulid: string, { restart = false } = {}) {
  const lang = useAcademyLang();
  return useQuery({
    queryKey: [...academyKeys.lesson(ulid, lang), restart ? 'restart' : 'resume'],
    // Looks at the queue after the fetch, so a kept copy is corrected as well as a fresh answer.
    queryFn: async ({ signal }) => dropFinishedPlace(ulid, await fetchLesson(ulid, lang, signal, restart)),
    enabled: ulid !== '',
    ...FOR_ONE_RUN,
  });
}

export function useAcademyReview() {
  const lang = useAcademyLang();
  return useQuery({
    queryKey: academyKeys.review(lang),
    queryFn: ({ signal }) => fetchReview(lang, signal),
    ...FOR_ONE_RUN,
  });
}

export function useGlossary(kind?: GlossaryKind) {
  const lang = useAcademyLang();
  // Without a kind the key stays at its stem, and with `sign` it gains that as a last part, so the
  // lists don't overwrite each other. They count as fresh for ten minutes.
  return useQuery({
    queryKey: [...academyKeys.glossary(lang), ...(kind ? [kind] : [])],
    queryFn: ({ signal }) => fetchGlossary(lang, signal, kind),
    staleTime: 600_000,
  });
}

export function useElpTest() {
  const lang = useAcademyLang();
  return useQuery({
    queryKey: [...academyKeys.all, 'elp-test', lang],
    // A new test is asked for on each opening and has no kept copy, so it can't be opened without
    // signal.
    queryFn: ({ signal }) => fetchElpTest(lang, signal),
    ...FOR_ONE_RUN,
  });
}
