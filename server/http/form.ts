import type { FastifyRequest } from 'fastify';
import { Refusal } from './refusal';

/** One part of a multipart body: a text field, or a file with its bytes. */
export type Part =
  { name: string; value: string } | { name: string; file: { name: string; type: string; bytes: Buffer } };

declare module 'fastify' {
  interface FastifyRequest {
    /** The parts of a multipart body in the order in which they came; empty for other bodies. */
    form: Part[];
  }
}

async function readParts(request: FastifyRequest): Promise<Part[]> {
  const parts: Part[] = [];
  for await (const part of request.parts()) {
    parts.push(
      part.type === 'file'
        ? { name: part.fieldname, file: { name: part.filename, type: part.mimetype, bytes: await part.toBuffer() } }
        : { name: part.fieldname, value: String(part.value) },
    );
  }
  return parts;
}

export async function readForm(request: FastifyRequest): Promise<Part[]> {
  if (!request.isMultipart()) return [];
  try {
    return await readParts(request);
  } catch (error) {
    // What is too large says so itself; anything else is a form that broke off or is none.
    if (error instanceof Error && 'statusCode' in error) throw error;
    throw new Refusal(400, 'The form is incomplete.');
  }
}

export const formFile = (form: Part[], name: string) =>
  form.flatMap((part) => ('file' in part && part.name === name ? [part.file] : []))[0];
