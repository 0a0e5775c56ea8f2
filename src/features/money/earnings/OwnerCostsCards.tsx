/*
 * Shows what an owner pays for the truck outside the settlements, and in a second card how much
 * value the truck loses. The two have separate totals, which are never added up here. Each card
 * can also stand without figures: the first then says that it is empty, the second offers the way
 * to set up the equipment.
 */
import { View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { AppText, Button, Card, colors, dotted, Line, layout, TrendingDown, Wrench } from '@/kit';
import { CardTitle } from '../shared/CardTitle';
import { labelOf, useMoneyTexts } from '../shared/useMoneyTexts';
import type { DepreciationSummary, OwnerCosts } from './records';

/** What the truck costs the driver outside the settlements, and what it loses in value. */
export function OwnerCostsCards({ costs }: { costs?: OwnerCosts | null | undefined }) {
  const { t, dollars } = useMoneyTexts();
  // An owner-operator sees the card even at a total of 0, to learn what belongs here. Another
  // driver sees it only with costs: a total of 0 gives nothing, 500 cents gives the card.
  if (!costs || (!costs.owner_operator && costs.total_cents === 0)) return null;
  const { total_cents, lines, depreciation } = costs;
  // The total is left out of the title at 0, and a line without a cost per mile gets no caption.
  // Depreciation has its own card if there are units to show or a setup is still needed.
  return (
    <>
      <Card style={layout.stackSm}>
        <CardTitle
          icon={Wrench}
          title={t('money.ownerCosts.title')}
          right={total_cents > 0 ? <AppText variant="cardTitle">{dollars(total_cents)}</AppText> : null}
        />
        <AppText variant="caption">{t('money.ownerCosts.hint')}</AppText>
        <View>
          {lines.length === 0 ? <AppText color={colors.muted}>{t('money.ownerCosts.empty')}</AppText> : null}
          {lines.map(({ key, cents, per_mile_cents }, index) => (
            <Line
              key={key}
              title={labelOf('money.ownerCosts.keys', key, t)}
              titleLines={1}
              captions={[per_mile_cents != null && t('money.ownerCosts.line', { perMile: dollars(per_mile_cents) })]}
              amount={dollars(cents)}
              divider={index < lines.length - 1}
            />
          ))}
        </View>
      </Card>
      {depreciation.units.length > 0 || depreciation.needs_setup ? <DepreciationCard {...depreciation} /> : null}
    </>
  );
}

function DepreciationCard({ units, total_cents, per_mile_cents }: DepreciationSummary) {
  const { t, dollars } = useMoneyTexts();
  const router = useRouter();
  // The card is drawn only with units or with needs_setup, so having no units here means that the
  // setup is still to be done.
  const hasUnits = units.length > 0;
  // False if there is no cost per mile, which leaves the hint on its own. A cost of 0 still
  // counts.
  const perMile = per_mile_cents != null && t('money.ownerCosts.line', { perMile: dollars(per_mile_cents) });
  // The list appears from two units on, as a single one would only repeat the total in the title.
  // Rows are keyed by position because two units may carry the same label.
  return (
    <Card style={layout.stackSm}>
      <CardTitle
        icon={TrendingDown}
        title={t('money.ownerCosts.depreciation.title')}
        right={hasUnits ? <AppText variant="cardTitle">{dollars(total_cents)}</AppText> : null}
      />
      {hasUnits ? (
        <AppText variant="caption">{dotted(t('money.ownerCosts.depreciation.hint'), perMile)}</AppText>
      ) : (
        <>
          <AppText color={colors.muted}>{t('money.ownerCosts.depreciation.setup')}</AppText>
          <Button
            variant="secondary"
            label={t('money.ownerCosts.depreciation.setupButton')}
            onPress={() => router.push('/equipment')}
          />
        </>
      )}
      {units.length > 1 ? (
        <View>
          {units.map((unit) => (
            <View key={units.indexOf(unit)} style={layout.ruleAbove}>
              <Line title={unit.label} titleLines={1} amount={dollars(unit.cents)} />
            </View>
          ))}
        </View>
      ) : null}
    </Card>
  );
}
