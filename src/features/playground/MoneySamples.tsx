/*
 * Shows money amounts and load verdicts in several looks of the kit. Amounts and Verdicts each
 * keep their own position through useNext, so a press steps only its own section and comes round
 * to the first sample after the last. The other sections are fixed.
 */
import { AnimatedAmount, AppText, Button, Card, colors, MoneyText, NavyCard, VerdictCard } from '@/kit';
import { Section } from './Section';
import { useNext } from './useNext';

/**
 * In cents, with a negative, a large one and zero. Presses go through 1,234.56, -0.05,
 * 9,876,543.21 and 0, then start over, since 4 % 4 is 0.
 */
const AMOUNTS = [123456, -5, 987_654_321, 0] as const;
/**
 * The chosen object is spread into VerdictCard, so its keys must be that card's prop names; "as
 * const" keeps each verdict a literal rather than a plain string.
 */
const VERDICTS = [
  { verdict: 'marginal', netCents: 18_250, verdictLabel: 'Marginal' },
  { verdict: 'take_it', netCents: 96_400, verdictLabel: 'Take it' },
  { verdict: 'skip', netCents: -21_075, verdictLabel: 'Skip' },
  { verdict: 'neutral', netCents: 0, verdictLabel: 'No rate yet' },
] as const;

export function MoneySamples() {
  return (
    <>
      <Amounts />
      <Verdicts />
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
          <AnimatedAmount cents={184_250} variant="display" color={colors.onDark} />
        </NavyCard>
      </Section>
    </>
  );
}

/**
 * Both amounts take the same cents and so change together. Zero counts as positive here, as only
 * cents below 0 get the negative tone.
 */
function Amounts() {
  const [cents, showNext] = useNext(AMOUNTS);
  return (
    <Section title="AnimatedAmount">
      <AnimatedAmount cents={cents} variant="hero" />
      <AnimatedAmount cents={cents} tone={cents < 0 ? 'negative' : 'positive'} testID="playground-amount" />
      <Button label="Next amount" onPress={showNext} variant="accent" testID="playground-next" />
    </Section>
  );
}

function Verdicts() {
  const [verdict, showNext] = useNext(VERDICTS);
  return (
    <Section title="VerdictCard">
      <VerdictCard {...verdict} netLabel="Net for this load" deltaLabel="$0.42/mi over break-even" />
      <Button label="Next verdict" onPress={showNext} variant="secondary" testID="playground-verdict" />
    </Section>
  );
}
