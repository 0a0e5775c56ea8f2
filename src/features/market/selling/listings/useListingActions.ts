/*
 * Carries out the actions on the seller's listings. `start` either runs an action or keeps it as
 * the pending question, whose confirmation leads into the same `run`. `run` marks the listing as
 * busy, sends the action, refreshes the list or shows the failure, and then frees the listing. The
 * caller draws `question` and passes `busy` on to its cards.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { failureText } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import type { ConfirmSheetProps } from '@/kit';
import { askDialog, showDialog } from '@/platform/ui/dialogs';
import { marketKeys } from '../../keys';
import { useMyListingAction } from '../../sellerQueries';
import type { ListingAction, MyListing } from '../../sellerRecords';
import { ACTION_LABELS, offersOf } from './listingOffers';

/**
 * The check in `start` narrows an action to these three, so an action added to ListingAction won't
 * compile there until it is sorted to one side.
 */
type Pending = { ulid: string; action: 'close' | 'renew' | 'archive' };

/** Submit and Resume run at once; Pause, Renew and Archive ask first. */
export function useListingActions() {
  const { t } = useTexts();
  const client = useQueryClient();
  const { mutateAsync: send } = useMyListingAction();
  const [pending, setPending] = useState<Pending | null>(null);
  // A copy of `running` for drawing. It is a list because different listings can be busy side by
  // side.
  const [busy, setBusy] = useState<string[]>([]);
  // Changes at once, which the state doesn't: the second tap of a quick pair must find it.
  const running = useRef(new Set<string>());

  async function run(ulid: string, action: ListingAction) {
    if (running.current.has(ulid)) return;
    running.current.add(ulid);
    setBusy([...running.current]);
    // The second handler turns a refusal into a dialog instead of a rejection, so that the lines
    // below still free the listing.
    await send({ ulid, action }).then(
      // Busy until the card shows its new status, or its old button could be pressed again.
      () => client.invalidateQueries({ queryKey: marketKeys.myListings }, { cancelRefetch: false }),
      (failure) => showDialog({ title: failureText(failure, t) }),
    );
    running.current.delete(ulid);
    setBusy([...running.current]);
  }

  function start({ ulid }: MyListing, action: ListingAction) {
    if (action === 'submit' || action === 'resume') void run(ulid, action);
    else setPending({ ulid, action });
  }

  function showMenu(listing: MyListing) {
    const buttons = offersOf(listing).menu.map((action) => ({
      text: t(ACTION_LABELS[action]),
      style: action === 'archive' ? ('destructive' as const) : ('default' as const),
      // Goes through `start` and not straight to `run`, so Renew and Archive from the menu still
      // ask first.
      onPress: () => start(listing, action),
    }));
    void askDialog({
      title: listing.title ?? '',
      buttons: [...buttons, { text: t('common.cancel'), style: 'cancel' }],
    });
  }

  // Null while nothing is pending. The keys are built from the action's name: `close` reads
  // closeTitle and closeBody, while its confirm label is the Pause text.
  const question: ConfirmSheetProps | null = pending && {
    visible: true,
    title: t(`market.my.${pending.action}Title`),
    message: t(`market.my.${pending.action}Body`),
    confirmLabel: t(ACTION_LABELS[pending.action]),
    cancelLabel: t('common.cancel'),
    onCancel: () => setPending(null),
    onConfirm: () => {
      // Cleared before the request, so the sheet goes away at once. `pending` in this closure
      // still holds the ulid and the action for the next line.
      setPending(null);
      void run(pending.ulid, pending.action);
    },
  };

  return { busy, start, showMenu, question };
}
