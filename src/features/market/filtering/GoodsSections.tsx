/*
 * Builds the filter sections for products and services. `form.shape`, derived from the form,
 * decides which ones appear, and every control writes to the same `form`. A few choices touch more
 * than one parameter, so they call `form.change` with all of them at once. Category and
 * subcategory are two controls over the single parameter `category`.
 */
import { MARKETPLACE_CONDITIONS } from '@/core/catalog/enums';
import { makeOptions } from '@/core/catalog/vehicleCatalog';
import { useTexts } from '@/i18n/i18n';
import { SegmentedControl, TextField } from '@/kit';
import { bodyTypeLabel, categoryLabel, conditionLabel, kindLabel, techConditionLabel } from '../labels';
import { TECH_CONDITIONS } from '../records';
import type { MarketCategory } from '../taxonomy/records';
import { AnySelect, labelled, OptionSection, Range, Section, withAny } from './pieces';
import type { FilterForm } from './useFilterForm';

/**
 * Kinds offered for products only; `withAny` adds the choice that sets none of them.
 */
const KINDS = ['equipment_sale', 'equipment_rent', 'equipment_lease'] as const;

/**
 * Ids become strings because the form's values, like the route's parameters, are text.
 */
const optionOf = (category: MarketCategory) => ({ value: String(category.id), label: categoryLabel(category) });

/** The filters of products and services. */
export function GoodsSections({ form }: { form: FilterForm }) {
  const { t } = useTexts();
  // The make is asked for at most once: among the vehicle fields when `isVehicle` holds, otherwise
  // in a section of its own if `hasMake` does. The price range is there in every case.
  const { segment, isVehicle, hasCondition, hasMake } = form.shape;
  const kinds = KINDS.map((kind) => ({ value: kind, label: kindLabel(kind, t) }));
  const { value: kind, onChange: chooseKind } = form.choice('kind');
  return (
    <>
      <CategorySection form={form} />
      {segment === 'products' && (
        <Section title={t('market.filters.kind')}>
          <SegmentedControl surface="onLight" options={withAny(kinds, t)} value={kind} onChange={chooseKind} />
        </Section>
      )}
      <Range
        form={form}
        title={t('market.filters.priceRange')}
        ends={['price_min', 'price_max']}
        placeholders={[t('market.filters.minPrice'), t('market.filters.maxPrice')]}
        keypad="decimal-pad"
      />
      {hasCondition && (
        <OptionSection
          title={t('market.filters.condition')}
          options={labelled(MARKETPLACE_CONDITIONS, conditionLabel, t)}
          {...form.choice('condition')}
        />
      )}
      {isVehicle && <VehicleSections form={form} />}
      {hasMake && !isVehicle && (
        <Section title={t('market.detail.make')}>
          <AnySelect title={t('market.detail.make')} searchable options={makeOptions(true)} {...form.choice('make')} />
        </Section>
      )}
    </>
  );
}

function CategorySection({ form }: { form: FilterForm }) {
  const { t } = useTexts();
  // `top` is the main category and `subcategory` the one chosen below it. The set compares
  // objects, so a subcategory that is itself one of the children is listed once, while a deeper
  // one is added after them and can still be shown as the value.
  const { categories, top, subcategory } = form.shape;
  // The feed may have been opened on a category that lies deeper than the children.
  const below = new Set([...(top?.children ?? []), ...(subcategory ? [subcategory] : [])]);
  // Empty without a main category, so that no option is marked.
  const topId = top?.id.toString() ?? '';
  // Another main category also clears the body type, which may not exist there. Pressing the
  // current one is ignored; otherwise its id would overwrite that of a chosen subcategory. Taking
  // the subcategory back gives an empty value, and `category` then returns to `topId` instead of
  // being lost: with Trucks as 2 and Tractors as 20, going from 20 to "any" writes 2.
  return (
    <OptionSection
      title={t('market.filters.category')}
      options={categories.map(optionOf)}
      value={topId}
      onChange={(category) => category !== topId && form.change({ category, body_type: '' })}
      testID="filter-category"
    >
      {below.size > 0 && (
        <AnySelect
          label={t('market.filters.subcategory')}
          options={[...below].map(optionOf)}
          value={subcategory?.id.toString() ?? ''}
          onChange={(category) => form.change({ category: category || topId })}
          testID="filter-subcategory"
        />
      )}
    </OptionSection>
  );
}

/**
 * Fields for vehicles only. The two ends of the year share the placeholder "any", as either may
 * stay open.
 */
function VehicleSections({ form }: { form: FilterForm }) {
  const { t } = useTexts();
  // `makeOptions` gets false for the slug "trailers" alone; without a main category it gets true.
  const { top, bodyTypes } = form.shape;
  // A body type from the route may be missing from `bodyTypes`. It is added to the options so that
  // the select can show it, and the set keeps it from appearing twice: a, b with c chosen gives a,
  // b, c.
  const chosenBody = form.entries.body_type;
  const any = t('market.filters.any');
  // In the VIN field `onChangeText` must follow the spread, as it replaces the form's own handler.
  // `autoCapitalize` only guides the keyboard, so pasted text such as "abc" needs `toUpperCase` to
  // be stored as "ABC".
  return (
    <>
      <Range
        form={form}
        title={t('market.filters.year')}
        ends={['year_min', 'year_max']}
        placeholders={[any, any]}
        keypad="number-pad"
      />
      <Section title={t('market.filters.sectionVehicle')}>
        <AnySelect
          label={t('market.filters.bodyType')}
          options={labelled([...new Set([...bodyTypes, ...(chosenBody ? [chosenBody] : [])])], bodyTypeLabel, t)}
          {...form.choice('body_type')}
        />
        <AnySelect
          label={t('market.detail.make')}
          searchable
          options={makeOptions(top?.slug !== 'trailers')}
          {...form.choice('make')}
        />
        <TextField label={t('market.detail.model')} autoCorrect={false} {...form.field('model')} />
        <TextField
          label={t('market.filters.mileageMax')}
          keyboardType="number-pad"
          error={form.errorOf('mileage_max')}
          {...form.field('mileage_max')}
        />
        <AnySelect
          label={t('market.filters.techCondition')}
          options={labelled(TECH_CONDITIONS, techConditionLabel, t)}
          {...form.choice('tech_condition')}
        />
        <TextField
          label={t('equipment.fields.vin')}
          autoCapitalize="characters"
          autoCorrect={false}
          {...form.field('vin')}
          onChangeText={(vin) => form.change({ vin: vin.toUpperCase() })}
        />
      </Section>
    </>
  );
}
