/*
 * Picks the inputs for one profile field and binds them to the form it is given. It holds no state
 * of its own: values, errors and changes go through the form, so the owner of the form decides
 * whether they are saved or dropped.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { DateField, layout, Select, spacing, TextField } from '@/kit';
import { GENDER_OPTIONS, type ProfileField, typedPhone } from './profileFields';
import type { FieldForm } from './useFieldForm';

/** The inputs for one field of the user's record. */
export function FieldEditors({ field, form }: { field: ProfileField; form: FieldForm }) {
  const { t } = useTexts();
  // There is no default case, so a field added to ProfileField needs its own case here to get an
  // input.
  switch (field) {
    case 'name':
      return <NameEditors form={form} />;
    case 'gender':
      return (
        <Select
          label={t('profile.gender')}
          value={form.values.gender}
          options={GENDER_OPTIONS.map((value) => ({ value, label: t(`profile.genderOptions.${value}`) }))}
          onChange={(gender) => form.set({ gender })}
          placeholder={t('profile.genderPlaceholder')}
          error={form.errors.gender}
          testID="edit-gender"
        />
      );
    case 'email':
      return (
        <TextField
          {...form.field('email')}
          label={t('profile.email')}
          onChangeText={(email) => {
            form.set({ email });
            // An error belongs to the address that was refused, so it goes with the first change
            // instead of staying until the next save.
            form.setErrors({});
          }}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="email"
          autoFocus
          testID="edit-email"
        />
      );
    // What is typed passes through typedPhone before it is stored, so the input can show something
    // other than the keys pressed. In the tests 5125550134 is saved as (512) 555-0134, while
    // +4712345678 keeps its form.
    case 'phone':
      return (
        <TextField
          {...form.field('phone')}
          label={t('profile.phone')}
          onChangeText={(phone) => form.set({ phone: typedPhone(phone) })}
          placeholder={t('profile.phonePlaceholder')}
          keyboardType="phone-pad"
          autoComplete="tel"
          autoFocus
          testID="edit-phone"
        />
      );
    // The limit is taken anew on each render, so no date after today can be picked.
    case 'dob':
      return (
        <DateField
          label={t('profile.dob')}
          value={form.values.dob}
          onChange={(dob) => form.set({ dob })}
          maximumDate={new Date()}
          error={form.errors.dob}
          testID="edit-dob"
        />
      );
  }
}

/**
 * The record has a single name, which the form splits and joins again: ' Dana  Ann   Rivers '
 * opens as Dana and Ann Rivers. The first two inputs also pass form.field the name of the input
 * after them; the nickname is the last and passes none.
 */
function NameEditors({ form }: { form: FieldForm }) {
  const { t } = useTexts();
  return (
    <>
      <View style={styles.names}>
        <TextField
          {...form.field('firstName', 'lastName')}
          label={t('profile.firstName')}
          autoCapitalize="words"
          autoComplete="given-name"
          autoFocus
          containerStyle={layout.fill}
          testID="edit-first-name"
        />
        <TextField
          {...form.field('lastName', 'nickname')}
          label={t('profile.lastName')}
          autoCapitalize="words"
          autoComplete="family-name"
          containerStyle={layout.fill}
          testID="edit-last-name"
        />
      </View>
      <TextField
        {...form.field('nickname')}
        label={t('profile.nickname')}
        placeholder={t('profile.nicknamePlaceholder')}
        autoCapitalize="words"
        testID="edit-nickname"
      />
    </>
  );
}

const styles = StyleSheet.create({ names: { flexDirection: 'row', gap: spacing.md } });
