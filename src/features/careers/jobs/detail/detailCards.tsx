/*
 * Draws the two text cards of a posting, its details and its requirements. Both return null when
 * they have nothing to show, so JobPage places them without asking first. Lists of plain texts
 * pass through keyed, which gives React keys that do not clash.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, CheckCircle2, colors, layout, spacing } from '@/kit';
import type { Job } from '../records';

/** A posting may say the same thing twice, so its text alone is no key. */
const keyed = (texts: string[]) => texts.map((text, index) => ({ text, key: `${index} ${text}` }));

export function DetailsCard({ job: { description, lanes, pay_description, benefits } }: { job: Job }) {
  const { t } = useTexts();
  // One filled field is enough for the card. Benefits count as empty both when they are missing
  // and when the list has no entries.
  if (!description && !lanes && !pay_description && !benefits?.length) return null;
  // With the benefits ['Dental', 'Dental'] the keys are '0 Dental' and '1 Dental', so both badges
  // are drawn.
  return (
    <Card style={layout.stack} testID="job-details">
      <AppText variant="cardTitle" role="heading" aria-level={2}>
        {t('jobs.details.description')}
      </AppText>
      {description ? (
        <AppText color={colors.muted} style={styles.prose}>
          {description}
        </AppText>
      ) : null}
      <Detail label={t('jobs.details.lanes')} text={lanes} />
      <Detail label={t('jobs.details.pay')} text={pay_description} />
      {benefits?.length ? (
        <View style={styles.benefits}>
          {keyed(benefits).map(({ text, key }) => (
            <Badge key={key} tone="info">
              {text}
            </Badge>
          ))}
        </View>
      ) : null}
    </Card>
  );
}

/**
 * Null or empty text takes its label away too, so DetailsCard hands over lanes and pay unchecked.
 */
const Detail = ({ label, text }: { label: string; text: string | null }) =>
  text ? (
    <View>
      <AppText variant="caption">{label}</AppText>
      <AppText style={styles.prose}>{text}</AppText>
    </View>
  ) : null;

export function RequirementsCard({ requirements }: { requirements: string[] }) {
  const { t } = useTexts();
  // Unlike benefits, requirements have to be a list by now: length is read without a check for
  // null.
  if (requirements.length === 0) return null;
  return (
    <Card style={layout.stack}>
      <AppText variant="cardTitle" role="heading" aria-level={2}>
        {t('jobs.details.requirements')}
      </AppText>
      {keyed(requirements).map(({ text, key }) => (
        <View key={key} style={styles.requirement}>
          <CheckCircle2 size={18} color={colors.success} />
          <AppText style={layout.fill}>{text}</AppText>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  prose: { lineHeight: 20 },
  benefits: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  requirement: { flexDirection: 'row', gap: spacing.sm },
});
