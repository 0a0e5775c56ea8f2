/*
 * Collects the body type, make, model, year, VIN, mileage and condition of a piece of equipment.
 * Make and model depend on each other: the make decides which models are on offer, and a make
 * typed by hand turns the model into a text field too. Make, model and year are written with
 * `patchWithTitle`, the other fields with `patch`, so a new field has to pick the right one of the
 * two.
 */
import { StyleSheet } from 'react-native';
import { MARKETPLACE_CONDITIONS } from '@/core/catalog/enums';
import { makeOptions, modelOptions, yearOptions } from '@/core/catalog/vehicleCatalog';
import { useTexts } from '@/i18n/i18n';
import { FrequencyChips, TextField } from '@/kit';
import { bodyTypeLabel, conditionLabel, mileageUnitLabel } from '../../labels';
import { bodyTypesOf } from '../../taxonomy/lookups';
import type { StepProps } from '../wizard/useWizardForm';
import { FormRow, LabelledChips, optionsFrom, textProps, WizardSelect } from './fields';

/** The choice that leads to a make typed by hand. */
const OTHER_MAKE = '__other__';

/**
 * Worked out once when the module loads, so the list isn't built again on each render.
 */
const YEARS = yearOptions(new Date().getFullYear());

/** What the details ask of equipment only. */
export function VehicleFields({ form }: StepProps) {
  const { t } = useTexts();
  const { draft, category, patch, patchWithTitle, errorOf, isCustomMake } = form;
  const bodyTypes = bodyTypesOf(category);
  // A blank make is passed on as an empty string, while any other goes as it stands, with its
  // outer spaces: '  ' becomes '' but ' ab ' stays ' ab '. The same holds for the model below.
  const makes = makeOptions(category?.slug === 'trucks', draft.make.trim() && draft.make);
  // A null here turns the model row into a text field, as there is no list to look up for a make
  // typed by hand. An empty array would still give a select.
  const models = isCustomMake ? null : modelOptions(draft.make, draft.model.trim() && draft.model);
  const setModel = (model: string) => patchWithTitle({ model });

  // `OTHER_MAKE` is a value of the select only and never reaches the draft: choosing it raises the
  // flag and empties the make, which is then typed in the row below. Each choice clears the model,
  // because it belonged to the make before it.
  function setMake(make: string) {
    form.setIsCustomMake(make === OTHER_MAKE);
    patchWithTitle({ make: make === OTHER_MAKE ? '' : make, model: '' });
  }

  // The row for a make typed by hand registers no names, since the row above already stands for
  // 'make' and is the one scrolled to. Where a field spreads `textProps`, its own `onChangeText`
  // has to come after the spread to win. The VIN needs that for `toUpperCase`, as `autoCapitalize`
  // only steers the keyboard and leaves pasted text as it is.
  return (
    <>
      {bodyTypes.length > 0 ? (
        <FormRow form={form} names={['bodyType']}>
          <WizardSelect
            label={t('market.my.fieldBodyType')}
            options={optionsFrom(bodyTypes, (type) => bodyTypeLabel(type, t))}
            value={draft.bodyType}
            onChange={(bodyType) => patch({ bodyType })}
            error={errorOf('bodyType')}
            testID="wizard-body-type"
          />
        </FormRow>
      ) : null}
      <FormRow form={form} names={['make']}>
        <WizardSelect
          searchable
          label={t('market.detail.make')}
          options={[...makes, { value: OTHER_MAKE, label: t('market.my.makeOther') }]}
          value={isCustomMake ? OTHER_MAKE : draft.make}
          onChange={setMake}
          error={errorOf('make')}
          testID="wizard-make"
        />
      </FormRow>
      {isCustomMake ? (
        <FormRow form={form} names={[]}>
          <TextField
            {...textProps(form, 'make')}
            label={t('market.my.makeCustom')}
            onChangeText={(make) => patchWithTitle({ make })}
            testID="wizard-make-custom"
          />
        </FormRow>
      ) : null}
      <FormRow form={form} names={['model']}>
        {models ? (
          <WizardSelect
            searchable
            label={t('market.detail.model')}
            options={models}
            value={draft.model}
            onChange={setModel}
            error={errorOf('model')}
            testID="wizard-model"
          />
        ) : (
          <TextField {...textProps(form, 'model')} label={t('market.detail.model')} onChangeText={setModel} />
        )}
      </FormRow>
      <FormRow form={form} names={['year', 'vin']}>
        <WizardSelect
          searchable
          label={t('market.detail.year')}
          options={YEARS}
          value={draft.year}
          onChange={(year) => patchWithTitle({ year })}
          error={errorOf('year')}
          containerStyle={styles.year}
          testID="wizard-year"
        />
        <TextField
          {...textProps(form, 'vin')}
          label={t('equipment.fields.vin')}
          autoCapitalize="characters"
          autoCorrect={false}
          onChangeText={(vin) => patch({ vin: vin.toUpperCase() })}
        />
      </FormRow>
      <FormRow form={form} names={['mileage']}>
        <TextField {...textProps(form, 'mileage')} label={t('market.detail.mileage')} keyboardType="number-pad" />
        <FrequencyChips
          options={optionsFrom(['mi', 'km'], (unit) => mileageUnitLabel(unit, t))}
          value={draft.mileageUnit}
          onChange={(mileageUnit) => patch({ mileageUnit })}
          style={styles.units}
        />
      </FormRow>
      <LabelledChips
        label={t('market.filters.condition')}
        options={optionsFrom(MARKETPLACE_CONDITIONS, (condition) => conditionLabel(condition, t))}
        value={draft.condition ?? 'used'}
        onChange={(condition) => patch({ condition })}
      />
    </>
  );
}

/**
 * `year` takes the place of the flexible style that `WizardSelect` sets by default, so the year
 * keeps a fixed width and the VIN gets the rest of the row.
 */
const styles = StyleSheet.create({
  year: { width: 100 },
  // Level with the box of the mileage, under its label.
  units: { alignSelf: 'flex-start', marginTop: 32 },
});
