/*
 * Draws the sheet wholly from the `declining` part of `useDecisions` and keeps no state itself.
 * Each keystroke goes up through `onNote` and comes back as `note`, so a reason survives closing
 * the sheet and is there when the same request is declined again. `onConfirm` both sends and
 * closes.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, layout, TextField } from '@/kit';
import { type Declining, requestText } from './useDecisions';

/** Asks why one driver's request is declined. */
export function DeclineSheet({ request, isOpen, note, onNote, onClose, onConfirm }: Declining) {
  const { t, language } = useTexts();
  return (
    <BottomSheet visible={isOpen} onClose={onClose} closeLabel={t('common.cancel')} testID="approval-decline-sheet">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.stack}>
        <AppText variant="h2" role="heading">
          {t('office.declineTitle')}
        </AppText>
        {request ? (
          <AppText variant="bodyStrong" testID="approval-declining">
            {requestText(request, language)}
          </AppText>
        ) : null}
        <TextField
          label={t('office.declineReason')}
          placeholder={t('office.declinePlaceholder')}
          value={note}
          onChangeText={onNote}
          multiline
          inputStyle={styles.note}
          testID="approval-decline-note"
        />
        <Button
          variant="secondary"
          label={t('office.decline')}
          onPress={onConfirm}
          fullWidth
          testID="approval-decline-confirm"
        />
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * Keeps a long reason from pushing the button far down the sheet.
 */
const styles = StyleSheet.create({ note: { maxHeight: 140 } });
