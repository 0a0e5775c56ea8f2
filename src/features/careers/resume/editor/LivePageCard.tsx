/*
 * Lets the driver preview, share or regenerate the public page, and shows how often it was viewed.
 * All of it needs a profile that is enabled and has a link; otherwise a badge or nothing takes the
 * card's place. The address is worked out again from `resume` at each render, so the buttons
 * follow a regenerated link as soon as the profile carries it.
 */
import { StyleSheet, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Button, Card, colors, Eye, layout, RefreshCw } from '@/kit';
import { openPage } from '@/platform/sharing/browser';
import { shareText } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { type DriverResume, linkOf, useRegenerateResume, viewsOf } from '../resume';

/** What a published résumé's page can be done with. */
export function LivePageCard({ resume }: { resume: DriverResume }) {
  const { t } = useTexts();
  const { mutateAsync: regenerate, isPending } = useRegenerateResume();
  const url = linkOf(resume);
  // Comes after the hooks, which React needs called in the same order at each render. A profile
  // that is off gets the "off" badge, unless the driver is open to work: then nothing is drawn,
  // and the editor's switch explains that state in its hint.
  if (!resume.enabled || !url)
    return resume.open_to_work ? null : <Badge style={styles.private}>{t('resume.offBadge')}</Badge>;

  async function preview() {
    // When the page can't be opened, the dialog shows the address itself, so the user can still
    // read it.
    if (!(await openPage(url))) showDialog({ title: t('common.error'), message: url });
  }
  return (
    <Card style={layout.stack} testID="resume-live">
      <View style={styles.line}>
        <Eye size={18} color={colors.muted} />
        <AppText variant="bodyStrong">{t('resume.views', { count: viewsOf(resume) })}</AppText>
      </View>
      <Button variant="secondary" label={t('resume.preview')} onPress={preview} testID="resume-preview" />
      <Button
        label={t('resume.share')}
        onPress={() => shareText(t('resume.shareMessage', { url }))}
        testID="resume-share"
      />
      <Button
        variant="secondary"
        label={t('resume.regenerate')}
        onPress={() => regenerate().catch(showFailure)}
        loading={isPending}
        testID="resume-regenerate"
      />
      <View style={styles.line}>
        <RefreshCw size={13} color={colors.muted} />
        <AppText variant="caption" style={styles.note}>
          {t('resume.regenerateHint')}
        </AppText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  note: { flexShrink: 1 },
  private: { alignSelf: 'center' },
});
