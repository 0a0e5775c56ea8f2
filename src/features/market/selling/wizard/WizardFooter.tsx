/*
 * Holds the button that moves the wizard on: Next up to the preview, submit once there. While a
 * submission has photos to send, a caption above counts them, on any step.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, PinnedBar, useFirstSecond } from '@/kit';
import type { StepProps } from './useWizardForm';

export function WizardFooter({ form }: StepProps) {
  const { t } = useTexts();
  const photos = form.submission?.photos;
  // Submit takes the place of Next, so a quick second press meant for Next would land on it. It
  // stays disabled for the first moment.
  const isNew = useFirstSecond(form.step === 'preview');
  return (
    <PinnedBar>
      {photos && photos.total > 0 ? (
        <AppText variant="caption" align="center" aria-live="polite">
          {t('market.my.uploadingPhotos', { done: photos.done, total: photos.total })}
        </AppText>
      ) : null}
      {form.step === 'preview' ? (
        <Button
          label={t(form.isEdit ? 'common.save' : 'market.my.submitListing')}
          loading={form.submission !== undefined}
          disabled={form.isMuted || isNew}
          onPress={form.submit}
          testID="wizard-submit"
        />
      ) : (
        <Button label={t('market.my.next')} disabled={!form.canGoOn} onPress={form.next} testID="wizard-next" />
      )}
    </PinnedBar>
  );
}
