/*
 * Edits two fields of the accident draft: whether the insurer has been notified, and the claim
 * number. It keeps no state of its own: values come from the draft, and each edit goes to change
 * as a patch with just the one field.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, SwitchRow, spacing, TextField } from '@/kit';
import type { AccidentForm } from './useAccidentReport';

export function InsuranceStep({ form: { draft, change } }: { form: AccidentForm }) {
  const { t } = useTexts();
  return (
    <>
      <AppText>{t('accident.insuranceHint')}</AppText>
      <Card style={styles.card}>
        <SwitchRow
          label={t('accident.insurerNotified')}
          value={draft.insurerNotified}
          onChange={(insurerNotified) => change({ insurerNotified })}
        />
        <TextField
          label={t('accident.claimNumber')}
          autoCorrect={false}
          value={draft.claimNumber}
          onChangeText={(claimNumber) => change({ claimNumber })}
          testID="accident-claim"
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm, paddingTop: spacing.xs } });
