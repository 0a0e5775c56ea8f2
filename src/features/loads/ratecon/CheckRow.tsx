/*
 * Renders one personal check as a pressable card, titled with its broker or else its name, and
 * badged in the tone of its risk.
 */
import { useTexts } from '@/i18n/i18n';
import { Badge, dotted, formatCents, formatDate, LinkCard } from '@/kit';
import type { PersonalCheck } from './records';
import { RISK_LOOKS, riskOf } from './risk';

type CheckRowProps = { check: PersonalCheck; onPress: () => void };

export function CheckRow({ check, onPress }: CheckRowProps) {
  const { t, language } = useTexts();
  const { broker, name, level, load_number, rate_cents, created_at } = check;
  // An absent level also becomes "caution" here, so the badge below tests `level` itself before it
  // is drawn.
  const risk = riskOf(level);
  // A rate of 0 is still shown; only one that isn't a number is left out.
  const rate = typeof rate_cents === 'number' && formatCents(rate_cents, 'USD', language);
  return (
    <LinkCard
      title={broker || name}
      caption={dotted(load_number, rate, created_at && formatDate(created_at, language))}
      right={level ? <Badge tone={RISK_LOOKS[risk].tone}>{t(`ratecon.badge.${risk}`)}</Badge> : null}
      elevation="card"
      onPress={onPress}
      testID={`check-${check.ulid}`}
    />
  );
}
