import { View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Calculator,
  Card,
  ChevronRight,
  colors,
  EmptyState,
  formatDate,
  layout,
  Skeleton,
  Touchable,
} from '@/kit';
import { KindBadge } from './KindBadge';
import type { Calculation } from './records';

export function CalculationList({ calculations }: { calculations: Calculation[] }) {
  const { t, language } = useTexts();
  const router = useRouter();
  if (calculations.length === 0) {
    return <EmptyState icon={<Calculator size={24} color={colors.muted} />} title={t('calculations.empty')} />;
  }
  return (
    <View style={layout.stack}>
      {calculations.map(({ ulid, name, kind, period_start, period_end }) => (
        <Touchable
          key={ulid}
          onPress={() => router.push({ pathname: '/calculations/[ulid]', params: { ulid } })}
          testID={`calculation-${ulid}`}
        >
          <Card elevation="list" style={layout.row}>
            <View style={[layout.fill, layout.stackXs]}>
              <AppText variant="cardTitle" numberOfLines={1}>
                {name ?? '—'}
              </AppText>
              <AppText variant="caption">
                {`${formatDate(period_start, language)} — ${formatDate(period_end, language)}`}
              </AppText>
            </View>
            <KindBadge kind={kind} />
            <ChevronRight size={16} color={colors.muted3} />
          </Card>
        </Touchable>
      ))}
    </View>
  );
}

/** A bar for the name, and a bar or a block for what follows it. */
export const CalculationSkeleton = ({ bodyHeight }: { bodyHeight: number }) => (
  <Card style={layout.stack}>
    <Skeleton width="60%" />
    <Skeleton height={bodyHeight} />
  </Card>
);
