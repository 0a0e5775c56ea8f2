import type { FormPart } from '@/platform/network/forms';

type FormFile = { uri: string; name: string; mimeType: string };

/** One part for each value that is there; null and the empty text are left out. */
export const textParts = (values: Record<string, string | number | null>): FormPart[] =>
  Object.entries(values).flatMap(([name, value]) =>
    value === null || value === '' ? [] : [{ name, value: String(value) }],
  );

export const fileParts = (name: string, files: readonly FormFile[]): FormPart[] =>
  files.map((file) => ({ name, file }));
