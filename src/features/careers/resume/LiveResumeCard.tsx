/*
 * Shows a driver whose résumé is already public how it is doing: its headline, its views and
 * whether it is open to work. `ResumeCard` picks it once the profile is enabled and has a public
 * address. The card keeps no copy of the profile, so after joining the search the button gives way
 * to the confirming line when a `resume` with `open_to_work` set comes in. Sharing hands over the
 * bare link, and editing leads to the full editor.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, BadgeCheck, Button, Card, colors, Eye, FieldRow, layout, spacing, useBusy } from '@/kit';
import { shareText } from '@/platform/sharing/share';
import { type DriverResume, linkOf, viewsOf } from './resume';
import { useSaveAtOnce } from './useSaveAtOnce';

export function LiveResumeCard({ resume, testID }: { resume: DriverResume; testID: string }) {
  const { t } = useTexts();
  const router = useRouter();
  const save = useSaveAtOnce();
  // Joining is one way here: the card can set `open_to_work` but has no control that clears it.
  const [isJoining, joinSearch] = useBusy(() => save({ open_to_work: true }));
  // Used twice: the bare number is drawn beside the eye, and the label gives screen readers the
  // whole phrase.
  const count = viewsOf(resume);
  return (
    <Card elevation="none" style={styles.card} testID={testID}>
      <View style={styles.head}>
        <BadgeCheck size={20} color={colors.success} />
        <AppText variant="cardTitle" style={layout.fill}>
          {t('resumeCard.liveTitle')}
        </AppText>
        <Eye size={16} color={colors.muted} />
        <AppText variant="caption" aria-label={t('resume.views', { count })}>
          {count}
        </AppText>
      </View>
      {resume.headline ? <AppText>{resume.headline}</AppText> : null}
      {resume.open_to_work ? (
        <AppText variant="caption" color={colors.success}>
          {t('resumeCard.openToWorkOn')}
        </AppText>
      ) : (
        <Button
          label={t('resumeCard.openToWork')}
          onPress={joinSearch}
          loading={isJoining}
          testID={`${testID}-open-to-work`}
        />
      )}
      <FieldRow>
        <Button
          variant="secondary"
          label={t('resumeCard.share')}
          onPress={() => shareText(linkOf(resume))}
          style={styles.button}
          testID={`${testID}-share`}
        />
        <Button
          variant="secondary"
          label={t('resumeCard.edit')}
          onPress={() => router.push('/resume')}
          style={styles.button}
          testID={`${testID}-edit`}
        />
      </FieldRow>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, backgroundColor: colors.successBg },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: { flexGrow: 1 },
});
