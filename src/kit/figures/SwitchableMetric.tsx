/*
 * Shows one measure at a time and stores the index of the next one at each press. The state keeps
 * the index together with the storage key and the count it was read for, so a change of either
 * leads back to the stored index.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { keepText, readKeptText } from '@/platform/storage/kept';
import type { StoreKey } from '@/platform/storage/keys';
import { useReducedMotion } from '@/platform/ui/motion';
import { Touchable } from '../buttons/Touchable';
import { Card } from '../surfaces/Card';
import { AppText } from '../theme/AppText';
import { layout } from '../theme/layout';
import { colors } from '../theme/tokens';
import { AnimatedAmount } from './AnimatedAmount';

/**
 * Plays whenever the label is mounted anew, which its key, the index, brings about. Reanimated is
 * told not to look at the reduced motion setting, since the component leaves the animation out
 * itself.
 */
const APPEAR = FadeIn.duration(150).reduceMotion(ReduceMotion.Never);

type Measure = {
  label: string;
  cents?: number | undefined;
  /** Shown in place of an amount. */
  text?: string | undefined;
};

type SwitchableMetricProps = {
  measures: readonly Measure[];
  /** Where the phone keeps which one the user looked at last. */
  storageKey: StoreKey;
  testID?: string | undefined;
};

/** One of several figures; a tap shows the next. */
export function SwitchableMetric({ measures, storageKey, testID }: SwitchableMetricProps) {
  const isReduced = useReducedMotion();
  const count = measures.length;
  // The count of 0 makes the first render with measures read the stored index.
  const [shown, setShown] = useState({ index: 0, storageKey: '', count: 0 });
  // Set while rendering, so React starts over before the old figure is painted. Storing the key
  // and the count ends the repetition. Without a usable stored index the current one stays.
  if (shown.storageKey !== storageKey || shown.count !== count) {
    setShown({ index: readIndex(storageKey, count) ?? shown.index, storageKey, count });
  }
  // An index kept from a longer list wraps round. An empty list makes it NaN, which finds no
  // measure.
  const measure = measures[shown.index % count];
  if (!measure) return null;

  function showNext() {
    const index = (shown.index + 1) % count;
    setShown({ ...shown, index });
    keepText(storageKey, String(index));
  }

  const valueID = testID && `${testID}-value`;
  return (
    <Touchable onPress={showNext} testID={testID} pressedOpacity={0.9} style={layout.fill}>
      <Card style={[layout.fill, styles.card]}>
        <Animated.View key={shown.index} {...(!isReduced && { entering: APPEAR })}>
          <AppText variant="micro" color={colors.muted3}>
            {measure.label}
          </AppText>
        </Animated.View>
        {measure.text === undefined ? (
          <AnimatedAmount cents={measure.cents ?? 0} testID={valueID} />
        ) : (
          <AppText variant="cardTitle" testID={valueID}>
            {measure.text}
          </AppText>
        )}
      </Card>
    </Touchable>
  );
}

/**
 * A missing or unreadable text parses to NaN, which fails the comparison and gives null just as a
 * negative number does.
 */
function readIndex(key: StoreKey, count: number): number | null {
  const stored = Number.parseInt(readKeptText(key) ?? '', 10);
  return stored >= 0 ? stored % count : null;
}

const styles = StyleSheet.create({ card: { gap: 2 } });
