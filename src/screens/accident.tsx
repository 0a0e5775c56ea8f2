import { AppHeader } from '@/core/shell/AppHeader';
import { useCloseScreen } from '@/core/shell/useCloseScreen';
import { InsuranceStep } from '@/features/accident/InsuranceStep';
import { PartiesStep } from '@/features/accident/PartiesStep';
import { PhotosStep } from '@/features/accident/PhotosStep';
import { PoliceStep } from '@/features/accident/PoliceStep';
import { ResumedRow } from '@/features/accident/ResumedRow';
import { ReviewStep } from '@/features/accident/ReviewStep';
import { SafetyStep } from '@/features/accident/SafetyStep';
import { SentReport } from '@/features/accident/SentReport';
import { StepButtons } from '@/features/accident/StepButtons';
import { StepProgress } from '@/features/accident/StepProgress';
import { type AccidentForm, useAccidentReport } from '@/features/accident/useAccidentReport';
import { useLeavingReport } from '@/features/accident/useLeavingReport';
import { WhatStep } from '@/features/accident/WhatStep';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

const GAP = { gap: spacing.md };

export default function AccidentScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const form = useAccidentReport();
  const { draft, step, itemId } = form;
  useLeavingReport(draft.begun !== null && !itemId);

  if (itemId) {
    return (
      <Screen>
        <AppHeader title={t('accident.title')} onBack={close} />
        <ContentSheet contentStyle={GAP}>
          <SentReport itemId={itemId} onCorrect={form.goOn} onDone={close} />
        </ContentSheet>
      </Screen>
    );
  }
  return (
    <Screen>
      <AppHeader title={t('accident.title')} onBack={close} />
      {/* A key, so that every step begins at its top. */}
      <ContentSheet key={step} keyboardAware contentStyle={GAP}>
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
