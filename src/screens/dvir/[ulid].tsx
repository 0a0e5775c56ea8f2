/*
 * Shows one inspection report, read by the route's ulid. The inspection type stands in the header
 * once the report is there, and a general title before that. While there is no report, Unread gets
 * the read.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { DvirReport } from '@/features/equipment/dvir/DvirReport';
import { inspectionTypeLabel } from '@/features/equipment/dvir/labels';
import { useDvir } from '@/features/equipment/dvir/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function DvirDetailScreen() {
  const { t } = useTexts();
  const read = useDvir(useTextParams('ulid').ulid);
  const { data: report } = read;
  // Unread takes its title as a text key, not as translated text, unlike the header's title. It
  // has no children here, so no skeleton of the report's shape is given.
  return (
    <Screen>
      <AppHeader
        title={report ? inspectionTypeLabel(report.inspection_type, t) : t('dvir.detail')}
        onBack={useCloseScreen()}
      />
      <ContentSheet contentStyle={layout.stack}>
        {report ? <DvirReport report={report} /> : <Unread read={read} title="dvir.detailError" />}
      </ContentSheet>
    </Screen>
  );
}
