/*
 * Draws the wizard's step for the listing's place, title, description and price, with vehicle
 * fields on top for equipment and a price period for the kinds that have one. Values come from the
 * form's draft, and edits go back through the form, which also supplies the errors.
 */
import { MARKETPLACE_PRICE_PERIODS } from '@/core/catalog/enums';
import { COUNTRIES, countryDefaultMileageUnit } from '@/core/catalog/vehicleCatalog';
import { useTexts } from '@/i18n/i18n';
import { TextField } from '@/kit';
import { countryLabel, isEquipment } from '../../labels';
import { subdivisionsFromRegions } from '../../taxonomy/lookups';
import { useRegions } from '../../taxonomy/queries';
import { hasPeriod } from '../draft/draftRules';
import type { StepProps } from '../wizard/useWizardForm';
import { FormCard, FormRow, LabelledChips, optionsFrom, textProps, WizardSelect } from './fields';
import { VehicleFields } from './VehicleFields';

/**
 * Indexed by each entry of MARKETPLACE_PRICE_PERIODS, so a period added there needs a text key
 * here. The const assertion keeps the keys as exact literals.
 */
const PERIODS = { day: 'market.my.periodDay', week: 'market.my.periodWeek', month: 'market.my.periodMonth' } as const;

/**
 * The title's own onChangeText stands after the spread props and so wins over a handler from them;
 * moved before them, it could be overridden and typeTitle would not run.
 */
export function DetailsStep({ form }: StepProps) {
  const { t } = useTexts();
  const { draft, patch } = form;
  // The choices follow the draft's country. Picking another country therefore clears the state in
  // the same patch, since a code such as TX belongs to the old list, and resets the mileage unit
  // to that country's default.
  const states = subdivisionsFromRegions(useRegions(), draft.country);
  // While no period has been picked, the chips show week, but that is display only: the draft's
  // pricePeriod stays unset until a chip is chosen.
  return (
    <FormCard>
      {isEquipment(draft) ? <VehicleFields form={form} /> : null}
      <LabelledChips
        label={t('market.my.fieldCountry')}
        options={optionsFrom(COUNTRIES, (country) => countryLabel(country, t))}
        value={draft.country}
        onChange={(country) => patch({ country, state: null, mileageUnit: countryDefaultMileageUnit(country) })}
      />
      <FormRow form={form} names={['state']}>
        <WizardSelect
          searchable
          label={t('market.my.fieldStateProvince')}
          options={states.map(({ code, name }) => ({ value: code, label: name }))}
          value={draft.state}
          onChange={(state) => patch({ state })}
          error={form.errorOf('state')}
          testID="wizard-state"
        />
      </FormRow>
      <FormRow form={form} names={['city']}>
        <TextField {...textProps(form, 'city')} label={t('market.my.fieldCity')} autoCapitalize="words" />
      </FormRow>
      <FormRow form={form} names={['title']}>
        <TextField {...textProps(form, 'title')} label={t('market.my.fieldTitle')} onChangeText={form.typeTitle} />
      </FormRow>
      <FormRow form={form} names={['description']}>
        <TextField
          {...textProps(form, 'description')}
          label={t('market.my.fieldDescription')}
          multiline
          inputStyle={{ minHeight: 88, textAlignVertical: 'top' }}
        />
      </FormRow>
      <FormRow form={form} names={['priceInput']}>
        <TextField
          {...textProps(form, 'priceInput')}
          label={t('market.my.fieldPrice')}
          hint={t('market.my.priceHint')}
          keyboardType="decimal-pad"
        />
      </FormRow>
      {hasPeriod(draft.kind) ? (
        <LabelledChips
          label={t('market.my.fieldPeriod')}
          options={optionsFrom(MARKETPLACE_PRICE_PERIODS, (period) => t(PERIODS[period]))}
          value={draft.pricePeriod ?? 'week'}
          onChange={(pricePeriod) => patch({ pricePeriod })}
        />
      ) : null}
    </FormCard>
  );
}
