/*
 * Shows the driver who took an interest in the profile and which recommendations came in. The two
 * lists are read apart, so one can be drawn while the other still loads or has failed; the
 * skeleton and the failure line serve both. Hiding a recommendation is a write of its own, made
 * from its row, and doesn't pass through the résumé's save.
 */
import { StyleSheet, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { FailedLine } from '@/core/screen/FailedLine';
import { useRouter } from '@/core/screen/useRouter';
import { textOr, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  dotted,
  formatTime,
  layout,
  Skeleton,
  Switch,
  spacing,
  useOneAtATime,
} from '@/kit';
import { CardSection } from '../../CardSection';
import { useRecommendationVisibility } from '../../network/mutations';
import { useProfileInterest, useReceivedRecommendations } from '../../network/queries';
import type { ProfileInterest, ReceivedRecommendation } from '../../network/records';

/**
 * Limits the rows, not the count in the title: with 12 entries the title says 12 and 8 rows
 * follow.
 */
const MOST_INTEREST = 8;

/** Who has looked at the profile, and who vouches for the driver. */
export function NetworkCard() {
  const { t } = useTexts();
  const router = useRouter();
  // Data from an earlier success stays on screen if a later read fails, so a list and the failure
  // line can show together.
  const interest = useProfileInterest();
  const received = useReceivedRecommendations();
  return (
    <Card style={styles.card} testID="resume-network">
      {interest.data ? <Interest entries={interest.data} /> : null}
      {received.data ? <Recommendations entries={received.data} /> : null}
      {interest.isPending || received.isPending ? <Skeleton height={36} /> : null}
      <FailedLine reads={[interest, received]} />
      <Button
        variant="secondary"
        label={t('resume.myNetwork')}
        onPress={() => router.push('/connections')}
        testID="resume-network-open"
      />
    </Card>
  );
}

/**
 * The entries carry no id, so a row's key is joined from all four of its fields. The company leads
 * when there is one, with the name in the line below; without a company the name leads and is left
 * out below, so it isn't said twice.
 */
function Interest({ entries }: { entries: ProfileInterest[] }) {
  const { t, language } = useTexts();
  // Without entries the caption stands alone, with no section title that would count to 0.
  // `Recommendations` does keep its title then.
  if (entries.length === 0) return <AppText variant="caption">{t('resume.interestEmpty')}</AppText>;
  return (
    <CardSection title={t('resume.interestTitle', { count: entries.length })} testID="resume-interest">
      {entries.slice(0, MOST_INTEREST).map(({ name, company, kind, last_at }) => (
        <View key={dotted(name, company, kind, last_at)} style={styles.texts}>
          <AppText variant="bodyStrong">{company || name}</AppText>
          <AppText variant="caption">
            {dotted(
              company && name,
              t(kind === 'messaged' ? 'resume.interestMessaged' : 'resume.interestViewed'),
              formatTime(last_at, language, { month: 'short', day: 'numeric' }),
            )}
          </AppText>
        </View>
      ))}
    </CardSection>
  );
}

/**
 * Hidden recommendations are listed and counted too, as this is where the driver can show them
 * again.
 */
function Recommendations({ entries }: { entries: ReceivedRecommendation[] }) {
  const { t } = useTexts();
  return (
    <CardSection title={t('resume.recsTitle', { count: entries.length })} testID="resume-recommendations">
      {entries.length === 0 ? <AppText variant="caption">{t('resume.recsEmpty')}</AppText> : null}
      {entries.map((entry) => (
        <RecommendationRow key={entry.ulid} {...entry} />
      ))}
    </CardSection>
  );
}

/**
 * `hidden` and the switch are opposites: the switch is on while the text is shown. A hidden text
 * stays readable here in a fainter colour.
 */
function RecommendationRow({ ulid, author, relation, text, hidden }: ReceivedRecommendation) {
  const { t } = useTexts();
  const { mutateAsync: setVisibility } = useRecommendationVisibility();
  // `mutateAsync` rejects when the write fails, so the failure is caught and shown here. The
  // switch keeps no state: its position comes from `hidden`, and the write names the key under
  // which the list was read.
  const show = useOneAtATime((isShown: boolean) => setVisibility({ ulid, hidden: !isShown }).catch(showFailure));
  return (
    <View style={styles.row}>
      <View style={layout.texts}>
        <AppText variant="bodyStrong">{author}</AppText>
        <AppText variant="caption">{textOr(`connections.relation.${relation}`, relation, t)}</AppText>
        <AppText color={hidden ? colors.faint : colors.ink}>{text}</AppText>
      </View>
      <Switch value={!hidden} onValueChange={show} aria-label={t('resume.recShow')} testID={`resume-rec-${ulid}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md, paddingVertical: spacing.xs },
  texts: { gap: 2 },
});
