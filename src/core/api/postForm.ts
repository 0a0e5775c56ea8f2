import { buildForm, type FormPart } from '@/platform/network/forms';
import { authHeaders } from './address';
import { apiFetch } from './client';
import { FILES_TIMEOUT_MS } from './timeLimit';

type FormFile = { uri: string; name: string; mimeType: string };

/** One part for each value that is there; null and the empty text are left out. */
export const textParts = (values: Record<string, string | number | null>): FormPart[] =>
  Object.entries(values).flatMap(([name, value]) =>
    value === null || value === '' ? [] : [{ name, value: String(value) }],
  );

export const fileParts = (name: string, files: readonly FormFile[]): FormPart[] =>
  files.map((file) => ({ name, file }));

/**
 * Sends a form with files at once, without the outbox. A 401 fails like any other refusal and doesn't sign the user
 * out, which would close the form. With a key, another try after a lost answer doesn't create the record twice.
 */
export async function postForm(path: string, parts: FormPart[], idempotencyKey?: string): Promise<void> {
  const form = await buildForm(parts);
  const headers = { ...authHeaders(), ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }) };
  await apiFetch(path, { form, headers, auth: false, timeoutMs: FILES_TIMEOUT_MS });
}
