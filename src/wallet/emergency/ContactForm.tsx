/*
 * Edits a draft of one contact and sends it, for a new contact as well as for an existing one. The
 * caller decides which by the title, the initial draft and the save function. useForm holds the
 * values; they are checked with mistakesIn, and a draft without mistakes goes through bodyOf to
 * save. onSaved comes last, after save has resolved.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Chip, layout, maskUsPhone, SwitchRow, spacing, TextField, User } from '@/kit';
import { type ContactBody, RELATIONSHIPS } from '../emergencyContacts';
import { bodyOf, type ContactDraft, mistakesIn } from './contacts';

type ContactFormProps = {
  title: string;
  initial: ContactDraft;
  /**
   * Must reject when the contact wasn't saved: any promise that resolves closes the form.
   */
  save: (body: ContactBody) => Promise<unknown>;
  onSaved: () => void;
};

export function ContactForm({ title, initial, save, onSaved }: ContactFormProps) {
  const { t } = useTexts();
  // An answer can come after the sheet was closed, and perhaps opened again for another contact;
  // it must not close that one.
  const close = useWhileMounted(onSaved);
  const form = useForm<ContactDraft>({
    initial,
    check: (draft) => mistakesIn(draft, t),
    // The close hangs on a save that resolved, so after a failure the form stays with all that was
    // typed.
    send: (draft) => save(bodyOf(draft)).then(close),
    title,
    fields: ['name', 'phone', 'email'],
    dialog: 'common.error',
  });
  const { values, set, field, isBusy } = form;

  // Props after a field spread win over what the spread brings. That is how the phone is masked at
  // each change, "5551234567" becoming "(555) 123-4567", and how the notes lose a submit handler
  // that would get in the way of a new line.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={[layout.stackWide, isBusy && styles.busy]}
    >
      <AppText variant="h3" role="heading">
        {title}
      </AppText>
      <TextField
        label={t('wallet.emergency.name')}
        icon={User}
        autoCapitalize="words"
        {...field('name', 'phone')}
        testID="ec-name"
      />
      <View style={styles.group} role="group" aria-label={t('wallet.emergency.relationship')}>
        <AppText variant="label">{t('wallet.emergency.relationship')}</AppText>
        <View style={styles.chips}>
          {RELATIONSHIPS.map((value) => {
            // One relationship at most: pressing another chip replaces it, pressing the chosen one
            // again sets it back to null.
            const isOn = values.relationship === value;
            return (
              <Chip
                key={value}
                label={t(`wallet.emergency.rel.${value}`)}
                isOn={isOn}
                onPress={() => set({ relationship: isOn ? null : value })}
                testID={`ec-rel-${value}`}
              />
            );
          })}
        </View>
      </View>
      <TextField
        label={t('wallet.emergency.phone')}
        placeholder="(555) 123-4567"
        keyboardType="phone-pad"
        {...field('phone', 'email')}
        onChangeText={(phone) => set({ phone: maskUsPhone(phone) })}
        testID="ec-phone"
      />
      <TextField
        label={t('wallet.emergency.email')}
        placeholder={t('auth.emailPlaceholder')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        {...field('email', 'notes')}
        testID="ec-email"
      />
      <SwitchRow
        label={t('wallet.emergency.primary')}
        hint={t('wallet.emergency.primaryHint')}
        value={values.isPrimary}
        onChange={(isPrimary) => set({ isPrimary })}
        testID="ec-primary"
      />
      <TextField
        {...field('notes')}
        label={t('wallet.emergency.notes')}
        placeholder={t('wallet.emergency.notesPlaceholder')}
        multiline
        // The return key begins a new line.
        returnKeyType="default"
        onSubmitEditing={undefined}
        inputStyle={styles.notes}
        testID="ec-notes"
      />
      <Button label={t('wallet.emergency.save')} onPress={form.submit} loading={isBusy} testID="ec-save" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  // What is being sent can't change under way.
  busy: { pointerEvents: 'none' },
  group: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  notes: { minHeight: 60, textAlignVertical: 'top' },
});
