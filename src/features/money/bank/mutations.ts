/*
 * Gives the bank's writes to the server as hooks. Filing goes through useRowChange, which gets the
 * request, an immediate edit of the cached inbox and the keys to refresh. The others hand their
 * call to useWrite, some with query keys, or to a plain useMutation.
 */
import { useMutation } from '@tanstack/react-query';
import { removeRow } from '@/core/api/rowEdits';
import { useRowChange } from '@/core/api/useRowChange';
import { useWrite } from '@/core/api/useWrite';
import {
  categorizeTransaction,
  confirmBankVerification,
  disconnectAccount,
  sendBankSetupCode,
  startBankVerification,
  syncAccount,
} from './api';
import { bankKeys } from './queries';
import type { Filing } from './records';

/** The row leaves the inbox at once, and is back in its place when the filing fails. */
export const useCategorize = () =>
  useRowChange({
    send: ({ ulid, body }: { ulid: string; body: Filing }) => categorizeTransaction(ulid, body),
    // useUnfiledCount reads this same cache entry, so the count drops together with the row.
    atOnce: ({ ulid }) => removeRow([bankKeys.inbox], ulid),
    refresh: () => [bankKeys.all],
  });

/**
 * The transactions key is a prefix of both the inbox key and the full list's key, so it stands for
 * the two lists.
 */
export const useDisconnect = () => useWrite(disconnectAccount, bankKeys.accounts, bankKeys.transactions);

/** No screen shows it yet. */
export const useSyncAccount = () => useWrite(syncAccount, bankKeys.transactions);

export const useStartBankVerification = () => useMutation({ mutationFn: () => startBankVerification() });

export const useSendBankSetupCode = () => useMutation({ mutationFn: () => sendBankSetupCode() });

export const useConfirmBankVerification = () => useWrite(confirmBankVerification);
