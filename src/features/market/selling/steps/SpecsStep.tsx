/*
 * Asks for the specifications of what is being sold: a fixed set for equipment, then whatever
 * attributes the chosen category defines. The fixed answers are fields of the draft, while the
 * category's attributes sit together in `draft.attributes` under their keys. `AttributeInput`
 * picks the control by the type of the attribute and writes through the form's `patch`. Rows and
 * errors use the same field names, so a refused field can be both scrolled to and marked.
 */
import { COLORS } from '@/core/catalog/vehicleCatalog';
import { useTexts } from '@/i18n/i18n';
import { layout, TextField } from '@/kit';
import { attributeFieldLabel, attributeOptionLabel, colorLabel, isEquipment, techConditionLabel } from '../../labels';
import { TECH_CONDITIONS } from '../../records';
import { attributeSchemaOf } from '../../taxonomy/lookups';
import type { AttributeField } from '../../taxonomy/records';
import type { StepProps } from '../wizard/useWizardForm';
import { FormCard, FormRow, LabelledChips, optionsFrom, WizardSelect } from './fields';

/**
 * The keys are the values kept in the draft, and must match the answers listed for the chips in
 * `SpecsStep`, which look their labels up here.
 */
const ACCIDENT = {
  no: 'market.my.accidentNo',
  yes: 'market.my.accidentYes',
  unspecified: 'market.my.notSpecified',
} as const;
const OWNER = { yes: 'market.my.ownerYes', no: 'market.my.ownerNo', unspecified: 'market.my.notSpecified' } as const;

/**
 * The attribute rows don't depend on `isEquipment`, so a listing that isn't equipment can still
 * have them. With an empty schema and no equipment the card has no fields.
 */
export function SpecsStep({ form }: StepProps) {
  const { t } = useTexts();
  const { draft, patch } = form;
  return (
    <FormCard>
      {isEquipment(draft) ? (
        <>
          <FormRow form={form} names={['color']}>
            <WizardSelect<string>
              label={t('market.my.fieldColor')}
              options={optionsFrom(COLORS, (color) => colorLabel(color, t))}
              value={draft.color}
              onChange={(color) => patch({ color })}
              testID="wizard-color"
            />
          </FormRow>
          <FormRow form={form} names={['techCondition']}>
            <WizardSelect
              label={t('market.my.fieldTechCondition')}
              options={optionsFrom(TECH_CONDITIONS, (condition) => techConditionLabel(condition, t))}
              value={draft.techCondition}
              onChange={(techCondition) => patch({ techCondition })}
              testID="wizard-tech-condition"
            />
          </FormRow>
          <LabelledChips
            label={t('market.my.fieldAccident')}
            options={optionsFrom(['no', 'yes', 'unspecified'], (answer) => t(ACCIDENT[answer]))}
            value={draft.hadAccident}
            onChange={(hadAccident) => patch({ hadAccident })}
          />
          <LabelledChips
            label={t('market.my.fieldOwnerSale')}
            options={optionsFrom(['yes', 'no', 'unspecified'], (answer) => t(OWNER[answer]))}
            value={draft.soldByOwner}
            onChange={(soldByOwner) => patch({ soldByOwner })}
          />
        </>
      ) : null}
      {attributeSchemaOf(form.category).map((field) => (
        <FormRow key={field.key} form={form} names={[`attributes.${field.key}`]}>
          <AttributeInput form={form} field={field} />
        </FormRow>
      ))}
    </FormCard>
  );
}

function AttributeInput({ form: { draft, patch, errorOf }, field }: StepProps & { field: AttributeField }) {
  const { t } = useTexts();
  const { key, type } = field;
  const label = attributeFieldLabel(field);
  const stored = draft.attributes[key];
  // Sends the whole map with one key replaced, so that the other answers are carried along:
  // storing false for `b` in { a: '1', b: true } sends { a: '1', b: false }.
  const store = (value: string | boolean) => patch({ attributes: { ...draft.attributes, [key]: value } });

  // Only a stored `true` shows as yes. An attribute without an answer shows as no, and `false`
  // enters the draft when the chip is tapped.
  if (type === 'boolean') {
    return (
      <LabelledChips
        label={label}
        options={optionsFrom(['yes', 'no'], (answer) => t(`market.detail.${answer}`))}
        value={stored === true ? 'yes' : 'no'}
        onChange={(answer) => store(answer === 'yes')}
      />
    );
  }
  // Shared by the select and the text field. A value that is missing or isn't a string shows as
  // empty text, which keeps both controls supplied with a string.
  const input = {
    label,
    value: typeof stored === 'string' ? stored : '',
    error: errorOf(`attributes.${key}`),
    containerStyle: layout.fill,
    testID: `wizard-attribute-${key}`,
  };
  if (type === 'select') {
    const options = optionsFrom(field.options ?? [], (option) => attributeOptionLabel(option, t));
    return <WizardSelect {...input} options={options} onChange={store} />;
  }
  // The number type changes the keyboard only. The value is stored as the text that was typed,
  // '12.5' and not 12.5, so whoever reads the draft has to convert it.
  return <TextField {...input} keyboardType={type === 'number' ? 'decimal-pad' : 'default'} onChangeText={store} />;
}
