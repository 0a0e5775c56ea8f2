/*
 * Edits the police part of the accident draft: report number, department and officer, plus whether
 * a ticket was issued. Values come from the draft and edits go back through change, with no state
 * in between.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, SwitchRow, spacing, TextField } from '@/kit';
import type { AccidentForm } from './useAccidentReport';

export function PoliceStep({ form: { draft, change } }: { form: AccidentForm }) {
  const { t } = useTexts();
  const { police } = draft;
  const field = (name: keyof typeof police) => ({
    value: police[name],
    // Passes police on as a whole, with the untouched fields copied in. ticketIssued lies directly
    // on the draft, so its switch does without this helper.
    onChangeText: (text: string) => change({ police: { ...police, [name]: text } }),
    testID: `accident-police-${name}`,
  });
  return (
    <>
      <AppText>{t('accident.policeHint')}</AppText>
      <Card style={styles.card}>
        <TextField label={t('accident.reportNumber')} autoCorrect={false} {...field('number')} />
        <TextField label={t('accident.department')} {...field('department')} />
        <TextField label={t('accident.officer')} autoCapitalize="words" {...field('officer')} />
        <SwitchRow
          label={t('accident.citation')}
          value={draft.ticketIssued}
          onChange={(ticketIssued) => change({ ticketIssued })}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.screen, paddingBottom: spacing.xs } });
