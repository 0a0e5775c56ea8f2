/*
 * A bottom sheet for recording what was done with the trailer at a stop, and the trailer's number.
 * The frame is kept apart from the form, which holds the chosen action and the typed number as a
 * draft. Save hands both to the parent in one patch, and the parent submits it and closes the
 * sheet; cancelling hands over nothing.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, ChoiceChips, spacing, TextField } from '@/kit';
import type { StopChecklistPatch } from '@/outbox/payloads';
import type { LoadStop } from '../records';
import { TRAILER_ACTIONS, type TrailerAction } from './checklist';
import { normalizeCode } from './normalizeCode';

type TrailerSheetProps = {
  visible: boolean;
  stop: LoadStop;
  /**
   * Matters only while no action is recorded, when it decides which one is preselected.
   */
  stopType: string;
  onSave: (patch: StopChecklistPatch) => void;
  onClose: () => void;
  testID: string;
};

/** Which trailer was left or taken along, and how. */
export function TrailerSheet({ visible, onClose, testID, ...form }: TrailerSheetProps) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')} testID={testID}>
      <TrailerForm {...form} />
    </BottomSheet>
  );
}

/** Lives as long as the sheet is open, and what was typed with it. */
function TrailerForm({ stop, stopType, onSave }: Pick<TrailerSheetProps, 'stop' | 'stopType' | 'onSave'>) {
  const { t } = useTexts();
  // A recorded action wins over the usual one for the stop type. The preselected action lets the
  // driver save without choosing, but it is only a draft until then.
  const [action, setAction] = useState<TrailerAction>(stop.trailer_action ?? usualAction(stopType));
  const [number, setNumber] = useState(stop.trailer_number ?? '');
  // Compares with the same empty fallback as the initial state; otherwise a stop without a number
  // would count as changed as soon as the sheet opens.
  useUnsavedWork(number !== (stop.trailer_number ?? ''));
  // Save is enabled even with an empty number, unlike in the seal sheet, so an action can be
  // recorded without a trailer number and an old number can be cleared.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <AppText variant="h3" role="heading">
        {t('checklist.trailer')}
      </AppText>
      <ChoiceChips
        options={TRAILER_ACTIONS.map((value) => ({ value, label: t(`checklist.trailerAction.${value}`) }))}
        value={action}
        onChange={setAction}
        style={styles.part}
        testID="checklist-action"
      />
      <TextField
        label={t('checklist.trailerNumber')}
        value={number}
        onChangeText={(text) => setNumber(normalizeCode(text))}
        autoCapitalize="characters"
        autoCorrect={false}
        containerStyle={styles.part}
        testID="checklist-trailer-input"
      />
      <Button
        label={t('common.save')}
        onPress={() => onSave({ trailer_action: action, trailer_number: number })}
        style={styles.part}
        testID="checklist-trailer-save"
      />
    </ScrollView>
  );
}

/**
 * A "drop_hook" stop maps to the action of the same name and a "pickup" to "hook". Anything else,
 * an unknown type included, falls to "live".
 */
function usualAction(stopType: string): TrailerAction {
  if (stopType === 'drop_hook') return 'drop_hook';
  return stopType === 'pickup' ? 'hook' : 'live';
}

const styles = StyleSheet.create({
  part: { marginTop: spacing.screen },
});
