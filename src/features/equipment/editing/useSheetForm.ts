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
  const [savesUnderWay, setSavesUnderWay] = useState(0);
  const close = useWhileMounted(options.onClosed);
  const isClosing = useRef(false);
  /** Once something was sent, going back to the first values is a change too. */
  const hasSent = useRef(false);
  /** Whether "Done" has found a mistake since the last save began: that save's success doesn't take it away. */
  const hasMistake = useRef(false);
  const fields = Object.keys(initial) as (keyof Values & string)[];
  const isChanged = (values: Values) => hasSent.current || !isUnchanged(values, initial);

  async function closeAfter(write: () => Promise<unknown> | undefined) {
    isClosing.current = true;
    await write();
    close();
  }

  const form = useForm<Values>({
    initial,
    check: (values) => {
      const found = isChanged(values) ? check(values) : undefined;
      hasMistake.current = found !== undefined;
      return found;
    },
    send: (values) => closeAfter(() => (isChanged(values) ? save(values) : undefined)),
    title: options.title,
    dialog: 'common.error',
    explain: (failure) => {
      isClosing.current = false;
      setHasFailed(true);
      return explainFailure(failure, fields, t);
    },
  });
  /** Not while a save is under way: it would arrive all the same. */
  const canDiscard = savesUnderWay === 0 && (hasFailed || Object.keys(form.errors).length > 0);

  /** Saves while the sheet stays open. After a failure only a pick does: whoever leaves a field may be discarding. */
  function commit(changes: Partial<Values> = {}) {
    const values = { ...form.values, ...changes };
    const isPicked = Object.keys(changes).length > 0;
    if (isPicked) form.set(changes);
    if (isClosing.current || (canDiscard && !isPicked) || !isChanged(values) || check(values)) return;
    hasSent.current = true;
    hasMistake.current = false;
    setSavesUnderWay((saves) => saves + 1);
    void save(values)
      .then(
        () => {
          setHasFailed(false);
          if (!hasMistake.current) form.setErrors({});
        },
        (failure) => form.setErrors(explainFailure(failure, fields, t)),
      )
      .finally(() => setSavesUnderWay((saves) => saves - 1));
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
