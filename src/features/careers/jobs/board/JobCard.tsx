/*
 * Draws one posting as a row of the board: title and pay, then the company, then driver type,
 * place and lanes. It keeps no state and asks for no data; a tap on the card calls onPress, and
 * JobsList decides where that leads.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, BadgeCheck, Card, colors, layout, MapPin, spacing, Touchable } from '@/kit';
import { driverTypeLabel } from '../labels';
import type { Job } from '../records';

type JobCardProps = { job: Job; onPress: () => void; testID?: string };

export function JobCard({ job, onPress, testID }: JobCardProps) {
  const { t } = useTexts();
  // Pay, state and lanes are left out when they are null or empty. The ternaries end in null for a
  // reason: with &&, an empty string would itself land in a View, and React Native takes text only
  // inside Text.
  return (
    <Touchable pressedOpacity={0.9} onPress={onPress} testID={testID}>
      <Card elevation="list" style={layout.stackSm}>
        <View style={styles.head}>
          <AppText variant="cardTitle" numberOfLines={2} style={layout.fill}>
            {job.title}
          </AppText>
          {job.pay_summary ? (
            <Badge tone="success" style={styles.pay}>
              {job.pay_summary}
            </Badge>
          ) : null}
        </View>
        <View style={styles.line}>
          <AppText variant="caption" numberOfLines={1} style={styles.company}>
            {job.company.name}
          </AppText>
          {job.company.verified ? (
            <>
              <BadgeCheck size={14} color={colors.accentPurple} />
              <AppText variant="caption" color={colors.accentPurple}>
                {t('jobs.verified')}
              </AppText>
            </>
          ) : null}
        </View>
        <View style={styles.line}>
          <Badge>{driverTypeLabel(job.driver_type, t)}</Badge>
          {job.state ? (
            <>
              <MapPin size={14} color={colors.muted} />
              <AppText variant="caption">{job.state}</AppText>
            </>
          ) : null}
          {job.lanes ? (
            <AppText variant="caption" color={colors.muted3} numberOfLines={1} align="right" style={layout.fill}>
              {job.lanes}
            </AppText>
          ) : null}
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * Pay may take half of the row at most, so the title keeps its space beside a long pay text. The
 * company's name may shrink, which leaves room for the verified mark after it.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pay: { maxWidth: '50%' },
  company: { flexShrink: 1 },
});
