import { View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, formatDateTimeWithTz, layout } from '@/kit';

type ResumedRowProps = { begun: string; refusal: string | null; onStartOver: () => void };

/** Says when a report was begun, so that an earlier one doesn't pass for a new one, and why the server refused it. */
export function ResumedRow({ begun, refusal, onStartOver }: ResumedRowProps) {
  const { t, language } = useTexts();
  const ask = async () => {
    const question = { title: t('accident.deleteTitle'), message: t('accident.deleteBody') };
    if (await askToConfirm({ ...question, action: t('accident.deleteReport') })) onStartOver();
  };
  return (
    <View style={layout.row}>
      <View style={layout.texts}>
        <AppText variant="label">{t('accident.startedAt', { time: formatDateTimeWithTz(begun, language) })}</AppText>
        {refusal ? <AppText color={colors.danger}>{refusal}</AppText> : null}
      </View>
      <Button variant="secondary" label={t('accident.startOver')} onPress={ask} fullWidth={false} />
    </View>
  );
}
