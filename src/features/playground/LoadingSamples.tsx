/*
 * Demonstrates placeholders, the swap from placeholder to content, staggered entrances and a
 * metric with several measures. Two buttons drive it: one flips the loading flag, which then stays
 * until the next press, and the other raises a counter that serves as a React key.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AppText, Button, Card, layout, Skeleton, SkeletonSwap, Stagger, SwitchableMetric } from '@/kit';
import { Section } from './Section';

/**
 * A measure carries either whole cents or a ready text: 184_250 stands for 1,842.50.
 */
const MEASURES = [
  { label: 'This week', cents: 184_250 },
  { label: 'This month', cents: 761_900 },
  { label: 'Best lane', text: 'Tulsa to Reno' },
];

export function LoadingSamples() {
  const [loading, setLoading] = useState(false);
  // A new key makes React unmount the stack and mount it afresh, so the three Stagger items start
  // over; without it a press would only re-render them.
  const [entrances, setEntrances] = useState(0);
  return (
    <>
      <Section title="Skeleton">
        <Skeleton testID="playground-skeleton" />
        <Skeleton width="60%" height={24} testID="playground-skeleton" />
      </Section>
      <Section title="SkeletonSwap">
        <Card>
          <SkeletonSwap loading={loading} skeleton={<Skeleton height={18} width="70%" />}>
            <AppText variant="cardTitle">Settlement of 5 March</AppText>
          </SkeletonSwap>
        </Card>
        <Button label={loading ? 'Loaded' : 'Load again'} onPress={() => setLoading(!loading)} variant="secondary" />
      </Section>
      <Section title="Stagger">
        <View key={entrances} style={layout.stack}>
          {['First', 'Second', 'Third'].map((text, index) => (
            <Stagger key={text} index={index}>
              <Card>
                <AppText>{text}</AppText>
              </Card>
            </Stagger>
          ))}
        </View>
        <Button label="Enter again" onPress={() => setEntrances(entrances + 1)} variant="secondary" />
      </Section>
      <Section title="SwitchableMetric">
        <SwitchableMetric measures={MEASURES} storageKey="playground.metric" testID="playground-metric" />
      </Section>
    </>
  );
}
