/*
 * Shows the kit's charts with made-up figures, for trying them by hand. Each section holds one
 * list of samples, takes the current one from `useNext`, and has a button that asks for the next.
 * The sections share no state, so changing the rate leaves the bars and the donut as they are.
 */
import { useState } from 'react';
import { AppText, BarChart, BreakevenBar, BreakevenGauge, Button, Card, colors, DonutChart } from '@/kit';
import { Section } from './Section';
import { useNext } from './useNext';

/**
 * The keys must match those of `values` in `Bars`, which is how a bar finds its series.
 */
const SERIES = [
  { key: 'income', name: 'Income', color: colors.accentPurple },
  { key: 'costs', name: 'Costs', color: colors.accentPurple2 },
];
/**
 * Each year is a flat list of pairs, income then costs, in the order of `MONTHS`. April has place
 * 3, so it reads figures 6 and 7: in the first year an income of 0 against costs of 120.
 */
const YEARS = [
  [820, 510, 640, 480, 910, 530, 0, 120, 760, 610],
  [410, 390, 870, 620, 300, 280, 640, 350, 980, 720],
] as const;
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May'];
/**
 * Above, below and exactly at the breakeven of 200 that `Rates` passes.
 */
const RATES = [300, 150, 200] as const;
/**
 * Matched to `PARTS` by place. The 0 in the first list tries a segment without any size.
 */
const COSTS = [
  [46, 31, 0, 23],
  [20, 20, 45, 15],
] as const;
const PARTS = [colors.accentPurple, colors.accentPurple2, colors.danger, colors.pickupPin];

export function ChartSamples() {
  return (
    <>
      <Bars />
      <Rates />
      <Costs />
    </>
  );
}

function Bars() {
  // Starts on March. Pressing the selected month again clears the selection to null, and showing
  // another year keeps it, since the two states are separate.
  const [month, setMonth] = useState<number | null>(2);
  const [figures, showNext] = useNext(YEARS);
  const groups = MONTHS.map((label, place) => ({
    label,
    name: label,
    values: { income: figures[2 * place] ?? 0, costs: figures[2 * place + 1] ?? 0 },
  }));
  return (
    <Section title="BarChart">
      <Card>
        <BarChart
          groups={groups}
          series={SERIES}
          selectedIndex={month}
          onSelect={(index) => setMonth(index === month ? null : index)}
        />
      </Card>
      <Button label="Other year" onPress={showNext} variant="secondary" testID="playground-bars" />
    </Section>
  );
}

function Rates() {
  const [rate, showNext] = useNext(RATES);
  return (
    <Section title="BreakevenBar, BreakevenGauge">
      <Card>
        <BreakevenBar locale="en" rpmCents={rate} breakevenRpmCents={200} />
      </Card>
      <Card style={{ alignItems: 'center' }}>
        <BreakevenGauge rpmCents={rate} breakevenRpmCents={200} label="per mile" />
      </Card>
      <Button label="Other rate" onPress={showNext} variant="secondary" testID="playground-rate" />
    </Section>
  );
}

function Costs() {
  const [figures, showNext] = useNext(COSTS);
  return (
    <Section title="DonutChart">
      <Card style={{ alignItems: 'center' }}>
        <DonutChart segments={PARTS.map((color, place) => ({ color, value: figures[place] ?? 0 }))}>
          <AppText variant="h3">Costs</AppText>
        </DonutChart>
      </Card>
      <Button label="Other costs" onPress={showNext} variant="secondary" testID="playground-donut" />
    </Section>
  );
}
