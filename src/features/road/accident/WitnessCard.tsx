/*
 * Edits one witness of the report. The card holds no state: it shows the witness it is given, and
 * each keystroke goes up through onChange as the one field that changed. Removal is left to the
 * owner of the list as well.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, IconButton, layout, spacing, TextField, Trash2 } from '@/kit';
import type { Witness } from './records';

type WitnessCardProps = {
  position: number;
  witness: Witness;
  /**
   * Gets the changed field alone, such as { phone: '555' }, so the owner has to merge it into the
   * witness; replacing the witness with it would lose the name and the note.
   */
  onChange: (changes: Partial<Witness>) => void;
  onRemove: () => void;
};

export function WitnessCard({ position, witness, onChange, onRemove }: WitnessCardProps) {
  const { t } = useTexts();
  return (
    <Card style={layout.stack}>
      <View style={styles.top}>
        <AppText variant="bodyStrong" style={layout.fill}>
          {t('accident.witnessN', { n: position })}
        </AppText>
        <IconButton
          icon={Trash2}
          label={t('accident.removeWitness')}
          color={colors.danger}
          onPress={onRemove}
          style={styles.remove}
        />
      </View>
      <TextField
        label={t('accident.name')}
        autoCapitalize="words"
        value={witness.name}
        onChangeText={(name) => onChange({ name })}
      />
      <TextField
        label={t('accident.phone')}
        keyboardType="phone-pad"
        value={witness.phone}
        onChangeText={(phone) => onChange({ phone })}
      />
      <TextField
        label={t('accident.witnessNote')}
        multiline
        value={witness.note}
        onChangeText={(note) => onChange({ note })}
      />
    </Card>
  );
}

/**
 * The negative margins take back part of the spacing around the heading row and its button, so the
 * row adds less height to the card.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', marginVertical: -spacing.sm },
  remove: { marginRight: -spacing.md },
});
