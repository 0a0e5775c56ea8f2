/*
 * Draws the head of a posting and leads on to the company's page. It takes a Job and fetches no
 * data of its own. The title and the company's name are drawn whatever they hold; logo, verified
 * mark, pay, terms and place are left out when they are missing.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { VerifiedBadge } from '@/features/market/cards/badges';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, joined, layout, MapPin, Touchable, TouchMargin } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { driverTypeLabel } from '../labels';
import type { Job } from '../records';

/** What a driver decides by at a glance: the job, the company, the pay and the place. */
export function JobHero({ job }: { job: Job }) {
  const { t } = useTexts();
  const router = useRouter();
  const { company } = job;
  // The text of a term is also the key of its badge, so the Set below drops repeats: a home_time
  // that equals employment_type gives one badge for the two, and null gives none.
  const terms = [driverTypeLabel(job.driver_type, t), job.employment_type, job.home_time];
  const place = joined([job.city, job.state], ', ');
  // A company without a ulid has no page to open, so its name is muted and the link switched off.
  // The '' in params satisfies the type and is not meant to be travelled to.
  return (
    <Card style={layout.stack} testID="job-hero">
      <AppText variant="h1" role="heading" aria-level={2} style={styles.large}>
        {job.title}
      </AppText>
      <View style={layout.rowSm}>
        {company.logo_url ? <Picture uri={company.logo_url} style={styles.logo} testID="job-company-logo" /> : null}
        <Touchable
          role="link"
          disabled={!company.ulid}
          onPress={() => router.push({ pathname: '/market/company/[ulid]', params: { ulid: company.ulid ?? '' } })}
          style={styles.company}
          testID="job-company"
        >
          <AppText variant="bodyStrong" color={company.ulid ? colors.accentPurple : colors.muted}>
            {company.name}
          </AppText>
          <TouchMargin y={12} />
        </Touchable>
        {company.verified ? <VerifiedBadge /> : null}
      </View>
      {job.pay_summary ? (
        <AppText variant="h1" color={colors.accentPurple} style={styles.large}>
          {job.pay_summary}
        </AppText>
      ) : null}
      <View style={styles.terms}>
        {[...new Set(terms)].map((term) => (term ? <Badge key={term}>{term}</Badge> : null))}
      </View>
      {place ? (
        <View style={layout.rowSm}>
          <MapPin size={16} color={colors.muted} />
          <AppText color={colors.muted}>{place}</AppText>
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  large: { fontSize: 22, letterSpacing: -0.4 },
  logo: { width: 24, height: 24, borderRadius: 6 },
  company: { flexShrink: 1 },
  terms: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
