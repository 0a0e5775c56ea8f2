/*
 * Reads the insights of one year and hands the same record to each section. Until there is data
 * `Unread` replaces the whole panel, so no section has to cope with a missing record. The owner's
 * cost split also needs a capability of the session.
 */
import { View } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, layout } from '@/kit';
import { yearOf } from '../days';
import { usePersonalInsights } from '../own/queries';
import { ExpenseBreakdown } from './ExpenseBreakdown';
import { MetricsRow } from './MetricsRow';
import { MonthlyTrend } from './MonthlyTrend';
import { OwnerCostSplit } from './OwnerCostSplit';
import { PerDiemHero } from './PerDiemHero';

/** An owner-operator's year at a glance; this year, unless another is given. */
export function InsightsPanel({ year }: { year?: number }) {
  const { t } = useTexts();
  const router = useRouter();
  const { canManageEquipment } = useCapabilities();
  // Read even when a year is given: behind the `??` below, the hook would run on some renders
  // only, which React doesn't allow.
  const thisYear = yearOf(useToday());
  const read = usePersonalInsights(year ?? thisYear);
  const insights = read.data;
  if (!insights) return <Unread read={read} title="insights.error" />;
  // An empty disclaimer gives way to the app's own text, as a missing one does.
  return (
    <View style={layout.stack} testID="insights">
      <PerDiemHero perDiem={insights.per_diem} onPress={() => router.push('/personal/per-diem')} />
      <MetricsRow insights={insights} />
      <ExpenseBreakdown insights={insights} />
      {canManageEquipment ? <OwnerCostSplit insights={insights} /> : null}
      <MonthlyTrend months={insights.monthly} />
      <Button
        variant="secondary"
        label={t('insights.taxPackage')}
        onPress={() => router.push('/personal/tax-package')}
      />
      <AppText variant="caption" align="center">
        {insights.disclaimer || t('insights.disclaimer')}
      </AppText>
    </View>
  );
}
