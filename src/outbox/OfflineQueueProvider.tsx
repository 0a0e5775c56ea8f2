import './accountData';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { useSession } from '@/core/session/useSession';
import { type Translate, t, useTexts } from '@/i18n/i18n';
import { onForegroundChange } from '@/platform/device/foreground';
import { isOnline, onConnectivityChange } from '@/platform/network/connectivity';
import { showDialog } from '@/platform/ui/dialogs';
import { itemText, refusalText } from './kinds';
import { offlineQueue } from './offlineQueue';
import { followSent } from './sent';
import { signedIn } from './signedIn';
import type { QueueOutcome } from './submissionQueue';

/** Keeps the queue going for as long as the app runs. Mounted once, inside the session. */
export function OfflineQueueProvider({ children }: { children: ReactNode }) {
  const queryClient = useQueryClient();
  const { t } = useTexts();
  const { status, user, activeCompany } = useSession();

  // With every change of the session: the same person may have signed in anew, with another token.
  useEffect(() => {
    const company = activeCompany?.ulid ?? null;
    signedIn.set(status === 'ready' && user ? { account: String(user.id), company } : null);
  });
  useEffect(followPhone, []);
  useEffect(() => followSent(queryClient), [queryClient]);
  useEffect(() => offlineQueue.addOutcomeListener((outcome) => report(outcome, t)), [t]);
  return children;
}

function followPhone() {
  offlineQueue.setOnline(isOnline());
  const stopConnectivity = onConnectivityChange((online) => offlineQueue.setOnline(online));
  // A server that was down for a moment would otherwise hold everything up until the next entry.
  const stopForeground = onForegroundChange((state) => {
    if (state === 'active') offlineQueue.tryAgain();
  });
  const stopWatching = offlineQueue.subscribe(warnWhenFull);
  offlineQueue.hydrate();
  return () => {
    stopWatching();
    stopConnectivity();
    stopForeground();
  };
}

let isWarned = false;

function warnWhenFull() {
  const isFull = !offlineQueue.isStored();
  if (isFull && !isWarned) showDialog({ title: t('offline.noRoomTitle'), message: t('offline.noRoomBody') });
  isWarned = isFull;
}

function report(outcome: QueueOutcome, t: Translate) {
  if (outcome.type === 'success' || outcome.isTold) return;
  const { item, message, isTakenBack } = outcome;
  const entry = itemText(item, t);
  const reason = refusalText(item, message, t);
  const parts = isTakenBack ? [reason, t('offline.takenBack', { entry })] : [entry, reason];
  // A refused step leaves the list by itself once its load's next one is through. Only the delivery has none.
  const isReplaced = item.kind === 'status' && item.action !== 'delivered';
  const isKept = !isReplaced && offlineQueue.getItems().some(({ id }) => id === item.id);
  if (isKept) parts.push(t('offline.keptRefused'));
  showDialog({ title: t('offline.conflictTitle'), message: parts.join('\n\n') });
}
