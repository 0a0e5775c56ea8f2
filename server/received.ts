import { randomUUID } from 'node:crypto';
import type { FastifyReply } from 'fastify';
import type { Part } from './form';
import { invalid } from './refusal';
import { kept, type State } from './state';

export type ReceivedFile = { name: string; type: string; bytes: Buffer };

const TYPES = ['image/jpeg', 'application/pdf'];
const LARGEST = 15 * 1024 * 1024;

const filesOf = kept(() => new Map<string, ReceivedFile>());

/** The text fields of a form by name. */
export const textsOf = (form: Part[]): Record<string, string> =>
  Object.fromEntries(form.flatMap((part) => ('value' in part ? [[part.name, part.value]] : [])));

/** The files whose field name fits, each checked the way the real server does. */
export function filesNamed(form: Part[], name: RegExp): { field: string; file: ReceivedFile }[] {
  return form.flatMap((part) => {
    if (!('file' in part) || !name.test(part.name)) return [];
    const { type, bytes } = part.file;
    const complain = (what: string) => invalid({ [part.name]: [`The ${part.name} field ${what}`] });
    if (bytes.length === 0) throw complain('is empty.');
    if (bytes.length > LARGEST) throw complain('must not be larger than 15 MB.');
    if (!TYPES.includes(type)) throw complain('must be a JPEG picture or a PDF.');
    return [{ field: part.name, file: part.file }];
  });
}

/** Keeps a file and gives the path that opens it without a token: nobody can guess it. */
export function keepFile(state: State, file: ReceivedFile): string {
  const key = randomUUID();
  filesOf(state).set(key, file);
  return `/files/received/${key}`;
}

export const findFile = (state: State, key: string) => filesOf(state).get(key);

export const sendFile = (reply: FastifyReply, { type, bytes }: ReceivedFile) =>
  reply.type(type).header('X-Content-Type-Options', 'nosniff').send(bytes);
