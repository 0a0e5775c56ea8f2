/*
 * Shows the inputs for one field in a sheet, together with the choice of who may see it. The outer
 * component owns only the window; the inner one holds the form that the inputs, the privacy choice
 * and the save button share. Cancel and the window call onClose directly and drop what was typed,
 * while save goes through form.submit.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, FormFields, Select, SheetWindow, spacing, Touchable, TouchMargin } from '@/kit';
import { FieldEditors } from './FieldEditors';
import { AUDIENCES } from './privacy';
import type { ProfileField } from './profileFields';
import { useFieldForm } from './useFieldForm';

type FieldSheetProps = { field: ProfileField; visible: boolean; onClose: () => void };

/** Edits one field of the user's record, and who may see it. */
export function FieldSheet({ field, visible, onClose }: FieldSheetProps) {
  const { t } = useTexts();
  // The form's hook is not called here, because this component stays mounted while the sheet is
  // closed and would carry old edits over to the next opening.
  return (
    <SheetWindow
      visible={visible}
      onClose={onClose}
      closeLabel={t('profile.cancel')}
      scrimTestID="field-backdrop"
      title={t(`profile.${field}`)}
      style={styles.sheet}
      testID="field-sheet"
    >
      <FieldForm field={field} onClose={onClose} />
    </SheetWindow>
  );
}

/** Lives as long as the sheet is open: each opening starts from the user's record. */
function FieldForm({ field, onClose }: Omit<FieldSheetProps, 'visible'>) {
  const { t } = useTexts();
  // The inset is added to the bottom padding so that the last input can scroll clear of the
  // screen's edge. With an inset of 34, the padding is 34 plus spacing.xl.
  const { bottom } = useSafeAreaInsets();
  // The hook gets onClose so that a successful save closes the sheet. A refused or unanswered save
  // leaves it open with the input intact.
  const form = useFieldForm(field, onClose);
  // The audience is a value of the same form and isn't kept when it is picked: cancel drops it,
  // and a failed save leaves the earlier choice in storage.
  return (
    <>
      <View style={styles.head}>
        <View style={styles.side}>
          <HeadButton label={t('profile.cancel')} onPress={onClose} testID="field-cancel" />
        </View>
        <AppText variant="h3" numberOfLines={1} role="heading" style={styles.title}>
          {t(`profile.${field}`)}
        </AppText>
        <View style={[styles.side, styles.end]}>
          <HeadButton label={t('profile.save')} onPress={form.submit} disabled={!form.canSend} testID="field-save" />
        </View>
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}
      >
        <FormFields isSending={form.isBusy} style={styles.fields}>
          <FieldEditors field={field} form={form} />
          <Select
            label={t('profile.privacy.title')}
            value={form.values.audience}
            options={AUDIENCES.map((value) => ({ value, label: t(`profile.privacy.${value}`) }))}
            onChange={(audience) => form.set({ audience })}
            testID="field-privacy"
          />
        </FormFields>
      </ScrollView>
    </>
  );
}

type HeadButtonProps = { label: string; onPress: () => void; disabled?: boolean; testID: string };

/**
 * Cancel doesn't pass disabled, so it stays usable when save is not, for instance with both names
 * blank.
 */
function HeadButton({ label, onPress, disabled = false, testID }: HeadButtonProps) {
  return (
    <Touchable disabled={disabled} onPress={onPress} testID={testID}>
      <AppText variant="h3" color={disabled ? colors.faint : colors.accentPurple}>
        {label}
      </AppText>
      <TouchMargin x={spacing.md} y={spacing.md} />
    </Touchable>
  );
}

/**
 * The height is fixed, so the sheet is as tall for a single input as for the three of the name. A
 * long title shrinks and is cut to one line.
 */
const styles = StyleSheet.create({
  sheet: { height: '92%', maxHeight: '92%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.screen,
    paddingVertical: spacing.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  // Both sides are as wide, whatever stands there, so that the title is in the middle.
  side: { flex: 1, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1 },
  content: { padding: spacing.screen },
  fields: { gap: spacing.lg },
});
