/*
 * Sums up the costs of a unit in a loan row and a caption, above a tile that unfolds the sections
 * for editing them. Whether it is unfolded belongs to the parent: the tile toggles it, while the
 * loan row can only open it. The loan row needs just the unit's record, so it appears without
 * waiting for the cost reads behind the caption.
 */
import { StyleSheet, View } from 'react-native';
import { FailedLine } from '@/core/screen/FailedLine';
import { useNow } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  CircleDollarSign,
  colors,
  formatCents,
  IconTile,
  Landmark,
  layout,
  Skeleton,
  spacing,
  Touchable,
} from '@/kit';
import { CostsSection } from '../costs/CostsSection';
import { costsOfUnit, unitCosts } from '../costs/costRecords';
import { unitEconContribution } from '../costs/economics';
import { DepreciationSection } from '../depreciation/DepreciationSection';
import { useCostSummary, useCosts } from '../queries';
import type { OwnUnit } from '../records';
import { SectionTile } from '../tiles/SectionTile';
import { EconomicsSection } from './EconomicsSection';
import { costCaption, loanOf } from './figures';

type FinanceBlockProps = { own: OwnUnit; expanded: boolean; onExpand: (expanded: boolean) => void };

/** What a unit costs to own and to run, and behind a tile the editors of those figures. */
export function FinanceBlock({ own, expanded, onExpand }: FinanceBlockProps) {
  const { t } = useTexts();
  return (
    <>
      <LoanRow own={own} onPress={() => onExpand(true)} />
      <CostCaption own={own} />
      <SectionTile
        icon={CircleDollarSign}
        tint={colors.ink}
        title={t('equipment.section.costs')}
        open={expanded}
        onToggle={() => onExpand(!expanded)}
        testID="tile-costs"
      />
      {expanded ? (
        <>
          <EconomicsSection own={own} />
          <CostsSection own={own} />
          <DepreciationSection equipableType={own.type} unitUlid={own.unit.ulid} />
        </>
      ) : null}
    </>
  );
}

function LoanRow({ own, onPress }: { own: OwnUnit; onPress: () => void }) {
  const { t, language } = useTexts();
  // Null for a trailer, for a truck that is owned or rented, and where no payment is recorded. A
  // payment of 0 still gives a row. The percentage is left out without a price or a balance; a
  // price of 100,000 with 25,000 still owed gives 75.
  const loan = loanOf(own);
  if (!loan) return null;
  return (
    <Touchable onPress={onPress} testID="finance-loan">
      <Card style={styles.loan}>
        <IconTile size={42} background={colors.indigoTint}>
          <Landmark size={20} color={colors.accentPurple} />
        </IconTile>
        <View style={layout.texts}>
          <AppText variant="cardTitle">
            {t('equipment.finance.loanRow', { payment: formatCents(loan.paymentCents, 'USD', language) })}
          </AppText>
          {loan.paidPct === null ? null : (
            <AppText variant="caption">{t('equipment.finance.paidPct', { pct: loan.paidPct })}</AppText>
          )}
        </View>
      </Card>
    </Touchable>
  );
}

/** Only from the rows and the summary together: with one of them missing a payment would count twice or not at all. */
function CostCaption({ own: { type, unit } }: { own: OwnUnit }) {
  const { t, language } = useTexts();
  const costs = useCosts();
  const summary = useCostSummary();
  const now = useNow();
  // Data is looked at before errors, so a failed refresh doesn't hide a caption that can still be
  // worked out. With data missing, one failed read is enough for the failure line; otherwise the
  // placeholder waits.
  if (!costs.data || !summary.data) {
    const reads = [costs, summary];
    return reads.some(({ isError }) => isError) ? (
      <FailedLine reads={reads} />
    ) : (
      <Skeleton style={styles.waiting} width="70%" />
    );
  }
  // Neither read is asked for a particular unit, so this unit's share is picked out of both by its
  // ulid.
  const contribution = unitEconContribution({
    bucket: unitCosts(summary.data, unit.ulid),
    rows: costsOfUnit(costs.data, unit.ulid),
    unit,
    isTruck: type === 'truck',
    now,
  });
  // Only a truck brings rates for maintenance and fuel: 10 cents a mile from costs, 15 for
  // maintenance and 60 for fuel make 85. With null those rates count as 0, loaded equals empty,
  // and the caption has a single figure a mile. A unit without costs gets no caption.
  const caption = costCaption(contribution, type === 'truck' ? unit : null, t, language);
  return caption ? (
    <AppText variant="label" align="center" testID="finance-caption">
      {caption}
    </AppText>
  ) : null;
}

const styles = StyleSheet.create({
  loan: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: 14 },
  waiting: { alignSelf: 'center' },
});
