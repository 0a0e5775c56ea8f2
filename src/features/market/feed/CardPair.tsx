/*
 * Lays out one row of a two-column grid, drawing each item with the `card` function it is given. A
 * missing item leaves an empty half in place.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layout, spacing } from '@/kit';
import type { MarketItem } from '../records';

/**
 * Only the first two items of `row` are drawn.
 */
type CardPairProps = { row: MarketItem[]; card: (item: MarketItem) => ReactNode };

/** Two cards side by side; a lone one keeps its half. */
export const CardPair = ({ row: [left, right], card }: CardPairProps) => (
  <View style={styles.pair}>
    <View style={layout.fill}>{left && card(left)}</View>
    <View style={layout.fill}>{right && card(right)}</View>
  </View>
);

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: spacing.sm } });
