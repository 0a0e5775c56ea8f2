import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useResume } from '@/features/careers/resume/resume';
import { useTexts } from '@/i18n/i18n';
import { AppText, Briefcase, Card, ChevronRight, colors, IconTile, layout, Touchable } from '@/kit';

/** The way to the page that carriers see. */
export function PublicProfileEntry() {
  const { t } = useTexts();
  const router = useRouter();
  const { data: resume } = useResume();
  const isOpen = resume?.open_to_work === true;
  const state = isOpen ? 'profile.publicOpen' : resume?.enabled === true ? 'profile.publicOn' : 'profile.publicOff';
  return (
    <Touchable onPress={() => router.push('/resume')} testID="profile-public">
      <Card style={styles.row}>
        <IconTile background={isOpen ? colors.successBg : colors.indigoTint}>
          <Briefcase size={18} color={isOpen ? colors.success : colors.accentPurple} strokeWidth={2} />
        </IconTile>
        <View style={layout.texts}>
          <AppText variant="label">{t('resume.title')}</AppText>
          {/* A profile that could not be read may well be public. */}
          {resume ? (
            <AppText variant="caption" color={isOpen ? colors.success : colors.muted}>
              {t(state)}
            </AppText>
          ) : null}
        </View>
        <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
});
