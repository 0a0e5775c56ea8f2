/*
 * Serves the training endpoints under one path prefix: catalogue, lessons, saved progress, review,
 * exam, glossary and attempts. Each handler resolves the signed-in person first, then reads query
 * or body through field readers that throw a refusal on bad input, so the learner record is
 * touched with checked values. That record, kept per person, is the state the handlers share:
 * saved places and recorded attempts change it, and the catalogue, lesson and review answers are
 * computed from it. Both lesson routes pass through the same gate, which turns away unknown and
 * locked lessons.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import type { TrainingAttempt } from '@/outbox/payloads';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, flag, oneOf, optional, readFields, text, whole } from '../http/fields';
import { forbidden, invalid, notFound } from '../http/refusal';
import type { OfOne } from '../http/rows';
import { sendSample } from '../http/sampleAnswer';
import { continueOf, coursesOf, GLOSSARY } from './catalog';
import { findLesson } from './courses';
import { examExercises, exercisesOf, firstQuestionsOn } from './exercises';
import { dueItemsOf, learnerOf, recordAttempt, savePlace, statsOf, statusOf } from './learner';

const TRAINING = '/api/v1/training';

/**
 * A missing lang becomes 'en' before it is checked, so handlers can echo it without a fallback;
 * kind and restart may stay absent.
 */
const readQuery = ({ query }: FastifyRequest) =>
  readFields(query, {
    lang: (value) => oneOf('en', 'es', 'ru', 'uk')(value ?? 'en'),
    kind: optional(oneOf('term', 'sign', 'dialogue')),
    restart: optional(oneOf('1')),
  });

/**
 * An empty array passes. recordAttempt allows for that by dividing by one instead of zero, which
 * gives an accuracy of 0.
 */
function readAnswers(answers: unknown) {
  if (!Array.isArray(answers)) throw invalid({ answers: ['The answers field is required.'] });
  return answers.map((answer) =>
    readFields(answer, { item_ulid: (value) => clearable(text())(value) ?? '', exercise_type: text(), correct: flag }),
  );
}

function readAttempt(body: unknown): TrainingAttempt {
  const attempt = readFields(body, {
    client_attempt_id: text(),
    mode: oneOf('lesson', 'review', 'exam'),
    // An absent lesson becomes null, so a review or an exam can be recorded without naming one.
    lesson_ulid: (value) => clearable(text())(value) ?? null,
    started_at: text(),
    finished_at: text(),
    answers: readAnswers,
  });
  // recordAttempt turns finished_at into a day number that keys the XP map. An unreadable time
  // would store NaN there, and the streak count in statsOf would never end, because NaN minus one
  // is NaN again and a Map does find a NaN key.
  for (const field of ['started_at', 'finished_at'] as const) {
    if (Number.isNaN(Date.parse(attempt[field]))) throw invalid({ [field]: ['This is not a time.'] });
  }
  // Just the presence of a ulid is required here. One that matches no lesson still goes through,
  // and recordAttempt gives it 0 XP.
  if (attempt.mode === 'lesson' && !attempt.lesson_ulid) throw invalid({ lesson_ulid: ['Name the lesson.'] });
  return attempt;
}

/** The academy: its courses, and each person's places, XP and streak. */
export function academyRoutes(app: FastifyInstance, { state }: RouteContext) {
  const learnerIn = (request: FastifyRequest) => learnerOf(state, signedIn(state, request));
  // The lookup has to come before the status check, which reads the lesson's ulid. A completed
  // lesson is never locked, so it can be opened again.
  const openLesson = (request: FastifyRequest<OfOne>) => {
    const learner = learnerIn(request);
    const lesson = findLesson(request.params.ulid);
    if (!lesson) throw notFound();
    if (statusOf(learner, lesson) === 'locked') throw forbidden('Finish the previous lesson first.');
    return { learner, lesson };
  };

  app.get(`${TRAINING}/catalog`, async (request, reply) => {
    const learner = learnerIn(request);
    const data = { stats: statsOf(learner), continue: continueOf(learner), courses: coursesOf(learner) };
    return sendSample(request, reply, { data: { lang: readQuery(request).lang, ...data } });
  });

  app.get<OfOne>(`${TRAINING}/lessons/:ulid`, async (request, reply) => {
    const { learner, lesson } = openLesson(request);
    const { ulid, key, title, xp_reward, unit, course } = lesson;
    const { lang, restart } = readQuery(request);
    // A restart hides the saved place from this answer but does not delete it; it stays until
    // progress is saved again or the lesson is completed. A saved position still fits on a later
    // read because the exercises keep their order and just their options are shuffled.
    const data = {
      ulid,
      key,
      title,
      xp_reward,
      lang,
      unit_title: unit.title,
      unit_image: unit.image,
      course: { ulid: course.ulid, key: course.key, title: course.title },
      exercises: exercisesOf(lesson.items),
      resume: restart ? null : (learner.places.get(ulid) ?? null),
    };
    return sendSample(request, reply, { data });
  });

  app.put<OfOne>(`${TRAINING}/lessons/:ulid/progress`, async (request, reply) => {
    const { learner, lesson } = openLesson(request);
    const { position, answers } = readFields(request.body, { position: whole(), answers: readAnswers });
    // A position equal to the count is accepted and stands for 100 percent. In a lesson of three
    // terms, which has 9 exercises, 9 passes and 10 is refused.
    if (position > lesson.exerciseCount)
      throw invalid({ position: ['The position lies beyond the end of the lesson.'] });
    savePlace(learner, lesson.ulid, position, answers);
    return reply.code(204).send();
  });

  app.get(`${TRAINING}/review`, async (request, reply) => {
    // One question is built per due item, so the length of this list is also the number due and
    // agrees with review_due in the stats.
    const exercises = firstQuestionsOn(dueItemsOf(learnerIn(request)));
    const data = { lang: readQuery(request).lang, due_count: exercises.length, exercises };
    return sendSample(request, reply, { data });
  });

  app.get(`${TRAINING}/elp-test`, async (request, reply) => {
    // No learner is looked up, since the exam questions do not depend on what the person has
    // studied.
    signedIn(state, request);
    const data = { lang: readQuery(request).lang, pass_percent: 80, exercises: examExercises() };
    return sendSample(request, reply, { data });
  });

  app.get(`${TRAINING}/glossary`, async (request, reply) => {
    signedIn(state, request);
    const { kind } = readQuery(request);
    return sendSample(request, reply, { data: GLOSSARY.filter((entry) => !kind || entry.kind === kind) });
  });

  app.post(`${TRAINING}/attempts`, async (request) => {
    const learner = learnerIn(request);
    const attempts = isRecord(request.body) ? request.body.attempts : undefined;
    if (!Array.isArray(attempts) || attempts.length === 0) throw invalid({ attempts: ['Send at least one attempt.'] });
    // The first map reads the whole batch before the second records anything, so one malformed
    // attempt refuses the request with no XP given. Merging the two would leave the attempts
    // before the bad one recorded.
    const results = attempts.map(readAttempt).map((attempt) => ({
      client_attempt_id: attempt.client_attempt_id,
      xp_awarded: recordAttempt(learner, attempt),
    }));
    // Read after the batch is recorded, so the totals already include it.
    return { data: { results, stats: statsOf(learner) } };
  });
}
