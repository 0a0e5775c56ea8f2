import { useNavigation } from 'expo-router';
import { useRef, useState } from 'react';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import { categoryById } from '../../taxonomy/lookups';
import { useCategories } from '../../taxonomy/queries';
import { buildInput, unreadableFields } from '../draft/draftRecords';
import { missingFields, withTitle } from '../draft/draftRules';
import { type DraftChanges, NO_VIDEO } from '../draft/listingDraft';
import { VIDEO_LINK_PATTERN } from '../draft/videoRules';
import {
  type FieldErrors,
  type FieldName,
  isAttribute,
  isRestricted,
  refusedFields,
  showFailedStep,
  stepOf,
} from './refusals';
import { WIZARD_STEPS, type WizardStep } from './steps';
import type { WizardSubject } from './subject';

const UNREADABLE = { priceInput: 'market.filters.priceInvalid', mileage: 'common.notWhole' } as const;

export type WizardForm = ReturnType<typeof useWizardForm>;
export type StepProps = { form: WizardForm };

/** The way through the steps, and all that the wizard holds only while it is open. */
export function useWizardForm(subject: WizardSubject, scrollTo: (y: number) => void) {
  const { t } = useTexts();
  const navigation = useNavigation();
  const { draft, opened } = subject;
  const categories = useCategories();
  const category = categoryById(categories, draft.categoryId);
  // Opened under a running submit, it begins where the progress shows.
  const [step, setStep] = useState<WizardStep>(subject.submission ? 'preview' : 'type');
  const [isAutoTitle, setIsAutoTitle] = useState(!subject.isEdit && !draft.title.trim());
  const [isCustomMake, setIsCustomMake] = useState(false);
  const [linkText, setLinkText] = useState('');
  const [showsMissing, setShowsMissing] = useState(false);
  const [errors, setErrors] = useState<FieldErrors>({});
  const [isMuted, setIsMuted] = useState(false);
  const [refusals, setRefusals] = useState(0);
  const fieldToShow = useRef<string | null>(null);
  const position = WIZARD_STEPS.indexOf(step);
  const missing: FieldName[] = missingFields(draft, category);

  function patch(changes: DraftChanges) {
    subject.patch(changes);
    const stays = ([name]: [string, unknown]) => !((isAttribute(name) ? 'attributes' : name) in changes);
    setErrors((shown) => Object.fromEntries(Object.entries(shown).filter(stays)));
  }

  function showField(name: string | undefined) {
    if (!name) return;
    fieldToShow.current = name;
    setStep(stepOf(name));
    setRefusals((count) => count + 1);
  }

  function showErrors(found: FieldErrors) {
    setErrors(found);
    showField(Object.keys(found)[0]);
  }

  function handleApiError(failure: unknown) {
    // A seller who has left sees no banner, and gets its words in a dialog.
    if (isRestricted(failure) && navigation.isFocused()) {
      setIsMuted(true);
      return scrollTo(0);
    }
    showErrors(refusedFields(failure));
    showFailedStep(failure, t);
  }

  // The keyboard's key also takes the focus away: both would complain.
  const refuseLink = useOneAtATime(() =>
    askDialog({ title: t('market.my.videoInvalidHost'), buttons: [{ text: 'OK' }] }),
  );

  /** False when the text in the link field is no link that will do. */
  function takeLink(): boolean {
    const link = linkText.trim();
    if (!link || subject.video !== null) return true;
    if (!VIDEO_LINK_PATTERN.test(link)) {
      refuseLink();
      return false;
    }
    patch({ ...NO_VIDEO, videoUrl: link });
    setLinkText('');
    return true;
  }

  return {
    ...subject,
    category,
    step,
    position,
    refusals,
    isMuted,
    isCustomMake,
    setIsCustomMake,
    linkText,
    setLinkText,
    patch,
    takeLink,
    handleApiError,
    patchWithTitle: (changes: DraftChanges) => patch(isAutoTitle ? withTitle(draft, changes) : changes),
    typeTitle(title: string) {
      patch({ title });
      setIsAutoTitle(!title.trim());
    },
    errorOf: (name: FieldName) =>
      showsMissing && missing.includes(name) ? t('market.my.requiredError') : errors[name],
    /** Told where each row of fields lies, it brings the one that was refused into view. */
    onFieldsPlaced(names: FieldName[], y: number) {
      if (!names.some((name) => name === fieldToShow.current)) return;
      fieldToShow.current = null;
      scrollTo(y);
    },
    canGoOn: step !== 'type' || (draft.kind !== null && draft.categoryId !== null),
    next() {
      const isIncomplete = step === 'details' && missing.length > 0;
      setShowsMissing(isIncomplete);
      if (isIncomplete) return showField(missing[0]);
      // On the phone a press on "Next" leaves the focus in the link's field, so the link hasn't been taken yet.
      if (step !== 'video' || takeLink()) setStep(WIZARD_STEPS[position + 1] ?? step);
    },
    back: () => setStep(WIZARD_STEPS[position - 1] ?? step),
    async submit() {
      const unreadable = unreadableFields(draft, category, opened);
      const complaintAbout = (name: (typeof unreadable)[number]) =>
        t(isAttribute(name) ? 'common.notNumber' : UNREADABLE[name]);
      showErrors(Object.fromEntries(unreadable.map((name) => [name, complaintAbout(name)])));
      const input = buildInput(draft, categories, opened);
      if (input) await subject.submitAll(input).catch(handleApiError);
    },
  };
}
