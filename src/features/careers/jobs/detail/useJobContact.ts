/*
 * Runs the phone request and the message to a company, and gives ContactCard what it draws. The
 * sheet goes from closed to form and, after a success, to sent; the text lives beside it and
 * outlasts a closing, so a draft is there when the sheet opens again. A failed message is told in
 * one place: by useLateFailure, under the text, or in a message of its own.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { ApiError, isUnanswered } from '@/core/api/errors';
import { useWrite } from '@/core/api/useWrite';
import { failureText, showFailure } from '@/core/form/failures';
import { useLateFailure } from '@/core/form/useLateFailure';
import { followLink, telUrl } from '@/core/links/followLink';
import { marketChatKeys } from '@/features/chats/market/queries';
import { useTexts } from '@/i18n/i18n';
import { useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { messageJobCompany, revealJobPhone } from '../api';
import { complaintAbout, usualRefusal } from '../labels';

/** A candidate's two ways to the company, a call and a message, for one visit of a posting. */
export function useJobContact(ulid: string) {
  const { t } = useTexts();
  const navigation = useNavigation();
  const { mutateAsync: sendMessage } = useWrite((text: string) => messageJobCompany(ulid, text), marketChatKeys.all);
  const sayIfLeft = useLateFailure(t('jobs.contact.title'));
  const [sheet, setSheet] = useState<'closed' | 'form' | 'sent'>('closed');
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();

  const reasonOf = (failure: unknown) => usualRefusal(failure, 'jobs.contact.own', t);
  const sayFailed = (failure: unknown) => {
    // Too many requests is asked first, then the refusal that usualRefusal knows, and the general
    // text for the failure comes last.
    const isThrottled = failure instanceof ApiError && failure.kind === 'rate_limited';
    showDialog({ title: isThrottled ? t('market.detail.throttled') : (reasonOf(failure) ?? failureText(failure, t)) });
  };

  const offerCall = (phone: string | null) => {
    // Over another screen, a late answer would pass for somebody else's phone.
    if (!navigation.isFocused()) return;
    if (!phone) return showDialog({ title: t('jobs.contact.noPhone') });
    showDialog({
      title: t('jobs.contact.phoneTitle'),
      message: phone,
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('market.detail.call'), onPress: () => void followLink(telUrl(phone)) },
      ],
    });
  };
  const [isRevealing, revealPhone] = useBusy(() => revealJobPhone(ulid).then(offerCall, sayFailed));

  const confirmSent = () => {
    setText('');
    // A driver who closed the sheet while the message was on its way does not get it opened again;
    // the text is emptied either way.
    setSheet((now) => (now === 'closed' ? now : 'sent'));
  };
  const keepUnsent = (failure: unknown) => {
    // A true from sayIfLeft means the failure counts as told, so nothing below may tell it twice.
    if (sayIfLeft(failure, reasonOf(failure))) return setSheet('closed');
    const aboutText = complaintAbout(failure, 'message');
    setError(aboutText);
    // A complaint about the message keeps the form open with the reason in it. With another
    // failure the sheet closes before the reason is shown, and the text stays for the next try.
    setSheet(aboutText ? 'form' : 'closed');
    if (aboutText) return;
    if (isUnanswered(failure)) showFailure(failure);
    else sayFailed(failure);
  };
  // Blank text trims to '', which stops at the && and sends nothing; ' Hi ' is sent as 'Hi'.
  const [isSending, send] = useBusy(() => text.trim() && sendMessage(text.trim()).then(confirmSent, keepUnsent));

  const type = (typed: string) => {
    setText(typed);
    setError(undefined);
  };
  const open = () => setSheet('form');
  const close = () => setSheet('closed');
  return { isRevealing, revealPhone, message: { sheet, open, close, text, type, error, isSending, send } };
}
