/*
 * Draws a rate per mile as a marker on a track whose left part, up to the breakeven line, is
 * tinted as a loss, with both rates in figures below. The outer component measures the track and
 * the inner one turns the two rates into fractions of one scale, then into pixels. The figures and
 * the marker take their colour from the same comparison, so they can't disagree.
 */
import { useState } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { formatCents } from '../format/money';
import { useCounting } from '../motion/useCounting';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';
import { breakevenScale, fractionOf } from './breakeven';

const MOVE_MS = 320;
const EASING = Easing.inOut(Easing.quad);
const MARKER_WIDTH = 12;

type Rates = { rpmCents: number; breakevenRpmCents: number };

type BreakevenBarProps = Rates & {
  locale: string;
  testID?: string | undefined;
};

/**
 * Breaking even counts as good: 200 against 200 is green, 199 is red.
 */
const colorOf = ({ rpmCents, breakevenRpmCents }: Rates) =>
  rpmCents >= breakevenRpmCents ? colors.success : colors.danger2;

/** What a mile pays against what it costs: left of the line it loses money. */
export function BreakevenBar({ locale, testID, ...rates }: BreakevenBarProps) {
  // 0 means not measured yet. The marks wait for the first layout, since without a width their
  // places can't be worked out.
  const [width, setWidth] = useState(0);
  const perMile = (cents: number) => `${formatCents(cents, 'USD', locale)}/mi`;
  return (
    <View testID={testID}>
      <View
        style={styles.track}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        testID={testID && `${testID}-track`}
      >
        {width > 0 ? <Marks {...rates} width={width} testID={testID && `${testID}-marker`} /> : null}
      </View>
      <View style={styles.rates}>
        <AppText variant="micro" color={colors.muted3}>
          {perMile(rates.breakevenRpmCents)}
        </AppText>
        <AppText variant="micro" color={colorOf(rates)}>
          {perMile(rates.rpmCents)}
        </AppText>
      </View>
    </View>
  );
}

/** The loss zone, the line at its end and the marker of the rate, on a track of a known width. */
function Marks({ width, testID, ...rates }: Rates & { width: number; testID: string | undefined }) {
  const scale = breakevenScale(rates.rpmCents, rates.breakevenRpmCents);
  // The fraction is counted, not the pixels, so a track that changes its width moves the marks at
  // once.
  const breakeven = useCounting(fractionOf(rates.breakevenRpmCents, scale), MOVE_MS, EASING) * width;
  const rate = useCounting(fractionOf(rates.rpmCents, scale), MOVE_MS, EASING) * width;
  // The zone is as wide as the track and pushed left: on a width of 300 with the line at 120 it
  // stands at -180 and covers 0 to 120, while the track's hidden overflow cuts off the rest. The
  // marker is centred on its rate but stops at the left edge: a rate at 4 gives -2, which becomes
  // 0.
  const at = (translateX: number) => ({ transform: [{ translateX }] });
  return (
    <>
      <View style={[styles.zone, at(breakeven - width)]} />
      <View style={[styles.line, at(breakeven)]} />
      <View
        style={[styles.marker, { backgroundColor: colorOf(rates) }, at(Math.max(0, rate - MARKER_WIDTH / 2))]}
        testID={testID}
      />
    </>
  );
}

const styles = StyleSheet.create({
  track: { height: 14, borderRadius: radius.badge, backgroundColor: colors.successBg, overflow: 'hidden' },
  zone: { position: 'absolute', width: '100%', height: '100%', backgroundColor: colors.dangerBg },
  line: { position: 'absolute', width: 2, height: '100%', backgroundColor: colors.muted3 },
  marker: {
    position: 'absolute',
    top: -2,
    width: MARKER_WIDTH,
    height: 18,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.surface,
  },
  rates: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
});
