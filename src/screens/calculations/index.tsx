/*
 * Shows the calculation templates above the history of saved calculations. The two come from
 * separate reads, so either part can appear while the other is loading or has failed. Their errors
 * are weighed together, to keep one lost connection from showing two cards.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { CalculationList, CalculationSkeleton } from '@/features/calculators/saved/CalculationList';
import { useCalculations, useCalculationTemplates } from '@/features/calculators/saved/queries';
import { TemplateStrip } from '@/features/calculators/saved/TemplateStrip';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, dashboardOverlap, layout, Screen, SkeletonSwap } from '@/kit';

export default function CalculationsScreen() {
  const { t } = useTexts();
  const templates = useCalculationTemplates();
  const list = useCalculations();
  // An error counts only while its read has no data. If the history is held and a refetch fails,
  // listError is null and the old list stays without a card.
  const [templatesError, listError] = [templates, list].map(({ data, error }) => (data ? null : error));
  // Without signal both fail: one card says so, and asks for both again.
  const retry = () => Promise.all([templatesError && templates.refetch(), listError && list.refetch()]);
  // With only the templates failed, their card stands under their heading and the history goes on
  // as usual. With both failed, the templates heading and card are left out and the single card
  // stands under the history. Retry refetches just the reads that count as failed, since a null
  // error ends its && before the call.
  return (
    <Screen>
      <AppHeader title={t('calculations.title')} onBack={useCloseScreen()} />
      <ContentSheet
        variant="sheet"
        overlap={dashboardOverlap}
        parallaxTitle={t('calculations.title')}
        contentStyle={layout.stack}
      >
        {templatesError && listError ? null : (
          <AppText variant="h3" role="heading">
            {t('calculations.templates')}
          </AppText>
        )}
        {templates.data ? <TemplateStrip templates={templates.data} /> : null}
        {templatesError && !listError ? <FailedCard error={templatesError} onRetry={retry} /> : null}
        <AppText variant="h3" role="heading">
          {t('calculations.history')}
        </AppText>
        <SkeletonSwap loading={list.isPending} skeleton={<CalculationSkeleton bodyHeight={12} />}>
          {list.data ? <CalculationList calculations={list.data} /> : null}
          {listError ? <FailedCard error={listError} onRetry={retry} /> : null}
        </SkeletonSwap>
      </ContentSheet>
    </Screen>
  );
}
