import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { useIsUpdatingResume, useResume, useUpdateResume } from '../resume';

type Text = 'headline' | 'home_city' | 'home_state' | 'about' | 'usdot_number' | 'mc_number';

/**
 * The texts of a card with its own Save: all go out together, trimmed, and null where they are empty. A field that
 * isn't changed, null in the form, shows the record as it was last read.
 */
export function useStoredTexts<Name extends Text>(...names: Name[]) {
  const { t } = useTexts();
  const { data: resume } = useResume();
  const { mutateAsync: update } = useUpdateResume();
  const isSaving = useIsUpdatingResume();
  const each = <Value>(of: (name: Name) => Value) =>
    Object.fromEntries(names.map((name) => [name, of(name)])) as Record<Name, Value>;
  const stored = each((name) => resume?.[name] ?? '');
  const unchanged = each((): string | null => null);
  const isChanged = (typed: typeof unchanged) => names.some((name) => typed[name] !== null);
  const form = useForm({
    initial: unchanged,
    isComplete: isChanged,
    send: async (typed) => {
      await update(each((name) => (typed[name] ?? stored[name]).trim() || null));
      form.set(unchanged);
    },
    title: t('resume.title'),
    dialog: 'common.error',
  });
  const type = (name: Name, text: string) =>
    form.set({ [name]: text === stored[name] ? null : text } as Partial<typeof unchanged>);
  const field = (...[name, next]: Parameters<typeof form.field>) => ({
    ...form.field(name, next),
    value: form.values[name] ?? stored[name],
    onChangeText: (text: string) => type(name, text),
  });
  return { type, submit: form.submit, field, isChanged: isChanged(form.values), isSaving };
}
