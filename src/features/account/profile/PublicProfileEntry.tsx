/*
 * Links to the resume page, with a caption and icon colours that tell how far the resume is open
 * to others.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useResume } from '@/features/careers/resume/resume';
import { useTexts } from '@/i18n/i18n';
import { AppText, Briefcase, colors, IconTile, LinkCard } from '@/kit';

/** The way to the page that carriers see. */
export function PublicProfileEntry() {
  const { t } = useTexts();
  const router = useRouter();
  const { data: resume } = useResume();
  // Stays false while the resume is loading or couldn't be read, so green appears only for a known
  // true.
  const isOpen = resume?.open_to_work === true;
  // The first match wins: with both flags true the caption is publicOpen. Without a resume this
  // yields publicOff, which the check around the caption keeps off the screen.
  const state = isOpen ? 'profile.publicOpen' : resume?.enabled === true ? 'profile.publicOn' : 'profile.publicOff';
  return (
    <LinkCard
      icon={
        <IconTile
          icon={Briefcase}
          color={isOpen ? colors.success : colors.accentPurple}
          background={isOpen ? colors.successBg : colors.indigoTint}
        />
      }
      title={t('resume.title')}
      caption={
        // A profile that could not be read may well be public.
        resume && (
          <AppText variant="caption" color={isOpen ? colors.success : colors.muted}>
            {t(state)}
          </AppText>
        )
      }
      elevation="card"
      onPress={() => router.push('/resume')}
      testID="profile-public"
    />
  );
}
