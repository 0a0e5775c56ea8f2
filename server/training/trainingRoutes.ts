/*
 * Checks a batch of played attempts and then lets the sample records answer it. The checks run for
 * their refusals alone: `demoRespond` gets the body as it came, and no attempt is stored here.
 */
import type { FastifyInstance } from 'fastify';
import { demoRespond } from '@/demo/respond';
import { signedIn } from '../accounts/signedIn';
import type { RouteContext } from '../accounts/state';
import { flag, isRecord, oneOf, optional, readFields, text } from '../http/fields';
import { invalid } from '../http/refusal';

const readAnswer = (answer: unknown) => readFields(answer, { item_ulid: text(), exercise_type: text(), correct: flag });

/** Played lessons, reviews and exams of the academy. */
export function trainingRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.post('/api/v1/training/attempts', async (request) => {
    signedIn(state, request);
    const attempts = isRecord(request.body) ? request.body.attempts : undefined;
    if (!Array.isArray(attempts) || attempts.length === 0) throw invalid({ attempts: ['Send at least one attempt.'] });
    for (const attempt of attempts) {
      readFields(attempt, {
        client_attempt_id: text(),
        mode: oneOf('lesson', 'review', 'exam'),
        // A null lesson is turned into undefined first, so that it counts as left out.
        lesson_ulid: (value) => optional(text())(value ?? undefined),
        started_at: text(),
        finished_at: text(),
      });
      if (!Array.isArray(attempt.answers)) throw invalid({ answers: ['The answers field is required.'] });
      attempt.answers.forEach(readAnswer);
    }
    // Reached only when every attempt and each of its answers has passed, so a single bad one
    // refuses the whole batch.
    return demoRespond(request.url, request.method, request.body);
  });
}
