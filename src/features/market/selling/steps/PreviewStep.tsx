/*
 * Shows the draft twice: as the card that buyers get in the market, and as a summary with price,
 * category, description and photo count. Both read the same `item`, built on each render from the
 * wizard's form, so they agree on title and price. Nothing can be changed here, and a press on the
 * card does nothing.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, dotted, layout } from '@/kit';
import { ListingPrice } from '../../cards/ListingPrice';
import { MarketItemCard } from '../../cards/MarketItemCard';
import { categoryLabel } from '../../labels';
import { useCategories } from '../../taxonomy/queries';
import { previewOf } from '../draft/draftRecords';
import type { StepProps } from '../wizard/useWizardForm';
import { SmallLabel } from './fields';

export function PreviewStep({ form: { draft, category, photos, video } }: StepProps) {
  const { t } = useTexts();
  // The order matters: the fields after the spread win over those from `previewOf`. An empty title
  // becomes the untitled text, and a draft without photos gets a null cover.
  const item = {
    ...previewOf(draft, useCategories()),
    title: draft.title || t('market.my.untitled'),
    cover_url: photos[0]?.uri ?? null,
    has_video: video !== null,
    category_group: category?.slug ?? null,
  };
  return (
    <>
      <SmallLabel>{t('market.my.previewAsBuyers')}</SmallLabel>
      <MarketItemCard item={item} onPress={() => {}} />
      <Card style={layout.stackSm} testID="wizard-summary">
        <AppText variant="h3" role="heading">
          {item.title}
        </AppText>
        <ListingPrice cents={item.price_cents} period={draft.pricePeriod} variant="h2" color={colors.accentPurple} />
        {category ? <AppText variant="caption">{categoryLabel(category)}</AppText> : null}
        {draft.description ? <AppText>{draft.description}</AppText> : null}
        <AppText variant="caption">
          {dotted(t('market.my.photosCount', { count: photos.length }), item.has_video && t('market.videoBadge'))}
        </AppText>
      </Card>
      <AppText variant="caption">{t('market.my.moderationHint')}</AppText>
    </>
  );
}
