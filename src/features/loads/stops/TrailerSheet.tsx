import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, colors, radius, spacing, TextField } from '@/kit';
import type { StopChecklistPatch } from '@/outbox/payloads';
import type { LoadStop } from '../records';
import { TRAILER_ACTIONS, type TrailerAction } from './checklist';
import { normalizeCode } from './normalizeCode';

type TrailerSheetProps = {
  visible: boolean;
  stop: LoadStop;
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
  const [action, setAction] = useState<TrailerAction>(stop.trailer_action ?? usualAction(stopType));
  const [number, setNumber] = useState(stop.trailer_number ?? '');
  return (
    <>
      <AppText variant="h3" role="heading">
        {t('checklist.trailer')}
      </AppText>
      <View style={styles.chips} role="radiogroup">
        {TRAILER_ACTIONS.map((choice) => (
          <ActionChip key={choice} action={choice} isChosen={choice === action} onPress={() => setAction(choice)} />
        ))}
      </View>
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
    </>
  );
}

type ActionChipProps = { action: TrailerAction; isChosen: boolean; onPress: () => void };

function ActionChip({ action, isChosen, onPress }: ActionChipProps) {
  const { t } = useTexts();
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      testID={`checklist-action-${action}`}
      style={[styles.chip, isChosen && styles.chosen]}
    >
      <AppText variant="label" color={isChosen ? colors.onDark : colors.muted}>
        {t(`checklist.trailerAction.${action}`)}
      </AppText>
    </Pressable>
  );
}

function usualAction(stopType: string): TrailerAction {
  if (stopType === 'drop_hook') return 'drop_hook';
  return stopType === 'pickup' ? 'hook' : 'live';
}

const styles = StyleSheet.create({
  part: { marginTop: spacing.screen },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.screen },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: colors.chipBg,
  },
  chosen: { backgroundColor: colors.accentPurple },
});
