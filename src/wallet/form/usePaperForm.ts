import { useState } from 'react';
import { failureText } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { type Translate, useTexts } from '@/i18n/i18n';
import { prepareFileForUpload } from '@/media/prepare';
import { usePreparedFiles } from '@/media/usePreparedFiles';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import { askDialog } from '@/platform/ui/dialogs';
import { useInvalidateWallet } from '../queries';
import type { UnitRef } from '../records';
import { isUnusuallyLong, mistakeIn } from './checks';
import { emptyDraft, type FieldKey, type PaperDraft } from './draft';
import { type PaperRules, rulesOf, startingType, typesFor } from './rules';
import {
  type PremiumWriter,
  pagesOf,
  pageWriters,
  premiumOf,
  removePages,
  type SavePremium,
  sendPaper,
} from './sendPaper';
import { usePages } from './usePages';

export type PaperFormOptions = {
  /** The truck or trailer that the paper belongs to; null for the driver's own. */
  unit: UnitRef | null;
  /** The type that the link asks for; the form asks for it otherwise. */
  wantedType: string;
  /** Belongs to this form: it writes one premium, however often it is called. */
  premiumWriter: PremiumWriter;
};

/** What the form for a new paper holds, and its way into the wallet. */
export function usePaperForm({ unit, wantedType, premiumWriter }: PaperFormOptions) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const invalidateWallet = useInvalidateWallet();
  const isOfUnit = unit !== null;
  const { type, isFixed } = startingType(wantedType, isOfUnit);
  const { sendWith, takeBack } = usePreparedFiles(prepareFileForUpload);
  const [writers] = useState(pageWriters);
  const [discarding] = useState(() => new AbortController());

  // While the premium is sent, the paper can't be taken back: its pages are there, and the old premium is overwritten.
  const [isSendingPremium, setIsSendingPremium] = useState(false);
  const saveCost: SavePremium = (cost) => {
    setIsSendingPremium(true);
    return premiumWriter.save(cost).finally(() => setIsSendingPremium(false));
  };

  const form = useForm<PaperDraft>({
    initial: emptyDraft(type),
    check: (draft) => {
      const banner = mistakeIn(draft, rulesOf(draft.type, isOfUnit), t);
      return banner === null ? undefined : { banner };
    },
    send: async (draft) => {
      const rules = rulesOf(draft.type, isOfUnit);
      if (isUnusuallyLong(draft, rules) && !(await isMeant(t))) return;
      const premium = premiumOf(draft, unit, t);
      if (premium && !(await premiumWriter.ask(premium, discarding.signal))) return;
      await sendWith(pagesOf(draft, rules), (files, isGivenUp) =>
        // Pages that arrived before a failure are in the wallet too.
        sendPaper({ draft, files, unit, t }, writers, saveCost, isGivenUp).finally(invalidateWallet),
      );
      letGo();
      close();
    },
    title: t('wallet.documentTitle'),
    dialog: 'wallet.uploadFailedTitle',
    explain: (failure) => ({ banner: failureText(failure, t) }),
  });

  const { front, back, file } = form.values;
  const letGo = useHeldFiles([front, back, file], false, {
    isSaving: form.isBusy,
    takeBack: () => {
      discarding.abort();
      takeBack(() => removePages(writers).finally(invalidateWallet));
    },
    isTooLate: isSendingPremium,
  });
  const rules = rulesOf(form.values.type, isOfUnit);
  const texts = textFieldsOf(rules);

  return {
    ...form,
    ...usePages(form, `paper ${unit?.ulid ?? ''} ${wantedType}`),
    /** For a `TextField`. The return key leads on to the next text; dates and notes follow, so it never sends. */
    text: (name: TextName) => {
      const next = texts[texts.indexOf(name) + 1];
      const last = { returnKeyType: 'done' as const, onSubmitEditing: undefined };
      return { ...form.field(name, next), ...(!next && last) };
    },
    rules,
    types: isFixed ? null : typesFor(isOfUnit),
  };
}

type TextName = FieldKey | 'title' | 'insuranceValue';

/** From top to bottom. */
const textFieldsOf = ({ hasTitle, fields, needsInsuranceValue }: PaperRules): TextName[] => [
  ...(hasTitle ? ['title' as const] : []),
  ...fields.flatMap(({ kind = 'text', key }) => (kind === 'text' ? key : [])),
  ...(needsInsuranceValue ? ['insuranceValue' as const] : []),
];

export type PaperForm = ReturnType<typeof usePaperForm>;

const isMeant = async (t: Translate) =>
  (await askDialog({
    title: t('wallet.medicalLongTitle'),
    message: t('wallet.medicalLongBody'),
    buttons: [{ text: t('common.cancel'), style: 'cancel' }, { text: t('wallet.saveAnyway') }],
  })) !== null;
