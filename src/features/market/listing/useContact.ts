/*
 * Sends a buyer's leads and decides what the buyer sees next. Phone requests and messages both
 * pass through sendLead, which branches on the type: a success offers the call or shows the
 * message as sent, and a failure goes to handleLeadError. The sheet, text, error and muted state
 * live here, so the footer and the compose sheet can share them through the returned object.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { failureText, refusalIn, showFailedWrite } from '@/core/form/failures';
import { useLateFailure } from '@/core/form/useLateFailure';
import { followLink, telUrl } from '@/core/links/followLink';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { useCreateMarketLead } from '../queries';
import type { MarketLeadInput } from '../records';

/** A buyer's two ways to the seller, a call and a message, for one visit of a listing. Each leaves a lead. */
export function useContact(ulid: string, onMuted: () => void) {
  const { t } = useTexts();
  const navigation = useNavigation();
  const { mutateAsync, isPending } = useCreateMarketLead(ulid);
  const sayIfLeft = useLateFailure(t('market.detail.messageTitle'));
  const [sheet, setSheet] = useState<'closed' | 'form' | 'sent'>('closed');
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  // Set by a forbidden answer and not reset here, so it lasts as long as the page does.
  const [isMuted, setIsMuted] = useState(false);

  const offerCall = (phone: string | null | undefined) => {
    // Over another listing, a late answer would pass for that seller's phone.
    if (!navigation.isFocused()) return;
    if (!phone) return showDialog({ title: t('market.detail.noPhone') });
    const call = { text: t('market.detail.call'), onPress: () => void followLink(telUrl(phone)) };
    const cancel = { text: t('common.cancel'), style: 'cancel' } as const;
    showDialog({ title: t('market.detail.phoneTitle'), message: phone, buttons: [cancel, call] });
  };

  const confirmSent = () => {
    setText('');
    // Reads the state at the time of the answer: a sheet that was closed during sending stays
    // closed.
    setSheet((now) => (now === 'closed' ? now : 'sent'));
  };

  const handleLeadError = (failure: unknown, { type }: MarketLeadInput) => {
    if (type === 'message' && sayIfLeft(failure)) return setSheet('closed');
    // Anything but an ApiError has no kind and falls through to the default case below.
    const refused = failure instanceof ApiError ? failure : null;
    const aboutText = refused?.fieldError('message');
    // Also clears an earlier error when this failure is not about the text.
    setError(aboutText);
    // Opens the form even if it was closed meanwhile, as the reason stands under the text.
    if (aboutText) return setSheet('form');
    // Closed before a dialog or the banner tells the reason. The text is kept for the next try.
    if (type === 'message') setSheet('closed');
    switch (refused?.kind) {
      case 'forbidden':
        setIsMuted(true);
        return onMuted();
      case 'rate_limited':
        return showDialog({ title: t('market.detail.throttled') });
      case 'validation':
        // With the text in order, only a lead on the buyer's own listing is invalid.
        return showDialog({ title: t('market.detail.ownListing') });
      default:
        // The buyer has written nothing that could be lost: the reason alone will do.
        if (type === 'phone_reveal') return showDialog({ title: failureText(failure, t) });
        return showFailedWrite('market.error', failure, refusalIn(failure));
    }
  };

  // Both outcomes are handled inside, so callers can start a lead without waiting for it or
  // catching.
  const sendLead = useOneAtATime((lead: MarketLeadInput) =>
    mutateAsync(lead).then(
      (answer) => (lead.type === 'message' ? confirmSent() : offerCall(answer?.phone)),
      (failure) => handleLeadError(failure, lead),
    ),
  );

  return {
    isMuted,
    isSending: isPending,
    revealPhone: () => sendLead({ type: 'phone_reveal' }),
    sheet,
    open: () => setSheet('form'),
    close: () => setSheet('closed'),
    text,
    error,
    type: (typed: string) => {
      // The old error speaks of the old text, so typing removes it.
      setText(typed);
      setError(undefined);
    },
    send: () => {
      // Blank text sends nothing. Outer spaces are cut from what is sent, not from what stands in
      // the field.
      if (text.trim()) sendLead({ type: 'message', message: text.trim() });
    },
  };
}

export type Contact = ReturnType<typeof useContact>;
