import { useExplainInDialog } from '@/core/form/useExplainInDialog';
import { useForm } from '@/core/form/useForm';
import { useIsUpdatingResume, useUpdateResume } from '../resume';

/** The texts of a card with its own Save: all go out together, trimmed, and null where they are empty. */
export function useStoredTexts<Name extends string>(stored: Record<Name, string>) {
  const { mutateAsync: update } = useUpdateResume();
  const isSaving = useIsUpdatingResume();
  const names = Object.keys(stored) as Name[];
  const differs = (texts: Record<Name, string>) => names.some((name) => texts[name] !== stored[name]);
  const form = useForm<Record<Name, string>>({
    initial: stored,
    isComplete: differs,
    send: async (texts) => {
      await update(Object.fromEntries(names.map((name) => [name, texts[name].trim() || null])));
      // Where only blanks were added, nothing stored changes that would start the card over.
      if (names.every((name) => texts[name].trim() === stored[name])) form.set(stored);
    },
    explain: useExplainInDialog(names),
  });
  return { ...form, isChanged: differs(form.values), isSaving };
}
