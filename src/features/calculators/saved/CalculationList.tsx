/*
 * Lists saved calculations as cards that lead to their own screens, and supplies the placeholder
 * drawn while such content loads. The list gets finished data through its props and does no
 * reading itself.
 */
import { View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Calculator, Card, colors, EmptyState, formatDate, LinkCard, layout, Skeleton } from '@/kit';
import { KindBadge } from './KindBadge';
import type { Calculation } from './records';

export function CalculationList({ calculations }: { calculations: Calculation[] }) {
  const { t, language } = useTexts();
  const router = useRouter();
  // An empty array is taken to mean that nothing is saved. The caller must therefore not pass one
  // for a read that failed or is still running.
  if (calculations.length === 0) {
    return <EmptyState icon={<Calculator size={24} color={colors.muted} />} title={t('calculations.empty')} />;
  }
  // A calculation without a name gets a dash as its title, so the card still has something to
  // press.
  return (
    <View style={layout.stack}>
      {calculations.map(({ ulid, name, kind, period_start, period_end }) => (
        <LinkCard
          key={ulid}
          title={name ?? '—'}
          caption={`${formatDate(period_start, language)} — ${formatDate(period_end, language)}`}
          right={<KindBadge kind={kind} />}
          elevation="list"
          onPress={() => router.push({ pathname: '/calculations/[ulid]', params: { ulid } })}
          testID={`calculation-${ulid}`}
        />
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
