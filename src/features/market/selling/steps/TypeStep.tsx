/*
 * Chooses the kind of the listing and its category. The kind narrows the list of categories below
 * it, and the tick follows the category that the form has resolved. Both choices go through
 * `withKind` or `withCategory`, which get the whole draft and return the patch, so the rules that
 * tie the two together stay out of this component.
 */
import { MARKETPLACE_SELL_KINDS } from '@/core/catalog/enums';
import { useTexts } from '@/i18n/i18n';
import { Card, Check, colors, ListRow, spacing } from '@/kit';
import { categoryLabel, kindLabel } from '../../labels';
import { categoryIcon } from '../../taxonomy/categoryIcon';
import { useCategories } from '../../taxonomy/queries';
import { withCategory, withKind } from '../draft/draftRules';
import type { StepProps } from '../wizard/useWizardForm';
import { LabelledChips, optionsFrom, SmallLabel } from './fields';

export function TypeStep({ form: { draft, patch, category: chosen } }: StepProps) {
  const { t } = useTexts();
  const { kind } = draft;
  // Without a kind in the draft the list is complete, although the chips then show
  // 'equipment_sale'. Once a kind is set, a category stays only if its `kind_scope` includes it;
  // one without a scope drops out.
  const categories = useCategories().filter(({ kind_scope }) => kind === null || kind_scope?.includes(kind));
  return (
    <>
      <Card>
        <LabelledChips
          label={t('market.filters.kind')}
          options={optionsFrom(MARKETPLACE_SELL_KINDS, (value) => kindLabel(value, t))}
          value={kind ?? 'equipment_sale'}
          onChange={(value) => patch(withKind(draft, value))}
        />
      </Card>
      <SmallLabel>{t('market.filters.category')}</SmallLabel>
      <Card padded={false} style={{ paddingHorizontal: spacing.screen }}>
        {categories.map((category, index) => (
          <ListRow
            key={category.id}
            label={categoryLabel(category)}
            icon={categoryIcon(category.slug)}
            right={
              category.id === chosen?.id ? <Check size={18} color={colors.accentPurple} strokeWidth={2.5} /> : null
            }
            chevron={false}
            divider={index < categories.length - 1}
            onPress={() => patch(withCategory(draft, category))}
            testID={`wizard-category-${category.slug}`}
          />
        ))}
      </Card>
    </>
  );
}
