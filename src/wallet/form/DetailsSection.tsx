/*
 * Draws the part of the form that says what the paper is and when it counts. The rules for the
 * current type decide which inputs appear: a title, the type's own fields, the dates and the
 * yearly premium. Inputs take their values from the shared form object and write back through it,
 * so choosing another type can change the rest of the section.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, DateField, Select, SwitchRow, TextField } from '@/kit';
import { documentTypeLabel } from '../documentTypes';
import { FieldInput } from './FieldInput';
import { Section } from './Section';
import type { PaperForm } from './usePaperForm';

/**
 * The type is named in one of three ways: as the placeholder of the title, in the select, or, when
 * neither is there, as a heading. A form opened for a medical card has no select and no title, so
 * it gets the heading.
 */
export function DetailsSection({ form }: { form: PaperForm }) {
  const { t } = useTexts();
  const { values, rules, types, set, text } = form;
  return (
    <Section title={t('wallet.section.details')}>
      {rules.hasTitle ? (
        <TextField
          label={t('wallet.titleLabel')}
          placeholder={documentTypeLabel(values.type, t)}
          {...text('title')}
          testID="doc-title"
        />
      ) : null}
      {types ? (
        <Select
          label={t('wallet.category')}
          value={values.type}
          options={types.map((value) => ({ value, label: documentTypeLabel(value, t) }))}
          onChange={(type) => set({ type })}
          testID="doc-category"
        />
      ) : null}
      {types || rules.hasTitle ? null : <AppText variant="cardTitle">{documentTypeLabel(values.type, t)}</AppText>}
      {rules.fields.map((spec) => (
        <FieldInput key={spec.key} spec={spec} form={form} />
      ))}
      <Dates form={form} />
      {rules.isMedicalCard ? (
        <AppText variant="caption" testID="doc-medical-hint">
          {t('wallet.medicalHint')}
        </AppText>
      ) : null}
      {rules.needsInsuranceValue ? (
        <TextField
          label={`${t('wallet.insuranceValue')} *`}
          hint={t('wallet.insuranceValueHint')}
          placeholder="0.00"
          keyboardType="decimal-pad"
          {...text('insuranceValue')}
          testID="doc-insurance-value"
        />
      ) : null}
    </Section>
  );
}

/**
 * The switch appears only where an expiry date is optional. `hasExpiry` may still be off when the
 * type needs a date, so the date field tests both. `mistakeIn` and `paperRecord` use the same
 * condition; if they drifted apart, a date that nobody sees could block the form or be sent.
 */
function Dates({ form: { values, rules, set } }: { form: PaperForm }) {
  const { t } = useTexts();
  return (
    <>
      {rules.showsIssued ? (
        <DateField
          label={`${t(rules.isMedicalCard ? 'wallet.examDate' : 'wallet.startDate')} *`}
          value={values.issuedAt}
          onChange={(issuedAt) => set({ issuedAt })}
          placeholder="2026-01-01"
          testID="doc-issued"
        />
      ) : null}
      {rules.needsExpiry ? null : (
        <SwitchRow
          label={t('wallet.hasExpiry')}
          value={values.hasExpiry}
          onChange={(hasExpiry) => set({ hasExpiry })}
          testID="doc-has-expiry"
        />
      )}
      {rules.needsExpiry || values.hasExpiry ? (
        <DateField
          label={t('wallet.expiryDate') + (rules.needsExpiry ? ' *' : '')}
          value={values.expiresAt}
          onChange={(expiresAt) => set({ expiresAt })}
          placeholder="2028-05-01"
          testID="doc-expires"
        />
      ) : null}
    </>
  );
}
