import { useEffect, useState } from 'react';

/** A form that the phone keeps. Only a change is written, so the defaults after a failed read never replace it. */
export function useStoredForm<Form extends object>(load: () => Form, save: (form: Form) => void) {
  const [opened] = useState(load);
  const [form, setForm] = useState(opened);
  useEffect(() => {
    if (form !== opened) save(form);
  }, [form, opened, save]);
  const change = (changes: Partial<Form> | ((current: Form) => Partial<Form>)) =>
    setForm((current) => ({ ...current, ...(typeof changes === 'function' ? changes(current) : changes) }));
  return [form, change] as const;
}
