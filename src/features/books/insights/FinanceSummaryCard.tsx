/*
 * Reads the insights of the current year, lets `financeItems` choose what can be shown, and passes
 * the result to the rows. Until the first answer a skeleton holds the place.
 */
import { StyleSheet, View } from 'react-native';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout, Skeleton, Stagger, spacing } from '@/kit';
import { monthOf, yearOf } from '../days';
import { usePersonalInsights } from '../own/queries';
import { FinanceRows } from './FinanceRows';
import { financeItems } from './financeItems';

type FinanceSummaryCardProps = { showBreakeven?: boolean; staggerIndex?: number; testID?: string };

/** An owner-operator's year on Home. Draws nothing when too little of it is known. */
export function FinanceSummaryCard({ showBreakeven = false, staggerIndex, testID }: FinanceSummaryCardProps) {
  const { t } = useTexts();
  const today = useToday();
  const { data, isPending } = usePersonalInsights(yearOf(today));
  // Year and month come from the same `today`, so they turn together at New Year.
  const items = data && financeItems(data, monthOf(today) + 1, showBreakeven);
  // A failed first read is no longer pending and has no items, so the card goes away without an
  // error.
  if (!isPending && !items) return null;

  const card = items ? (
    <Card style={styles.card} testID={testID}>
      <View style={[layout.row, styles.head]}>
        <AppText variant="cardTitle" style={layout.fill}>
          {t('home.finance.title')}
        </AppText>
        <AppText variant="caption">{t('home.mode')}</AppText>
      </View>
      <FinanceRows {...items} isFromStatements={data.gross_source === 'statements'} />
    </Card>
  ) : (
    <Card style={layout.stack} testID={testID && `${testID}-skeleton`}>
      <Skeleton width="35%" />
      <Skeleton height={48} />
      <Skeleton height={48} />
    </Card>
  );
  // Compared with `undefined`, because 0 is a place in the order too.
  return staggerIndex === undefined ? card : <Stagger index={staggerIndex}>{card}</Stagger>;
}

const styles = StyleSheet.create({ card: { paddingBottom: spacing.xs }, head: { marginBottom: spacing.md } });
