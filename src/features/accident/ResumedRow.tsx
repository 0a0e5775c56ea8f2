/*
 * Shows when the current report was begun, the server's refusal if there is one, and a button to
 * start over. The button deletes nothing itself: it opens a dialog, and only the destructive
 * choice there calls `onStartOver`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, formatDateTimeWithTz, spacing } from '@/kit';
import { showDialog } from '@/platform/dialogs';

/**
 * `begun` can't be null here, though a draft's can, so the row is only for a report that has been
 * started.
 */
type ResumedRowProps = { begun: string; refusal: string | null; onStartOver: () => void };

/** Tells a report that waited on the phone from a new one, and what the server had against it. */
export function ResumedRow({ begun, refusal, onStartOver }: ResumedRowProps) {
  const { t, language } = useTexts();
  // Cancel carries no handler, so choosing it leaves the report as it was.
  const ask = () =>
    showDialog({
      title: t('accident.deleteTitle'),
      message: t('accident.deleteBody'),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('accident.deleteReport'), style: 'destructive', onPress: onStartOver },
      ],
    });
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText variant="label">{t('accident.startedAt', { time: formatDateTimeWithTz(begun, language) })}</AppText>
        {refusal ? <AppText color={colors.danger}>{refusal}</AppText> : null}
      </View>
      <Button variant="secondary" label={t('accident.startOver')} onPress={ask} fullWidth={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
