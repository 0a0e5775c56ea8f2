/*
 * Builds the form behind one profile sheet. The draft starts from the session user plus the stored
 * audience, `changeOf` decides both whether saving is possible and what is sent, and a failure is
 * sorted back onto the inputs. Sending keeps an order: the profile update, then the audience, then
 * the close.
 */
import { useQueryClient } from '@tanstack/react-query';
import { explainFailure, failureText } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { badgesKeys } from '@/core/session/badges';
import { useUpdateProfile } from '@/core/session/profile';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { type Audience, keepPrivacy, readPrivacy } from './privacy';
import { changeOf, draftOf, type ProfileDraft, type ProfileField } from './profileFields';

type Values = ProfileDraft & { audience: Audience };

/** What the sheet of one field holds, and its way to the server. `onSaved` is not called once the sheet has gone. */
export function useFieldForm(field: ProfileField, onSaved: () => void) {
  const { t } = useTexts();
  const { user } = useSession();
  const client = useQueryClient();
  const { mutateAsync: update } = useUpdateProfile();
  const close = useWhileMounted(onSaved);

  return useForm<Values>({
    initial: { ...draftOf(user), audience: readPrivacy()[field] },
    isComplete: (values) => changeOf(field, values) !== null,
    send: async ({ audience, ...draft }) => {
      // Or the row goes on saying that the field is missing.
      const recount = () => void client.invalidateQueries({ queryKey: badgesKeys.all });
      // The recount hangs on `finally`, so it also follows a refused update. The rejection still
      // travels on and skips the two lines below: the audience stays as it was and the sheet isn't
      // closed.
      await update(changeOf(field, draft) ?? {}).finally(recount);
      keepPrivacy({ ...readPrivacy(), [field]: audience });
      close();
    },
    title: t('profile.title'),
    dialog: 'profile.saveError',
    explain: (failure) => {
      const { banner, name, ...errors } = explainFailure(
        failure,
        ['name', 'nickname', 'gender', 'email', 'phone', 'dob'],
        t,
      );
      // The server knows one `name` where the sheet has two inputs, so its error goes under the
      // first.
      if (!banner) return { ...errors, firstName: name };
      return field === 'email' ? { email: failureText(failure, t, 'profile.saveError') } : { banner };
    },
  });
}

export type FieldForm = ReturnType<typeof useFieldForm>;
