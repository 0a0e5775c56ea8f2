import { useState } from 'react';
import { AnimatedAmount, AppText, Button, Card, colors, MoneyText, NavyCard, VerdictCard } from '@/kit';
import { Section } from './Section';

const AMOUNTS = [123456, -5, 987_654_321, 0] as const;
const VERDICTS = [
  { verdict: 'marginal', netCents: 18_250, label: 'Marginal' },
  { verdict: 'take_it', netCents: 96_400, label: 'Take it' },
  { verdict: 'skip', netCents: -21_075, label: 'Skip' },
  { verdict: 'neutral', netCents: 0, label: 'No rate yet' },
] as const;

export function MoneySamples() {
  const [step, setStep] = useState(0);
  const cents = AMOUNTS[step % AMOUNTS.length] ?? 0;
  const { verdict, netCents, label } = VERDICTS[step % VERDICTS.length] ?? VERDICTS[0];
  return (
    <>
      <Section title="AnimatedAmount">
        <AnimatedAmount cents={cents} variant="hero" />
        <AnimatedAmount cents={cents} tone={cents < 0 ? 'negative' : 'positive'} testID="playground-amount" />
        <Button label="Next amount" onPress={() => setStep(step + 1)} variant="accent" testID="playground-next" />
      </Section>
      <Section title="VerdictCard">
        <VerdictCard
          verdict={verdict}
          netCents={netCents}
          verdictLabel={label}
          netLabel="Net for this load"
          deltaLabel="$0.42/mi over break-even"
        />
      </Section>
      <Section title="MoneyText">
        <Card style={{ gap: 6 }}>
          <MoneyText cents={123456} variant="cardTitle" />
          <MoneyText cents={120000} compact suffix="/month" />
          <MoneyText cents={4550} negative color={colors.danger2} />
        </Card>
      </Section>
      <Section title="NavyCard">
        <NavyCard
          header={
            <AppText variant="label" color={colors.onDarkMuted}>
              This week
            </AppText>
          }
        >
          <AnimatedAmount cents={cents} variant="display" color={colors.onDark} />
        </NavyCard>
      </Section>
    </>
  );
}
