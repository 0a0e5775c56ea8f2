/** What the server would send as JSON; a member that is undefined is left out. */
export type Json = string | number | boolean | null | readonly Json[] | { readonly [member: string]: Json | undefined };

/** A list as the server pages it; the sample lists fit on one page. */
export const page = <T extends Json>(data: readonly T[]) => ({ data, next_cursor: null, prev_cursor: null });

export const wrapped = <T extends Json>(data: T) => ({ data });

/** The path segment that follows `folder`, such as the id in "/driver/loads/CL1?x=1". */
export const idAfter = (folder: string, path: string): string => path.split(`${folder}/`)[1]?.split(/[/?]/)[0] ?? '';

export const queryOf = (path: string) => new URLSearchParams(path.split('?').slice(1).join('?'));

/** The record under an id that came with the request; names that every object inherits are no records. */
export const entryOf = <T>(records: Readonly<Record<string, T>>, id: string): T | undefined =>
  Object.hasOwn(records, id) ? records[id] : undefined;

export type Body = Readonly<Record<string, Json>>;

export const membersOf = (body: unknown): Body =>
  typeof body === 'object' && body !== null && !Array.isArray(body) ? (body as Body) : {};
