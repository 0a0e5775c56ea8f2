import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, ChevronRight, colors, dotted, formatCents, formatDate, layout, Touchable } from '@/kit';
import type { PersonalCheck } from './records';
import { RISK_LOOKS, riskOf } from './risk';

type CheckRowProps = { check: PersonalCheck; onPress: () => void };

export function CheckRow({ check, onPress }: CheckRowProps) {
  const { t, language } = useTexts();
  const { broker, name, level, load_number, rate_cents, created_at } = check;
  const risk = riskOf(level);
  const rate = typeof rate_cents === 'number' && formatCents(rate_cents, 'USD', language);
  return (
    <Touchable onPress={onPress} testID={`check-${check.ulid}`}>
      <Card style={layout.row}>
        <View style={layout.texts}>
          <AppText variant="bodyStrong" numberOfLines={1}>
            {broker || name}
          </AppText>
          <AppText variant="caption">
            {dotted(load_number, rate, created_at && formatDate(created_at, language))}
          </AppText>
        </View>
        {level ? <Badge tone={RISK_LOOKS[risk].tone}>{t(`ratecon.badge.${risk}`)}</Badge> : null}
        <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
      </Card>
    </Touchable>
  );
}
