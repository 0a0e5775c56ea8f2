import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Part } from './form';
import { kept, type Run } from './kept';
import { invalid, notFound } from './refusal';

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

/** The one file that a form is there to bring: without it the form is refused. */
export function fileOf(form: Part[]): ReceivedFile {
  const [received] = filesNamed(form, /^file$/);
  if (!received) throw invalid({ file: ['The file field is required.'] });
  return received.file;
}

/** Keeps a file and gives the path that opens it without a token: nobody can guess it. */
export function keepFile(run: Run, file: ReceivedFile): string {
  const key = randomUUID();
  filesOf(run).set(key, file);
  return `/files/received/${key}`;
}

export const sendFile = (reply: FastifyReply, { type, bytes }: Pick<ReceivedFile, 'type' | 'bytes'>) =>
  reply.type(type).header('X-Content-Type-Options', 'nosniff').send(bytes);

export function keptFileRoutes(app: FastifyInstance, run: Run) {
  app.get<{ Params: { key: string } }>('/files/received/:key', async ({ params }, reply) => {
    const file = filesOf(run).get(params.key);
    if (!file) throw notFound();
    return sendFile(reply, file);
  });
}
