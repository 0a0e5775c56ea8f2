/*
 * A bottom sheet in which the driver types or corrects the seal number of a stop. The outer
 * component owns only the frame and passes the remaining props to the form, which keeps a draft in
 * its own state. The draft starts from the recorded number, is normalized on each change and
 * reaches the parent only through `onSave`; closing the sheet is left to the parent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, spacing, TextField } from '@/kit';
import type { StopChecklistPatch } from '@/outbox/payloads';
import { normalizeCode } from './normalizeCode';

type SealSheetProps = {
  visible: boolean;
  /**
   * An empty string when the stop has no seal yet. It is both the starting text and the mark
   * against which changes are measured.
   */
  recorded: string;
  onSave: (patch: StopChecklistPatch) => void;
  onClose: () => void;
  testID: string;
};

export function SealSheet({ visible, onClose, testID, ...form }: SealSheetProps) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')} testID={testID}>
      <SealForm {...form} />
    </BottomSheet>
  );
}

/** Lives as long as the sheet is open, and what was typed with it. */
function SealForm({ recorded, onSave }: Pick<SealSheetProps, 'recorded' | 'onSave'>) {
  const { t } = useTexts();
  // The prop is read only when the form mounts, so a later change of it doesn't overwrite what is
  // being typed.
  const [seal, setSeal] = useState(recorded);
  // Going back to the recorded number by hand counts as having nothing unsaved again.
  useUnsavedWork(seal !== recorded);
  // Save stays disabled while the normalized number is empty, so a seal can be replaced here but
  // not cleared.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <AppText variant="h3" role="heading">
        {t('checklist.seal')}
      </AppText>
      <AppText variant="caption" style={styles.hint}>
        {t('checklist.sealHint')}
      </AppText>
      <TextField
        label={t('checklist.sealNumber')}
        value={seal}
        onChangeText={(text) => setSeal(normalizeCode(text))}
        autoCapitalize="characters"
        autoCorrect={false}
        containerStyle={styles.part}
        testID="checklist-seal-input"
      />
      <Button
        label={t('common.save')}
        disabled={!normalizeCode(seal)}
        onPress={() => onSave({ seal_number: seal })}
        style={styles.part}
        testID="checklist-seal-save"
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ hint: { marginTop: spacing.xs }, part: { marginTop: spacing.screen } });
