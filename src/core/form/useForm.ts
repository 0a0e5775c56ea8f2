import { useCallback, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { withTimeLimit } from '@/platform/timeLimit';
import { explainFailure, type FormErrors, showFailedWrite } from './failures';
import { useUnsavedWork } from './unsavedWork';
import { useLateFailure } from './useLateFailure';

type NameOf<Values> = keyof Values & string;
type TextName<Values> = { [Name in NameOf<Values>]: Values[Name] extends string | null ? Name : never }[NameOf<Values>];
type ErrorsOf<Values> = FormErrors<NameOf<Values>>;

/** How long somebody may look for a photo, and the phone fetch it. */
const ARRIVAL_MS = 5 * 60_000;

type FormOptions<Values> = {
  initial: Values;
  /** Whether the form can be sent. */
  isComplete?: (values: Values) => boolean;
  /** What the form itself finds wrong when it is to be sent; then it isn't. */
  check?: (values: Values) => ErrorsOf<Values> | undefined;
  send: (values: Values) => Promise<unknown>;
  /** Names the form in a failure that comes when it is out of sight. Not for one that only the outbox sends. */
  title?: string | undefined;
  /** Those that can show the server's words, where not all can. */
  fields?: NameOf<Values>[];
  /** The title of the dialog that shows what no field is to blame for. Without one, `errors.banner` has the text. */
  dialog?: TextKey;
  /** The texts for a failure, where the server's own words under its fields won't do. */
  explain?: (failure: unknown, values: Values) => ErrorsOf<Values>;
};

/**
 * A form: what is typed, what is wrong with it, and one request per press.
 *
 *     const form = useForm({ initial: { name: '', phone: '' }, send: saveContact });
 *
 *     <TextField label={t('contact.name')} {...form.field('name', 'phone')} />
 *     <TextField label={t('contact.phone')} {...form.field('phone')} />
 *     <FormError text={form.errors.banner} />
 *     <Button label={t('common.save')} onPress={form.submit} loading={form.isBusy} disabled={!form.canSend} />
 *
 * What was typed stays after a failure, and an error stays until the next attempt.
 */
export function useForm<Values extends object>(options: FormOptions<Values>) {
  const { isComplete, check, send, dialog, explain } = options;
  const { t } = useTexts();
  const sayIfLeft = useLateFailure(options.title ?? t('common.error'));
  const [initial] = useState(options.initial);
  const [values, setValues] = useState(initial);
  const [errors, setErrors] = useState<ErrorsOf<Values>>({});
  const [isBusy, setIsBusy] = useState(false);
  const inputs = useRef(new Map<string, TextInput | null>());
  useUnsavedWork(Object.keys(initial).some((name) => values[name as keyof Values] !== initial[name as keyof Values]));

  // Never changes, so that an effect which fills in a value runs once.
  const set = useCallback((changes: Partial<Values> | ((current: Values) => Partial<Values>)) => {
    setValues((current) => ({ ...current, ...(typeof changes === 'function' ? changes(current) : changes) }));
  }, []);

  // A long form's button lies a screen below its first fields: what is wrong comes into view.
  useEffect(() => {
    const wrong = Object.entries(errors).find(([name, text]) => text && inputs.current.has(name));
    if (wrong) inputs.current.get(wrong[0])?.focus();
  }, [errors]);

  /** False also while the sheet around the form is closed. */
  const hasInputs = () => [...inputs.current.values()].some((input) => input !== null);

  function show(failure: unknown, isHidden: boolean) {
    const fields = options.fields ?? (Object.keys(values) as NameOf<Values>[]);
    const found = explain ? explain(failure, values) : explainFailure(failure, fields, t);
    const text = Object.values<string | undefined>(found).find(Boolean);
    if (text && sayIfLeft(failure, text, isHidden)) return;
    if (!dialog || !found.banner) return setErrors(found);
    showFailedWrite(dialog, failure, found.banner === t('common.error') ? undefined : found.banner);
    setErrors({ ...found, banner: undefined });
  }

  /** Runs any request of the form's, one at a time, and shows what becomes of it. */
  const attempt = useOneAtATime(async (action: () => Promise<unknown>) => {
    const hadInputs = hasInputs();
    setIsBusy(true);
    setErrors({});
    try {
      await action();
    } catch (failure) {
      show(failure, hadInputs && !hasInputs());
    }
    setIsBusy(false);
  });

  const [arriving, setArriving] = useState(0);
  /** For a photo or file that was chosen and may take its time to arrive: the form isn't sent without it. */
  const waitFor = <Answer>(arrival: Promise<Answer>): Promise<Answer> => {
    setArriving((count) => count + 1);
    // Some pickers never answer, and what was typed must not be lost with them.
    void withTimeLimit(arrival, ARRIVAL_MS).then(() => setArriving((count) => count - 1));
    return arrival;
  };

  const canSend = !isBusy && arriving === 0 && (isComplete?.(values) ?? true);

  function submit() {
    if (!canSend) return;
    const found = check?.(values);
    if (found) setErrors(found);
    else attempt(() => send(values));
  }

  /** For a `TextField`. The keyboard's return key leads to the `next` field; without one it sends the form. */
  const field = (name: TextName<Values>, next?: TextName<Values>) => ({
    value: String(values[name] ?? ''),
    onChangeText: (text: string) => set({ [name]: text } as Partial<Values>),
    error: errors[name],
    readOnly: isBusy,
    ref: (input: TextInput | null) => void inputs.current.set(name, input),
    ...(next
      ? {
          returnKeyType: 'next' as const,
          submitBehavior: 'submit' as const,
          onSubmitEditing: () => inputs.current.get(next)?.focus(),
        }
      : { returnKeyType: 'go' as const, onSubmitEditing: submit }),
  });

  return { values, set, field, errors, setErrors, isBusy, canSend, waitFor, submit, attempt };
}
