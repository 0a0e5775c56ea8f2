import { useState } from 'react';
import { AppText, BarChart, BreakevenBar, BreakevenGauge, Button, Card, colors, DonutChart } from '@/kit';
import { Section } from './Section';

const SERIES = [
  { key: 'income', color: colors.accentPurple },
  { key: 'costs', color: colors.accentPurple2 },
];
const MONTHS = [
  { label: 'Jan', values: { income: 820, costs: 510 } },
  { label: 'Feb', values: { income: 640, costs: 480 } },
  { label: 'Mar', values: { income: 910, costs: 530 } },
  { label: 'Apr', values: { income: 0, costs: 120 } },
  { label: 'May', values: { income: 760, costs: 610 } },
];
const COSTS = [
  { value: 46, color: colors.accentPurple },
  { value: 31, color: colors.accentPurple2 },
  { value: 0, color: colors.danger },
  { value: 23, color: colors.pickupPin },
];
const RATES = [300, 150, 200] as const;

export function ChartSamples() {
  const [month, setMonth] = useState<number | null>(2);
  const [step, setStep] = useState(0);
  const rate = RATES[step % RATES.length] ?? 0;
  const more = (value: number) => value * (1 + (step % 2));
  return (
    <>
      <Section title="BarChart">
        <Card>
          <BarChart
            groups={MONTHS.map(({ label, values }) => ({ label, values: { ...values, costs: more(values.costs) } }))}
            series={SERIES}
            selectedIndex={month}
            onSelect={(index) => setMonth(index === month ? null : index)}
          />
        </Card>
        <Button
          label="Other figures"
          onPress={() => setStep(step + 1)}
          variant="secondary"
          testID="playground-figures"
        />
      </Section>
      <Section title="BreakevenBar">
        <Card>
          <BreakevenBar rpmCents={rate} breakevenRpmCents={200} />
        </Card>
      </Section>
      <Section title="BreakevenGauge">
        <Card style={{ alignItems: 'center' }}>
          <BreakevenGauge rpmCents={rate} breakevenRpmCents={200} label="per mile" />
        </Card>
      </Section>
      <Section title="DonutChart">
        <Card style={{ alignItems: 'center' }}>
          <DonutChart
            segments={COSTS.map(({ value, color }, place) => ({ value: place ? value : more(value), color }))}
          >
            <AppText variant="h3">Costs</AppText>
          </DonutChart>
        </Card>
      </Section>
    </>
  );
}
