/*
 * Lays out one posting and decides what Apply and Share do. The cards get the job and draw their
 * part of it. The page keeps one piece of state, isSharing, which the header's button and
 * ContactCard both switch on for the single ShareSheet at the end. Apply stands in a footer of its
 * own, below the sheet with the cards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppHeader } from '@/core/screen/AppHeader';
import { useRouter } from '@/core/screen/useRouter';
import { useJobFavoriteToggle } from '@/features/market/favorites/queries';
import { PhotoGallery } from '@/features/market/gallery/PhotoGallery';
import { RoundButton } from '@/features/market/listing/RoundButton';
import { openSite } from '@/features/market/openSite';
import { ShareSheet } from '@/features/market/share/ShareSheet';
import { useTexts } from '@/i18n/i18n';
import { Button, ContentSheet, colors, Heart, layout, Screen, Share2, spacing } from '@/kit';
import type { Job } from '../records';
import { ContactCard } from './ContactCard';
import { DetailsCard, RequirementsCard } from './detailCards';
import { JobHero } from './JobHero';

type JobPageProps = { ulid: string; job: Job; onBack: () => void };

/** A posting with all that a candidate can do with it. */
export function JobPage({ ulid, job, onBack }: JobPageProps) {
  const { t } = useTexts();
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const { isFavorite, toggle } = useJobFavoriteToggle();
  const [isSharing, setIsSharing] = useState(false);
  // Without contact all three are undefined, so Apply is switched on and leads to the form in the
  // app.
  const { own, external, apply_url } = job.contact ?? {};
  // The place in the list gives both numbers: two photos get the ids 1 and 2 with sort 0 and 1, so
  // a url that comes twice still has two ids.
  const photos = (job.photos ?? []).map((url, sort) => ({ id: sort + 1, url, sort }));

  const share = () => setIsSharing(true);
  // The company's site opens when the posting is external and also brings an address; an external
  // one without apply_url goes to the form in the app.
  const apply = () =>
    external && apply_url ? openSite(apply_url) : router.push({ pathname: '/jobs/apply', params: { ulid } });

  const actions = (
    <View style={styles.actions}>
      <RoundButton
        isLight
        icon={Heart}
        label={t(isFavorite(job) ? 'market.unfavorite' : 'market.favorite')}
        fill={isFavorite(job) ? colors.danger : undefined}
        onPress={() => toggle(job)}
        testID="job-favorite"
      />
      <RoundButton isLight icon={Share2} label={t('jobs.contact.share')} onPress={share} testID="job-share" />
    </View>
  );

  // The footer keeps at least spacing.md under the button, also where the phone reports a bottom
  // inset of 0. When share_url is missing or empty the link is built from the ulid, encoded so
  // that its characters cannot break the path: 'a/b' becomes 'a%2Fb'.
  return (
    <Screen>
      <AppHeader title={t('jobs.title')} onBack={onBack} right={actions} />
      <ContentSheet contentStyle={layout.stack}>
        {photos.length > 0 && (
          <View testID="job-gallery">
            <PhotoGallery photos={photos} fit="contain" />
          </View>
        )}
        <JobHero job={job} />
        <DetailsCard job={job} />
        <RequirementsCard requirements={job.requirements} />
        <ContactCard ulid={ulid} job={job} onShare={share} />
      </ContentSheet>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, spacing.md) }]}>
        <Button label={t('jobs.apply')} disabled={own} onPress={apply} testID="job-apply" />
      </View>
      <ShareSheet
        visible={isSharing}
        onClose={() => setIsSharing(false)}
        title={`${job.title} — ${job.company.name}`}
        url={job.share_url || `tarvelo://jobs/${encodeURIComponent(ulid)}`}
        testID="job-share-sheet"
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 6 },
  footer: {
    padding: spacing.screen,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
    backgroundColor: colors.surface,
  },
});
