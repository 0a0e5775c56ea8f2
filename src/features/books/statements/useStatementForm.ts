import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { refreshRecords } from '@/core/api/refreshRecords';
import { useEntryForm } from '../form/useEntryForm';
import { personalKeys } from '../own/keys';
import { type ScannedStatementPayload, saveScannedStatement, totalsFields, useSubmitPersonalStatement } from './api';
import type { StatementDraft } from './records';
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
  const client = useQueryClient();
  const { submit } = useSubmitPersonalStatement();

  /** The server has read it already. */
  const isOnline = ({ lines, upload }: StatementValues) => inbox !== '' || (lines !== null && upload != null);

  async function save(values: StatementValues) {
    const { pages, lines, upload } = values;
    if (!isOnline(values)) return submit({ ...totalsIn(values), pages });
    const payload: ScannedStatementPayload = {
      ...totalsFields(totalsIn(values)),
      ...(inbox ? { inbox } : { upload }),
      lines: linesIn(lines ?? []),
      create_loads: true,
    };
    await saveScannedStatement(payload);
    void refreshRecords(client, personalKeys.all);
  }

  const form = useEntryForm({
    initial: EMPTY_STATEMENT,
    mistakesIn: (values) => mistakesIn(values, !inbox),
    save,
    photosIn: ({ pages }) => pages,
    isOnline,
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
