/*
 * Lists the driver's applications with their status, under a banner when one of them ended in a
 * hire. One read by useApplications feeds both the cards and the banner, so the two cannot
 * disagree. NoRows takes over when there are no rows and tells waiting, failure and emptiness
 * apart.
 */
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Briefcase, Card, colors, dotted, formatDate, layout, PartyPopper, spacing } from '@/kit';
import { applicationStatusLabel, applicationStatusTone } from '../labels';
import { useApplications } from '../queries';
import type { JobApplication } from '../records';
import { NoRows } from './NoRows';

export function ApplicationsList() {
  const { t } = useTexts();
  const read = useApplications();
  const applications = read.data?.data ?? [];
  // The search stops at the first match: with two hired applications the banner names the company
  // of the one that stands first in the answer.
  const hired = applications.find(({ status }) => status === 'hired');
  return (
    <List
      data={applications}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => <ApplicationCard application={item} testID={`application-${item.ulid}`} />}
      ListHeaderComponent={hired ? <HiredBanner company={hired.company_name} /> : null}
      ListEmptyComponent={
        <NoRows
          read={read}
          failed={t('jobs.applicationsError')}
          icon={Briefcase}
          title={t('jobs.noApplications')}
          hint={t('jobs.noApplicationsHint')}
        />
      }
    />
  );
}

function HiredBanner({ company }: { company: string }) {
  const { t } = useTexts();
  return (
    <Card style={[layout.row, styles.banner]} testID="hired-banner">
      <PartyPopper size={26} color={colors.onDark} />
      <View style={styles.texts}>
        <AppText variant="cardTitle" color={colors.onDark}>
          {t('jobs.hiredTitle', { company })}
        </AppText>
        <AppText variant="caption" color={colors.onDarkMuted}>
          {t('jobs.hiredBody')}
        </AppText>
      </View>
    </Card>
  );
}

function ApplicationCard({ application, testID }: { application: JobApplication; testID: string }) {
  // The language is needed beside t because the date is written by formatDate and not taken from
  // the texts.
  const { t, language } = useTexts();
  const { job_title, company_name, created_at, status } = application;
  // The title is cut to one line and the texts take the width that the badge leaves, so a long
  // title shortens and does not push the status off the card.
  return (
    <Card elevation="list" style={layout.row} testID={testID}>
      <View style={styles.texts}>
        <AppText variant="cardTitle" numberOfLines={1}>
          {job_title}
        </AppText>
        <AppText variant="caption">{dotted(company_name, formatDate(created_at, language))}</AppText>
      </View>
      <Badge tone={applicationStatusTone(status)} style={styles.status}>
        {applicationStatusLabel(status, t)}
      </Badge>
    </Card>
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: spacing.md, backgroundColor: colors.inkAlt },
  texts: { flex: 1, gap: spacing.xs },
  status: { alignSelf: 'center' },
});
