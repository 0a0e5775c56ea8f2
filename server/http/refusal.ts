/** Thrown by a route to answer with an error; the server turns it into the answer. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly details: { code?: string; errors?: Record<string, string[]> } = {},
    readonly headers: Record<string, string> = {},
  ) {
    super(message);
  }
}

export const unauthenticated = (message = 'Unauthenticated.') => new Refusal(401, message);
export const forbidden = (message = '') => new Refusal(403, message);
export const notFound = (message = 'Not found.') => new Refusal(404, message);
export const invalid = (errors: Record<string, string[]>) =>
  new Refusal(422, Object.values(errors)[0]?.[0] ?? 'The given data was invalid.', { errors });
/** A refusal that the app tells apart by its code, such as a missing second factor. */
export const refused = (code: string, message: string, status = 422) => new Refusal(status, message, { code });
export const tooMany = (seconds: number) =>
  new Refusal(429, 'Too many attempts. Please wait and try again.', {}, { 'Retry-After': String(seconds) });
