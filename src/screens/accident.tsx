/*
 * Leads through an accident report step by step and ends with the report that was sent.
 * `useAccidentReport` owns the draft, the current step and the id of the sent item; the step
 * components and the buttons work on that one form object. Once an item id exists, the sent report
 * replaces the steps.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { InsuranceStep } from '@/features/road/accident/InsuranceStep';
import { PartiesStep } from '@/features/road/accident/PartiesStep';
import { PhotosStep } from '@/features/road/accident/PhotosStep';
import { PoliceStep } from '@/features/road/accident/PoliceStep';
import { ResumedRow } from '@/features/road/accident/ResumedRow';
import { ReviewStep } from '@/features/road/accident/ReviewStep';
import { SafetyStep } from '@/features/road/accident/SafetyStep';
import { SentReport } from '@/features/road/accident/SentReport';
import { StepButtons } from '@/features/road/accident/StepButtons';
import { StepProgress } from '@/features/road/accident/StepProgress';
import { type AccidentForm, useAccidentReport } from '@/features/road/accident/useAccidentReport';
import { useLeavingReport } from '@/features/road/accident/useLeavingReport';
import { WhatStep } from '@/features/road/accident/WhatStep';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function AccidentScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const form = useAccidentReport();
  const { draft, step, itemId } = form;
  // True only for a report that was begun and not yet sent. An untouched draft, or one with an
  // item id, turns the guard off. It must stay above the early return, since hooks have to run on
  // every render.
  useLeavingReport(draft.begun !== null && !itemId);

  // `onCorrect` hands control back to the form through `goOn`, while `onDone` leaves the screen.
  if (itemId) {
    return (
      <Screen>
        <AppHeader title={t('accident.title')} onBack={close} />
        <ContentSheet contentStyle={layout.stack}>
          <SentReport itemId={itemId} onCorrect={form.goOn} onDone={close} />
        </ContentSheet>
      </Screen>
    );
  }
  // The buttons stand outside the keyed sheet, so a change of step does not mount them anew as it
  // does the sheet's content.
  return (
    <Screen>
      <AppHeader title={t('accident.title')} onBack={close} />
      {/* A key, so that every step begins at its top. */}
      <ContentSheet key={step} contentStyle={layout.stack}>
        <StepProgress step={step} />
        {form.isResumed && draft.begun ? (
          <ResumedRow begun={draft.begun} refusal={draft.refusal} onStartOver={form.startOver} />
        ) : null}
        <Step form={form} />
      </ContentSheet>
      <StepButtons form={form} />
    </Screen>
  );
}

/**
 * Maps the form's step to its component. Most steps get the whole form in order to change it,
 * while the review gets just the draft and the safety step nothing. There is no default branch, so
 * a new step needs a case here.
 */
function Step({ form }: { form: AccidentForm }) {
  switch (form.step) {
    case 'safety':
      return <SafetyStep />;
    case 'what':
      return <WhatStep form={form} />;
    case 'photos':
      return <PhotosStep form={form} />;
    case 'parties':
      return <PartiesStep form={form} />;
    case 'police':
      return <PoliceStep form={form} />;
    case 'insurance':
      return <InsuranceStep form={form} />;
    case 'review':
      return <ReviewStep draft={form.draft} />;
  }
}
