/*
 * Shows the recipient's details, then at most one sentence about the form, then the open issues.
 * An exemption outranks the rest: its sentence replaces the one about the threshold, and the
 * issues are hidden even if the server sent some. A missing number or address shows as a dash, so
 * its label stays in place.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Card, colors, layout, radius, spacing } from '@/kit';
import { CardTitle } from '../../shared/CardTitle';
import { labelOf, useMoneyTexts } from '../../shared/useMoneyTexts';
import type { Form1099 } from '../records';

/** What the office holds about the recipient, and what still keeps it from issuing the form. */
export function RecipientCard({ form, thresholdCents }: { form: Form1099; thresholdCents: number }) {
  const { t, day, dollars } = useMoneyTexts();
  // A null type leaves a leading space, which `trim` removes: "•••4821". Without the digits there
  // is only the dash, even if the type is known.
  const tin = form.tin_last4 ? `${form.tin_type ?? ''} •••${form.tin_last4}`.trim() : '—';
  const w9 = form.w9_received_at ? t('tax1099.w9Received', { date: day(form.w9_received_at) }) : t('tax1099.w9Missing');
  // Strictly below: with a threshold of 60,000 cents, 59,999 gets the sentence and 60,000 gets
  // `false`, which renders nothing.
  const belowThreshold =
    form.box1_cents < thresholdCents && t('tax1099.threshold', { amount: dollars(thresholdCents) });
  const sentence = form.exempt ? t('tax1099.exempt') : belowThreshold;
  return (
    <Card elevation="list" style={layout.stack}>
      <CardTitle title={t('tax1099.recipient')} />
      <Field label={t('tax1099.name')} value={form.business_name ?? form.name} />
      <Field label={t('tax1099.tin')} value={tin} />
      <Field label={t('tax1099.address')} value={form.address ?? '—'} />
      <Field label={t('tax1099.w9')} value={w9} />
      {sentence ? <AppText variant="caption">{sentence}</AppText> : null}
      {form.issues.length > 0 && !form.exempt ? (
        <View style={styles.issues}>
          <AppText variant="bodyStrong" color={colors.warning}>
            {t('tax1099.issuesTitle')}
          </AppText>
          {form.issues.map((issue) => (
            <AppText key={issue} color={colors.warning}>
              {`• ${labelOf('tax1099.issue', issue, t)}`}
            </AppText>
          ))}
        </View>
      ) : null}
    </Card>
  );
}

const Field = ({ label, value }: { label: string; value: string }) => (
  <View>
    <AppText variant="caption">{label}</AppText>
    <AppText variant="bodyStrong">{value}</AppText>
  </View>
);

const styles = StyleSheet.create({
  issues: { gap: 2, padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.warningBg },
});
