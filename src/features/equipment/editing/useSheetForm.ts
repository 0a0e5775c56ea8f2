import { useRef, useState } from 'react';
import { explainFailure, type FormErrors } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { isUnchanged } from './typedFields';

type SheetFormOptions<Values> = {
  title: string;
  /** Under the names of the server's fields, so that a refusal finds its own. */
  initial: Values;
  check: (values: Values) => FormErrors<keyof Values & string> | undefined;
  save: (values: Values) => Promise<unknown>;
  remove?: (() => Promise<unknown>) | undefined;
  onClosed: () => void;
};

/**
 * The form in a `CostSheet`, which saves by closing. Looking changes nothing: without a change nothing is sent. The
 * sheet stays until the server has answered, and after a failure the user may also discard what was typed.
 */
export function useSheetForm<Values extends object>({ check, save, remove, ...options }: SheetFormOptions<Values>) {
  const { t } = useTexts();
  const [initial] = useState(options.initial);
  const [hasFailed, setHasFailed] = useState(false);
  const close = useWhileMounted(options.onClosed);
  const isClosing = useRef(false);
  /** Once something was sent, going back to the first values is a change too. */
  const hasSent = useRef(false);
  const fields = Object.keys(initial) as (keyof Values & string)[];
  const isChanged = (values: Values) => hasSent.current || !isUnchanged(values, initial);
  /** Saves may be under way together and be answered in any order: what the latest one has brought stands. */
  const begun = useRef(0);
  const answered = useRef(0);
  /** For errors that "Done" has brought: no answer to an earlier save may take them away. */
  const outdateSaves = () => {
    begun.current += 1;
    answered.current = begun.current;
  };

  async function closeAfter(write: () => Promise<unknown> | undefined) {
    isClosing.current = true;
    await write();
    close();
  }

  const form = useForm<Values>({
    initial,
    check: (values) => {
      const found = isChanged(values) ? check(values) : undefined;
      if (found) outdateSaves();
      return found;
    },
    send: (values) => closeAfter(() => (isChanged(values) ? save(values) : undefined)),
    title: options.title,
    dialog: 'common.error',
    explain: (failure) => {
      isClosing.current = false;
      outdateSaves();
      setHasFailed(true);
      return explainFailure(failure, fields, t);
    },
  });
  const canDiscard = hasFailed || Object.keys(form.errors).length > 0;

  /**
   * Saves while the sheet stays open. After a failure only what was picked: the tap that leaves a field may be the one on
   * "Discard".
   */
  function commit(changes: Partial<Values> = {}) {
    const values = { ...form.values, ...changes };
    const isPicked = Object.keys(changes).length > 0;
    if (isPicked) form.set(changes);
    if (isClosing.current || (canDiscard && !isPicked) || !isChanged(values) || check(values)) return;
    hasSent.current = true;
    begun.current += 1;
    const turn = begun.current;
    const show = (errors: typeof form.errors) => {
      if (turn < answered.current) return;
      answered.current = turn;
      setHasFailed(false);
      form.setErrors(errors);
    };
    save(values).then(
      () => show({}),
      (failure) => show(explainFailure(failure, fields, t)),
    );
  }

  return {
    ...form,
    commit,
    /** For the `CostSheet`. */
    sheet: {
      onClose: form.submit,
      onDelete: remove && (() => form.attempt(() => closeAfter(remove))),
      onDiscard: canDiscard ? close : undefined,
      error: form.errors.banner,
      isBusy: form.isBusy,
    },
  };
}
