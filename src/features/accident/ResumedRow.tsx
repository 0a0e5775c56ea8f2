import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, formatDateTimeWithTz, spacing } from '@/kit';
import { showDialog } from '@/platform/dialogs';

/** Tells a report that waited on the phone from a new one. */
export function ResumedRow({ begun, onStartOver }: { begun: string; onStartOver: () => void }) {
  const { t, language } = useTexts();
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
      <AppText variant="label" style={styles.text}>
        {t('accident.startedAt', { time: formatDateTimeWithTz(begun, language) })}
      </AppText>
      <Button variant="secondary" label={t('accident.startOver')} onPress={ask} fullWidth={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
