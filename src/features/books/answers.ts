import { apiErrorFromResponse } from '@/core/api/errors';
import { isRecord } from '@/core/api/json';

/** An answer with none of these members isn't the record that was asked for, and must not be drawn as one. */
export function holding<Answer>(answer: unknown, ...members: (keyof Answer & string)[]): Answer {
  if (!isRecord(answer) || !members.some((member) => member in answer)) throw apiErrorFromResponse(500);
  return answer as Answer;
}
