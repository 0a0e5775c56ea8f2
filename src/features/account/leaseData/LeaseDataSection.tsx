/*
 * Shows the driver's agreement under a heading, in whichever state the query is in: loading,
 * failed, not started, or present. The heading stands outside `Content`, so it stays in place
 * while the state below it changes. When there is an agreement, its card comes first and then one
 * card per section, in the server's order.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, layout, radius, Skeleton } from '@/kit';
import { AgreementCard } from './AgreementCard';
import { usePersonalData } from './personalData';
import { SectionCard } from './SectionCard';

/** A company driver's agreement with the company that is worked for. */
export function LeaseDataSection() {
  const { t } = useTexts();
  return (
    <View style={layout.stack} testID="profile-lease-data">
      <AppText variant="micro" color={colors.muted} role="heading" aria-level={2}>
        {t('personalData.sectionTitle').toUpperCase()}
      </AppText>
      <Content />
    </View>
  );
}

function Content() {
  const { t } = useTexts();
  const { data, isPending, refetch } = usePersonalData();
  if (isPending) return <Skeleton height={120} radius={radius.card} />;
  // Data is missing both while the first answer is awaited and after it has failed, so the pending
  // check has to come first. If a later refresh fails, the query keeps the earlier data and the
  // agreement stays on screen.
  if (!data) {
    return (
      <Card style={layout.stackSm} testID="personal-error">
        <AppText>{t('personalData.error')}</AppText>
        <Button variant="secondary" label={t('common.retry')} onPress={refetch} />
      </Card>
    );
  }
  // This is a proper answer from the server, saying that no agreement has been started, so there
  // is no retry button.
  if (!data.personal) {
    return (
      <Card style={layout.stackSm} testID="personal-empty">
        <AppText variant="h3">{t('personalData.emptyTitle')}</AppText>
        <AppText color={colors.muted}>{t('personalData.emptyHint')}</AppText>
      </Card>
    );
  }
  return (
    <>
      <AgreementCard agreement={data.personal} />
      {data.personal.sections.map((section) => (
        <SectionCard key={section.key} section={section} />
      ))}
    </>
  );
}
