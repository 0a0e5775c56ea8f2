/*
 * Takes the place, the description, the injuries and the three yes-or-no facts of the accident.
 * Each field shows its value from the draft and passes change an object with just its own entry,
 * so the draft is the only copy and one field can't overwrite another. The place row gets its
 * state and its retry from the same form.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Card, layout, SwitchRow, spacing, TextField } from '@/kit';
import { PlaceRow } from '../roadside/PlaceRow';
import type { AccidentForm } from './useAccidentReport';

export function WhatStep({ form }: { form: AccidentForm }) {
  const { t } = useTexts();
  // The injuries stay text while they are typed, so the field may be empty for a moment.
  // injuriesOf makes the number later: "" counts as 0, and four characters allow 9999 at most.
  const { draft, change } = form;
  return (
    <>
      <PlaceRow place={form.place} isPending={form.isPlacePending} isFetching={form.isLocating} onRetry={form.locate} />
      <Card style={layout.stackWide}>
        <TextField
          label={t('accident.description')}
          placeholder={t('accident.descriptionPlaceholder')}
          value={draft.description}
          onChangeText={(description) => change({ description })}
          maxLength={5000}
          multiline
          numberOfLines={5}
          inputStyle={styles.description}
          testID="accident-description"
        />
        <TextField
          label={t('accident.injuries')}
          value={draft.injuries}
          onChangeText={(injuries) => change({ injuries })}
          keyboardType="number-pad"
          maxLength={4}
          selectTextOnFocus
          testID="accident-injuries"
        />
      </Card>
      <Card style={styles.switches}>
        <SwitchRow
          label={t('accident.fatal')}
          value={draft.someoneKilled}
          onChange={(someoneKilled) => change({ someoneKilled })}
        />
        <SwitchRow label={t('accident.towAway')} value={draft.towAway} onChange={(towAway) => change({ towAway })} />
        <SwitchRow
          label={t('accident.hazmat')}
          value={draft.hazmatReleased}
          onChange={(hazmatReleased) => change({ hazmatReleased })}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  switches: { paddingVertical: spacing.xs },
  description: { minHeight: 120, textAlignVertical: 'top' },
});
