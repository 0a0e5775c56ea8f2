/*
 * Shows one policy of a carrier, either its current version or an older one named in the route.
 * Without both a carrier and a policy there is nothing to ask for, and an error card is shown
 * instead.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { PolicyPage } from '@/features/careers/carriers/PolicyPage';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, EmptyState, layout, Screen, ScrollText } from '@/kit';

/** Opened with `carrier` and `policy`, and with `version` for another than the current one. */
export default function CarrierPolicyScreen() {
  const { t } = useTexts();
  const { carrier, policy, version } = useTextParams('carrier', 'policy', 'version');
  // Only a version made of digits alone is used: "3" becomes 3, while "v3", "-1" or an empty text
  // becomes null, which stands for the current version. This keeps NaN from reaching PolicyPage.
  return (
    <Screen>
      <AppHeader title={t('carriers.policyTitle')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>
        {carrier && policy ? (
          <PolicyPage carrier={carrier} policy={policy} version={/^\d+$/.test(version) ? Number(version) : null} />
        ) : (
          <Card>
            <EmptyState icon={<ScrollText size={24} color={colors.muted} />} title={t('common.error')} />
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
