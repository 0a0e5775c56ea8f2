/*
 * Shows the kit's input controls in working order, for trying them by hand. Each control that can
 * be changed is controlled: its value lives in a state here and comes back through its change
 * handler. The states don't affect one another and are lost when the component unmounts.
 */
import { useState } from 'react';
import { AppText, Card, FrequencyChips, MeasureSwitcher, Slider, SwipeToConfirm, SwitchRow } from '@/kit';
import { Section } from './Section';

/**
 * `as const` keeps the values as literals, so the state's type below is "week", "month" or "year"
 * instead of any string. `UNITS` works the same way.
 */
const PERIODS = [
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
  { value: 'year', label: 'Year' },
] as const;
const UNITS = [
  { value: 'flat', label: '$' },
  { value: 'mile', label: '$/mi' },
  { value: 'percent', label: '%' },
] as const;

export function ControlSamples() {
  // Counts the confirmed swipes. At 0 the label is the invitation to slide; after the first swipe
  // it reads "Arrivals: 1", which shows that `onConfirm` has run.
  const [arrivals, setArrivals] = useState(0);
  const [reminds, setReminds] = useState(true);
  // Must be a multiple of the slider's step to start on a stop: 1250 is 25 steps of 50. The middle
  // label, 1,500, is half of the maximum of 3000.
  const [miles, setMiles] = useState(1250);
  const [period, setPeriod] = useState<(typeof PERIODS)[number]['value']>('week');
  const [unit, setUnit] = useState<(typeof UNITS)[number]['value']>('mile');
  return (
    <>
      <Section title="SwipeToConfirm">
        <SwipeToConfirm
          label={arrivals ? `Arrivals: ${arrivals}` : 'Slide to arrive'}
          onConfirm={() => setArrivals(arrivals + 1)}
          testID="playground-swipe"
        />
        <SwipeToConfirm label="Not at the stop yet" onConfirm={() => {}} disabled />
      </Section>
      <Section title="Slider">
        <Card>
          <AppText variant="cardTitle">{miles} mi</AppText>
          <Slider
            value={miles}
            min={0}
            max={3000}
            step={50}
            onChange={setMiles}
            labels={['0', '1,500', '3,000']}
            accessibilityLabel="Miles"
            accessibilityValueText={`${miles} miles`}
            testID="playground-slider"
          />
        </Card>
      </Section>
      <Section title="SwitchRow">
        <Card>
          <SwitchRow label="Trip reminders" hint="An hour before each stop" value={reminds} onChange={setReminds} />
        </Card>
      </Section>
      <Section title="FrequencyChips">
        <FrequencyChips options={PERIODS} value={period} onChange={setPeriod} />
      </Section>
      <Section title="MeasureSwitcher">
        <MeasureSwitcher options={UNITS} value={unit} onChange={setUnit} style={{ alignSelf: 'flex-start' }} />
      </Section>
    </>
  );
}
