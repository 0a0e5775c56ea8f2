/*
 * Attaches one video to the listing, either a file from the device or a link. While the form has
 * no video, both ways are offered; once it has one, a card with its text and a remove button takes
 * their place. Picking and removing go through `run`, so they can't overlap and their failures
 * reach the form. The link is typed into `form.linkText` first and becomes the video only through
 * `form.takeLink`.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, IconButton, layout, Play, spacing, TextField, Trash2 } from '@/kit';
import { pickVideo } from '@/media/pick';
import { showDialog } from '@/platform/ui/dialogs';
import { dropFile } from '../draft/draftFiles';
import { secondsOf, videoLimitBroken } from '../draft/videoRules';
import type { StepProps } from '../wizard/useWizardForm';
import { FormCard } from './fields';
import { useStepWork } from './useStepWork';

export function VideoStep({ form }: StepProps) {
  const { t } = useTexts();
  const { isBusy, run } = useStepWork(form);

  // Ends without a change when the seller cancels. A video within the limits is handed to the
  // form, and returning that promise keeps the step busy until the form is done with it.
  async function pickVideoFile() {
    const video = await pickVideo();
    if (!video) return;
    const limit = videoLimitBroken(video);
    if (!limit) return form.setVideoFile(video.uri, secondsOf(video));
    showDialog({ title: t(limit.text, { max: limit.max }) });
    // A refused video never reaches the form, so its file has to be dropped here. The dialog isn't
    // waited for.
    await dropFile(video.uri);
  }

  // Submitting a single-line field normally blurs it as well, so `takeLink` can run twice for one
  // link and must cope with that.
  return (
    <>
      <AppText variant="caption">{t('market.my.videoHint')}</AppText>
      {form.video === null ? (
        <FormCard>
          <Button
            variant="secondary"
            label={t('market.my.addVideoFile')}
            loading={isBusy}
            onPress={() => run(pickVideoFile)}
            testID="wizard-add-video"
          />
          <TextField
            label={t('market.my.addVideoLink')}
            placeholder={t('market.my.videoLinkPlaceholder')}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="url"
            value={form.linkText}
            onChangeText={form.setLinkText}
            onBlur={form.takeLink}
            onSubmitEditing={form.takeLink}
            testID="wizard-video-link"
          />
        </FormCard>
      ) : (
        <Card padded={false} style={styles.video} testID="wizard-video">
          <Play size={20} color={colors.accentPurple} />
          <AppText numberOfLines={1} ellipsizeMode="middle" style={layout.fill}>
            {form.video}
          </AppText>
          <IconButton
            icon={Trash2}
            color={colors.danger}
            label={t('market.my.videoRemove')}
            disabled={isBusy}
            onPress={() => run(form.clearVideo)}
          />
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  video: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    paddingLeft: spacing.screen,
  },
});
