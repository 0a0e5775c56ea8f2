import { useRef } from 'react';
import { ApiError } from '@/core/api/errors';
import { explainFailure } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { showUnstored } from '@/core/session/showPhoneFull';
import { type TextKey, useTexts } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { useHeldFiles } from '@/outbox/useHeldFiles';

type NameOf<Values> = keyof Values & string;

/** By field: the text of what is wrong with it, or false. */
export type Mistakes<Values> = { [Name in NameOf<Values>]?: TextKey | false };

type EntryForm<Values> = {
  initial: Values;
  mistakesIn: (values: Values) => Mistakes<Values>;
  /**
   * Fails with the error of a request, or with any other when a photo can't be prepared. Gives false when the user has
   * thought better of it, and the form stays.
   */
  save: (values: Values) => unknown;
  /** The fields under which the server's words for a refusal can stand. */
  refusable?: NameOf<Values>[];
  /** The photos that it holds: who leaves with them is asked first. */
  photosIn?: (values: Values) => (PickedImage | null)[];
  /** Whether these values go to the server at once, which can take long, and not into the outbox. */
  isOnline?: (values: Values) => boolean;
  /** Names the form when an online save fails after the user has left it. */
  title?: string;
};

/** A form that makes one entry in the books and then closes its screen. */
export function useEntryForm<Values extends object>(options: EntryForm<Values>) {
  const { initial, mistakesIn, save, refusable = [], photosIn = () => [], isOnline = () => false } = options;
  const { t } = useTexts();
  const close = useCloseScreen();
  const saved = useRef<Values>(null);

  const form = useForm({
    initial,
    check: (values) => {
      const wrong = Object.entries<TextKey | false | undefined>(mistakesIn(values)).flatMap(([name, key]) =>
        key ? [[name, t(key)]] : [],
      );
      return wrong.length > 0 ? Object.fromEntries(wrong) : undefined;
    },
    send: async (values) => {
      // The outbox answers at once, so the second tap of a quick pair may come before the screen has gone.
      if (saved.current !== values && (await save(values)) === false) return;
      saved.current = values;
      letGo();
      close();
    },
    title: options.title,
    dialog: 'common.error',
    explain: (failure) => {
      if (failure instanceof ApiError) return explainFailure(failure, refusable, t);
      showUnstored(failure, { title: t('expenses.form.photoFailed') });
      return {};
    },
  });

  const letGo = useHeldFiles(photosIn(form.values), form.isBusy && !isOnline(form.values));

  /** For a `TextField`. A photo or a choice may follow the last text, so its return key doesn't save the entry. */
  const text = (...[name, next]: Parameters<typeof form.field>) => ({
    ...form.field(name, next),
    ...(!next && { returnKeyType: 'default' as const, onSubmitEditing: undefined }),
  });

  return { ...form, text, letGo };
}
