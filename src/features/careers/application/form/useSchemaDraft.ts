import { useState } from 'react';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { errorsFrom, unplacedFailure } from '../errors';
import { followRows } from './rowIds';
import { type FieldErrors, type Schema, shownInputs, type Values } from './schema';
import { unreadableIn } from './unreadable';

type Save = {
  send: () => Promise<unknown>;
  /** The values with only those rows that the request holds. */
  sent: Values;
  /** A draft is sent unchecked: its months and numbers may be half typed. */
  isDraft?: boolean;
  /** Odd values pass as long as nobody edits them. Not in a form with drafts: it may open with half a month. */
  acceptsLoaded?: boolean;
};

type Failed = { errors: FieldErrors; sent: Values; text?: string | undefined };

/** What a screen holds for its schema form: the server's values until the first edit, and the last save's errors. */
export function useSchemaDraft(schema: Schema, loaded: Values, onSaved: () => void) {
  const { t } = useTexts();
  const sayIfLeft = useLateFailure(t('application.title'));
  const [edited, setEdited] = useState<{ values: Values; opened: Values }>();
  const [failed, setFailed] = useState<Failed>();
  // What the editing began with: after a lost answer, `loaded` may be what was sent.
  const { values, opened } = edited ?? { values: loaded, opened: loaded };
  const onChange = (next: Values) => setEdited({ values: next, opened });
  useUnsavedWork(edited !== undefined);

  const save = useOneAtATime(({ send, sent, isDraft, acceptsLoaded }: Save) => {
    // Errors belong to these very rows, which a newer answer of the server would replace.
    onChange(values);
    const unreadable = isDraft ? {} : unreadableIn(schema, sent, t, acceptsLoaded ? opened : {});
    if (Object.keys(unreadable).length > 0) return setFailed({ errors: unreadable, sent });
    setFailed(undefined);
    return send().then(onSaved, (failure) => {
      sayIfLeft(failure);
      const shown = [...shownInputs(schema, sent), ...schema.groups].map(({ key }) => key);
      setFailed({ errors: errorsFrom(failure), sent, text: unplacedFailure(failure, shown, t) });
    });
  });

  const errors = failed && followRows(failed.errors, schema.groups, failed.sent, values);
  return { values, onChange, errors, failed, save };
}

export type SchemaDraft = ReturnType<typeof useSchemaDraft>;
