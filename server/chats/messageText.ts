import { readFields, text } from '../http/fields';

/** The text of a message, of either kind of chat. */
export const readMessage = (body: unknown): string =>
  readFields(body, { body: text({ max: 4000, pattern: /\S/ }) }).body;
