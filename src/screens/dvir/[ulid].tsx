import { ActivityIndicator } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { DvirReport } from '@/features/equipment/dvir/DvirReport';
import { inspectionTypeLabel } from '@/features/equipment/dvir/labels';
import { useDvir } from '@/features/equipment/dvir/queries';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, layout, Screen, spacing } from '@/kit';

export default function DvirDetailScreen() {
  const { t } = useTexts();
  const { data: report, error, refetch } = useDvir(useTextParams('ulid').ulid);
  return (
    <Screen>
      <AppHeader
        title={report ? inspectionTypeLabel(report.inspection_type, t) : t('dvir.detail')}
        onBack={useCloseScreen()}
      />
      <ContentSheet contentStyle={layout.stack}>
        {report ? (
          <DvirReport report={report} />
        ) : (
          <Card>
            {error ? (
              <FailedRead title={t('dvir.detailError')} error={error} onRetry={refetch} />
            ) : (
              <ActivityIndicator color={colors.accentPurple} style={{ margin: spacing.xl }} />
            )}
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
