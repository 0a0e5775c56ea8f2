/*
 * Shows the form for adding a past or present job, with the less needed fields behind a link. The
 * draft lives in useForm, is checked by mistakesIn, and goes to the server in the shape that
 * inputOf gives it. When the server accepts it, the outer component changes the form's key, which
 * replaces the form and everything it holds.
 */
import { useState } from 'react';
import { TypedDateField } from '@/core/form/TypedDateField';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  FieldRow,
  FormError,
  FormFields,
  layout,
  Select,
  TextField,
  TextLink,
} from '@/kit';
import { EMPTY_DRAFT, inputOf, mistakesIn } from './draft';
import { EMPLOYMENT_DRIVER_TYPES, useCreateEmployment } from './employments';

/** Each added entry is followed by a new form, empty and collapsed. */
export function AddEmployment() {
  // Counts the accepted entries only to serve as a key. A new key makes React mount a fresh form,
  // so the values, errors and expansion all reset without being cleared one by one.
  const [added, setAdded] = useState(0);
  return <EmploymentForm key={added} onAdded={() => setAdded(added + 1)} />;
}

function EmploymentForm({ onAdded }: { onAdded: () => void }) {
  const { t } = useTexts();
  // Nothing sets this back to false; the fields fold away again only when the form is mounted
  // anew.
  const [isExpanded, setIsExpanded] = useState(false);
  const { mutateAsync: create } = useCreateEmployment();
  const { values, set, field, errors, submit, isBusy } = useForm({
    initial: EMPTY_DRAFT,
    check: (draft) => mistakesIn(draft, t),
    // onAdded runs only after the server has accepted the entry. A refusal skips it, so the same
    // form stays with what was typed and can be sent again.
    send: (draft) => create(inputOf(draft)).then(onAdded),
    title: t('employment.add'),
  });
  // "Required" goes as soon as the field is filled.
  const errorOf = (name: 'company' | 'from_on') =>
    errors[name] === t('employment.required') && values[name].trim() ? undefined : errors[name];
  // The second argument of field names the field that comes next. For to_on that is position, but
  // only once expanded, because before that no such field is on the screen. In errorOf, the
  // message is compared with the "required" text, so a complaint about a malformed date stays
  // while the user types, and a company of only spaces still counts as missing.
  return (
    <FormFields frame={Card} isSending={isBusy} style={layout.stack} testID="employment-form">
      <AppText variant="h3" role="heading" aria-level={2}>
        {t('employment.add')}
      </AppText>
      <TextField
        {...field('company', 'from_on')}
        label={`${t('employment.fields.company')} *`}
        error={errorOf('company')}
        testID="employment-company"
      />
      <FieldRow>
        <TypedDateField
          {...field('from_on', 'to_on')}
          label={`${t('employment.fields.from')} *`}
          error={errorOf('from_on')}
          testID="employment-from"
        />
        <TypedDateField
          {...field('to_on', isExpanded ? 'position' : undefined)}
          label={t('employment.fields.to')}
          testID="employment-to"
        />
      </FieldRow>
      {isExpanded ? (
        <>
          <TextField
            {...field('position', 'reason_for_leaving')}
            label={t('employment.fields.position')}
            testID="employment-position"
          />
          <Select
            label={t('employment.fields.driverType')}
            placeholder={t('employment.selectType')}
            options={EMPLOYMENT_DRIVER_TYPES.map((value) => ({ value, label: t(`employment.driverType.${value}`) }))}
            value={values.driver_type}
            onChange={(driver_type) => set({ driver_type })}
            error={errors.driver_type}
            testID="employment-type"
          />
          <TextField
            {...field('reason_for_leaving')}
            label={t('employment.fields.reason')}
            testID="employment-reason"
          />
        </>
      ) : (
        <TextLink
          role="button"
          variant="label"
          color={colors.accentPurple}
          onPress={() => setIsExpanded(true)}
          testID="employment-more"
        >
          {t('employment.moreOptions')}
        </TextLink>
      )}
      <FormError text={errors.banner} />
      <Button label={t('employment.add')} onPress={submit} loading={isBusy} testID="employment-add" />
    </FormFields>
  );
}
