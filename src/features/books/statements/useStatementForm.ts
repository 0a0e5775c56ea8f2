import { useEffect, useRef, useState } from 'react';
import { useWrite } from '@/core/api/useWrite';
import { useTexts } from '@/i18n/i18n';
import { useEntryForm } from '../form/useEntryForm';
import { personalKeys } from '../own/keys';
import { totalsFields, useSubmitPersonalStatement } from './api';
import type { StatementDraft } from './records';
import { scannedStatementWriter } from './saveScanned';
import {
  EMPTY_STATEMENT,
  fromDraft,
  linesIn,
  mistakesIn,
  type StatementValues,
  TEXT_FIELDS,
  totalsIn,
} from './statementValues';

/**
 * What the statement form holds, and its two ways out: a statement that the server has read is saved there at once, a
 * typed-in one goes through the outbox. `inbox` is the id of the e-mail that it comes from, or empty.
 */
export function useStatementForm(inbox: string, emailDraft: StatementDraft | null | undefined) {
  const { t } = useTexts();
  const { submit } = useSubmitPersonalStatement();
  const [write] = useState(scannedStatementWriter);
  const { mutateAsync: saveScanned } = useWrite(write, personalKeys.all);

  /** The server has read it already. */
  const isOnline = ({ lines, upload }: StatementValues) => inbox !== '' || (lines !== null && upload != null);

  async function save(values: StatementValues) {
    const { pages, lines, upload } = values;
    if (!isOnline(values)) return submit({ ...totalsIn(values), pages });
    return saveScanned({
      ...totalsFields(totalsIn(values)),
      ...(inbox ? { inbox } : { upload }),
      lines: linesIn(lines ?? []),
      create_loads: true,
    });
  }

  const form = useEntryForm({
    initial: EMPTY_STATEMENT,
    mistakesIn: (values) => mistakesIn(values, !inbox),
    save,
    photosIn: ({ pages }) => pages,
    isOnline,
    title: t('vault.newStatement'),
    refusable: [...TEXT_FIELDS],
  });

  // Once only: reading the e-mail again must not undo the user's corrections.
  const isHandled = useRef(false);
  const { set } = form;
  useEffect(() => {
    if (!emailDraft || isHandled.current) return;
    isHandled.current = true;
    if (emailDraft.recognized) set(fromDraft(emailDraft));
  }, [emailDraft, set]);

  return form;
}

export type StatementFormState = ReturnType<typeof useStatementForm>;
