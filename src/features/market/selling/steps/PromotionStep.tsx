/*
 * Offers the free plan and the paid boosts as a radio list and writes the chosen plan's code to
 * the draft. `PromotionStep` connects the form and the query to `WizardPromotionStep`, which puts
 * the rows in order and decides which one is chosen, while `PlanRow` works out how a single plan
 * looks and whether it can be pressed. The free plan leads the list in every state, so there is
 * something to choose even before the plans arrive.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatCents, radius, Skeleton, Tag, Touchable } from '@/kit';
import { useListingPlans } from '../../sellerQueries';
import type { ListingPlan } from '../../sellerRecords';
import { OptionRow } from '../OptionRow';
import { BOOST_TIERS, TIER_ICONS } from '../tiers';
import type { StepProps } from '../wizard/useWizardForm';

/**
 * Stands in when the list holds no plan without a tier, as while it is still loading.
 */
const FREE_PLAN: ListingPlan = { code: 'free' };

type WizardPromotionStepProps = {
  plans: ListingPlan[];
  loading: boolean;
  value: string;
  onChange: (code: string) => void;
};

/** The choice stays in the draft: no plan is requested from here. */
export function PromotionStep({ form: { draft, patch } }: StepProps) {
  const { data = [], isPending } = useListingPlans();
  return (
    <WizardPromotionStep
      plans={data}
      loading={isPending}
      value={draft.planCode}
      onChange={(planCode) => patch({ planCode })}
    />
  );
}

function WizardPromotionStep({ plans, loading, value, onChange }: WizardPromotionStepProps) {
  const { t } = useTexts();
  // A plan without a tier counts as the free one and is moved to the front; the others keep their
  // order. Plans with the tiers top, none, premium become none, top, premium.
  const free = plans.find(({ tier }) => !tier) ?? FREE_PLAN;
  const rows = [free, ...plans.filter(({ tier }) => tier)];
  // A stored code that matches no row, such as a paid plan's code while the list loads, shows the
  // free row as chosen. The draft keeps its code, since `onChange` runs only on a press. The rows
  // compare by reference, which works because `chosen` is taken from the same array or is `free`
  // itself.
  const chosen = rows.find(({ code }) => code === value) ?? free;
  return (
    <>
      {rows.map((plan) => (
        <PlanRow key={plan.code} plan={plan} isChosen={plan === chosen} onPress={() => onChange(plan.code)} />
      ))}
      {loading ? <Skeleton height={64} radius={radius.card} /> : null}
      <AppText variant="caption">{t('market.my.promotion.note')}</AppText>
    </>
  );
}

function PlanRow({ plan, isChosen, onPress }: { plan: ListingPlan; isChosen: boolean; onPress: () => void }) {
  const { t, language } = useTexts();
  const isFree = !plan.tier;
  // A paid plan needs `is_active` to be exactly true; a missing flag counts as not offered. Such a
  // row is dimmed and disabled, and shows the "soon" text without a price.
  const isOffered = isFree || plan.is_active === true;
  // A tier that this version doesn't know shows with its name and price alone.
  const tier = BOOST_TIERS.find((known) => known === plan.tier);
  // Completes a text key: 'free' leads to `market.my.promotion.freeHint`, 'top' to
  // `market.my.promotion.topHint`. It stays undefined for an unknown tier, which keeps a key
  // without a text from being looked up.
  const hint = isFree ? 'free' : tier;
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      disabled={!isOffered}
      onPress={onPress}
      style={!isOffered && styles.off}
    >
      <Card elevation="none" style={[styles.card, isChosen && styles.chosen]}>
        <OptionRow
          icon={tier ? TIER_ICONS[tier] : Tag}
          title={isFree ? t('market.my.promotion.free') : (plan.name ?? '')}
          hint={hint && t(`market.my.promotion.${hint}Hint`)}
        >
          <View style={styles.price}>
            {isOffered ? (
              <AppText variant="bodyStrong">
                {isFree ? t('market.my.promotion.freePrice') : formatCents(plan.price_cents ?? 0, 'USD', language)}
              </AppText>
            ) : null}
            {isFree ? null : (
              <AppText variant="caption">
                {isOffered
                  ? t('market.my.promotion.days', { count: plan.duration_days ?? 0 })
                  : t('market.my.promotion.soon')}
              </AppText>
            )}
          </View>
        </OptionRow>
      </Card>
    </Touchable>
  );
}

/**
 * The border is 2 wide in both states and only its colour changes, so choosing a plan doesn't
 * shift the rows.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 2, borderColor: colors.hairline },
  chosen: { borderColor: colors.accentPurple },
  off: { opacity: 0.6 },
  price: { alignItems: 'flex-end' },
});
