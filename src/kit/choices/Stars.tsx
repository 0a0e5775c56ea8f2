import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { TouchMargin } from '../buttons/TouchMargin';
import { RatingStar, STARS } from '../figures/RatingStar';

type StarsProps = {
  value: number | null;
  onChange?: (stars: number) => void;
  size?: number;
  color?: string;
  testID?: string;
};

/** Five stars for a rating, which may be an average. With `onChange` each is a button. */
export function Stars({ value, onChange, size = 16, color, testID = 'star' }: StarsProps) {
  const filled = Math.round(value ?? 0);
  return (
    <View style={styles.row} {...(!onChange && { role: 'img', accessible: true, 'aria-label': `${filled}/5` })}>
      {STARS.map((n) => {
        const star = <RatingStar key={n} size={size} isFilled={n <= filled} color={color} />;
        return onChange ? (
          <Touchable
            key={n}
            aria-label={String(n)}
            aria-pressed={n <= filled}
            aria-selected={n <= filled}
            onPress={() => onChange(n)}
            style={styles.button}
            testID={`${testID}-${n}`}
          >
            {star}
            <TouchMargin x={1} y={6} />
          </Touchable>
        ) : (
          star
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  // As padding: margins that reach into the next star would hand it the tap.
  button: { paddingHorizontal: 5 },
});
