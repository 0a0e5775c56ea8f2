/*
 * Offers one row per tier in BOOST_TIERS, and a press sends that tier for the listing with the
 * given ulid. The rows come from the constant and not from the loaded plans, so they can be
 * pressed before the plans arrive; the plans add just a price. An accepted request closes the
 * sheet and then says that it was sent. A failed one shows its reason and leaves the sheet open
 * for another try.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ApiError } from '@/core/api/errors';
import { failureText } from '@/core/form/failures';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, colors, formatCents, layout, radius, spacing, Touchable, useOneAtATime } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import type { PromotionTier } from '../../records';
import { useBoostListing, useListingPlans } from '../../sellerQueries';
import { OptionRow } from '../OptionRow';
import { BOOST_TIERS, TIER_ICONS } from '../tiers';

/** Asks for a paid placement. Nothing is charged here. */
export function BoostSheet({ ulid, onClose }: { ulid: string; onClose: () => void }) {
  const { t, language } = useTexts();
  const plans = useListingPlans().data;
  const { mutateAsync: boost, isPending } = useBoostListing();
  // The answer may come after the seller has closed the sheet, so the success path goes through
  // this wrapper instead of calling onClose itself.
  const close = useWhileMounted(onClose);

  const request = useOneAtATime((tier: PromotionTier) =>
    boost({ ulid, tier }).then(
      () => {
        close();
        showDialog({ title: t('market.my.boostSentTitle'), message: t('market.my.boostSentBody') });
      },
      (failure) => {
        // Too many requests get words of their own; other failures get the text that failureText
        // picks.
        const isThrottled = failure instanceof ApiError && failure.kind === 'rate_limited';
        showDialog({ title: isThrottled ? t('market.detail.throttled') : failureText(failure, t) });
      },
    ),
  );

  return (
    <BottomSheet visible onClose={onClose} closeLabel={t('common.cancel')} testID="boost-sheet">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.stack}>
        <AppText variant="h2" role="heading">
          {t('market.my.boostTitle')}
        </AppText>
        <AppText variant="caption">{t('market.my.boostHint')}</AppText>
        {BOOST_TIERS.map((tier) => {
          // Undefined while the plans load, or when none has this tier; the row then stands
          // without a price. An inactive plan hides its price too, but its tier can still be
          // requested.
          const plan = plans?.find((candidate) => candidate.tier === tier);
          return (
            <Touchable
              key={tier}
              disabled={isPending}
              onPress={() => request(tier)}
              style={[styles.row, isPending && styles.dimmed]}
            >
              <OptionRow
                icon={TIER_ICONS[tier]}
                title={t(`market.promotion.${tier}`)}
                hint={t(`market.my.promotion.${tier}Hint`)}
              >
                {plan?.is_active ? (
                  <AppText variant="bodyStrong">{formatCents(plan.price_cents ?? 0, 'USD', language)}</AppText>
                ) : null}
              </OptionRow>
            </Touchable>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { padding: spacing.md, borderWidth: 1, borderColor: colors.hairline3, borderRadius: radius.card },
  dimmed: { opacity: 0.6 },
});
