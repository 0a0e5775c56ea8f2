/*
 * Lays the driver's edits over the stored account and résumé, and publishes the result with up to
 * two writes. The edits belong to the caller, so they can outlive the card that shows them. They
 * are cleared only after both writes have succeeded; a failure on the way leaves the typed texts
 * in place.
 */
import { useState } from 'react';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useForm } from '@/core/form/useForm';
import { useUpdateProfile } from '@/core/session/profile';
import { useOptionalSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { type DriverResume, useUpdateResume } from './resume';

type Name = 'name' | 'phone' | 'headline' | 'home_state' | 'home_city';

/**
 * The city may stay blank; it then goes out as null.
 */
const REQUIRED: Name[] = ['name', 'phone', 'headline', 'home_state'];

/** What the driver has typed into the card. Its screen keeps it: the card itself comes and goes with the jobs around it. */
export function useResumeEdits() {
  const [edits, setEdits] = useState<Partial<Record<Name, string>>>({});
  useUnsavedWork(Object.keys(edits).length > 0);
  return { edits, setEdits };
}

export type ResumeEdits = ReturnType<typeof useResumeEdits>;

/** The short form of the résumé card. A field follows what is stored until the driver edits it. */
export function useQuickPublish(resume: DriverResume, { edits, setEdits }: ResumeEdits) {
  const { t } = useTexts();
  const user = useOptionalSession()?.user;
  const { mutateAsync: updateProfile } = useUpdateProfile();
  const { mutateAsync: updateResume } = useUpdateResume();
  const [showsMissing, setShowsMissing] = useState(false);

  const stored = {
    name: user?.name ?? '',
    phone: user?.phone ?? '',
    headline: resume.headline ?? '',
    home_state: resume.home_state ?? '',
    home_city: resume.home_city ?? '',
  };
  // The edits come last and win even when empty: a stored headline that the driver deletes counts
  // as missing, not as the old one.
  const values = { ...stored, ...edits };
  const missing = REQUIRED.filter((name) => !values[name].trim());

  async function send() {
    const account = { name: values.name.trim(), phone: values.phone.trim() };
    // The account goes first, so if it fails nothing is published. The comparison is with trimmed
    // texts: ' 555 ' over a stored '555' sends no account write.
    if (account.name !== stored.name || account.phone !== stored.phone) await updateProfile(account);
    await updateResume({
      enabled: true,
      open_to_work: true,
      headline: values.headline.trim(),
      home_city: values.home_city.trim() || null,
      home_state: values.home_state,
    });
    setEdits({});
    showDialog({ title: t('resumeCard.publishedTitle'), message: t('resumeCard.publishedBody') });
  }

  // It only sends: its fields follow what is stored.
  const { attempt, isBusy, errors } = useForm({
    initial: stored,
    send,
    title: t('resume.title'),
    dialog: 'common.error',
  });
  // Once set, `showsMissing` stays on, and each mark goes as soon as its own field is filled.
  const publish = () => (missing.length > 0 ? setShowsMissing(true) : attempt(send));

  const field = (name: Name) => ({
    value: values[name],
    onChangeText: (text: string) => setEdits((earlier) => ({ ...earlier, [name]: text })),
    error: showsMissing && missing.includes(name) ? t('resumeCard.required') : errors[name],
  });

  return { field, isBusy, publish };
}
