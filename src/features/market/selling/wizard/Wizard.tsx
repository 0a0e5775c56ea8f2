/*
 * The frame around the steps of a listing, for a new one and an edited one alike; the difference
 * lies in `subject`. `useWizardForm` holds the state and says which step is current, `CONTENT`
 * turns that into a component, and every step gets the same `form`. The header, the stepper and
 * the footer read from that form too, so moving between steps happens there and not here.
 */
import { useFocusEffect } from 'expo-router';
import { type ComponentType, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, colors, layout, NavyCard, Screen, spacing } from '@/kit';
import { onBackKey } from '@/platform/ui/backKey';
import { MutedBanner } from '../../MutedBanner';
import { ContactStep } from '../steps/ContactStep';
import { DetailsStep } from '../steps/DetailsStep';
import { PhotosStep } from '../steps/PhotosStep';
import { PreviewStep } from '../steps/PreviewStep';
import { PromotionStep } from '../steps/PromotionStep';
import { SpecsStep } from '../steps/SpecsStep';
import { TypeStep } from '../steps/TypeStep';
import { VideoStep } from '../steps/VideoStep';
import { WIZARD_STEPS, type WizardStep } from './steps';
import type { WizardSubject } from './subject';
import { type StepProps, useWizardForm } from './useWizardForm';
import { WizardFooter } from './WizardFooter';
import { WizardStepper } from './WizardStepper';

/**
 * Typed by `WizardStep`, so a step added to the type without a component here fails to compile.
 */
const CONTENT: Record<WizardStep, ComponentType<StepProps>> = {
  type: TypeStep,
  details: DetailsStep,
  specs: SpecsStep,
  photos: PhotosStep,
  video: VideoStep,
  contact: ContactStep,
  promotion: PromotionStep,
  preview: PreviewStep,
};

/** The eight steps of a listing, one at a time. */
export function Wizard({ subject }: { subject: WizardSubject }) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const scroll = useRef<ScrollView>(null);
  // Stops `spacing.screen` above the field, so that it doesn't stick to the top edge: if that
  // spacing were 16, a field at 300 would scroll to 284.
  const form = useWizardForm(subject, (y) => scroll.current?.scrollTo({ y: y - spacing.screen }));
  const { step, position, submission } = form;
  const Content = CONTENT[step];
  // Null on the first step, where the header closes the screen instead and the back key isn't
  // taken over.
  const stepBack = position > 0 ? form.back : null;
  // Returns what `onBackKey` gives back, as the cleanup for when the screen loses focus or the
  // handler changes. Without it, a wizard in the background would go on catching the key.
  useFocusEffect(() => (stepBack ? onBackKey(stepBack) : undefined));

  // Keying the sheet by step mounts it anew, so each step starts at the top and its rows report
  // their positions afresh. A remount also discards state kept inside a step, so whatever must
  // outlast a step or a refusal belongs in `form`.
  return (
    <Screen>
      <AppHeader title={t(form.isEdit ? 'market.my.editTitle' : 'market.my.createTitle')} onBack={stepBack ?? close} />
      <ContentSheet key={step} scrollRef={scroll} contentStyle={layout.stack}>
        <NavyCard>
          <AppText variant="caption" color={colors.onDarkMuted}>
            {t('market.my.step', { n: position + 1, total: WIZARD_STEPS.length })}
          </AppText>
          <AppText variant="h2" color={colors.onDark} role="heading">
            {t(`market.my.steps.${step}`)}
          </AppText>
          <WizardStepper count={WIZARD_STEPS.length} current={position} />
        </NavyCard>
        {form.isMuted ? <MutedBanner text={t('market.my.mutedBanner')} /> : null}
        {/* What is being sent must not change on its way. */}
        <View style={[layout.stack, submission && step !== 'preview' && styles.locked]} testID="wizard-step">
          {/* Laid out anew after each refusal, so that its field is brought into view again. */}
          <Content key={form.refusals} form={form} />
        </View>
      </ContentSheet>
      <WizardFooter form={form} />
    </Screen>
  );
}

/**
 * Takes touches away from the step but leaves it readable. The footer and the header lie outside
 * this view and still respond.
 */
const styles = StyleSheet.create({
  locked: { opacity: 0.5, pointerEvents: 'none' },
});
