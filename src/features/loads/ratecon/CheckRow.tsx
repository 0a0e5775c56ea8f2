import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, ChevronRight, colors, formatCents, formatDate, spacing } from '@/kit';
import type { PersonalCheck } from './records';
import { RISK_LOOKS, riskOf } from './risk';

type CheckRowProps = { check: PersonalCheck; onPress: () => void };

export function CheckRow({ check, onPress }: CheckRowProps) {
  const { t, language } = useTexts();
  const { broker, name, level, load_number, rate_cents, created_at } = check;
  const risk = riskOf(level);
  const rate = typeof rate_cents === 'number' && formatCents(rate_cents, 'USD', language);
  return (
    <Pressable role="button" onPress={onPress} testID={`check-${check.ulid}`}>
      {({ pressed }) => (
        <Card style={[styles.row, pressed && styles.pressed]}>
          <View style={styles.texts}>
            <AppText variant="bodyStrong" numberOfLines={1}>
              {broker || name}
            </AppText>
            <AppText variant="caption">
              {[load_number, rate, created_at && formatDate(created_at, language)].filter(Boolean).join(' · ')}
            </AppText>
          </View>
          {level ? <Badge tone={RISK_LOOKS[risk].tone}>{t(`ratecon.badge.${risk}`)}</Badge> : null}
          <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
        </Card>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
});
