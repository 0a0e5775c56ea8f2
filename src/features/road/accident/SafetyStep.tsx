/*
 * Shows safety advice: a card with the main message, then a checklist of tips. It takes no form
 * and stores nothing, so it can be shown without a draft.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, layout, spacing } from '@/kit';
import { SafetyCard } from '../roadside/SafetyCard';

/**
 * Listed in the order shown. Each name completes a text key, as 'hazards' gives
 * accident.tip.hazards, so a new tip needs its text too.
 */
const TIPS = ['hazards', 'triangles', 'noFault', 'noSign'] as const;

export function SafetyStep() {
  const { t } = useTexts();
  return (
    <>
      <SafetyCard title={t('accident.safeTitle')} body={t('accident.safeBody')} />
      <Card style={layout.stackWide}>
        {TIPS.map((tip) => (
          <View key={tip} style={styles.tip}>
            <CheckCircle2 size={22} color={colors.success} />
            <AppText style={styles.text}>{t(`accident.tip.${tip}`)}</AppText>
          </View>
        ))}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: spacing.md },
  text: { flex: 1, fontSize: 15, lineHeight: 21 },
});
