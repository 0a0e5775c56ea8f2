/*
 * Draws a row of stars that can be pressed, each a button labelled with its number. The value is
 * held by the parent: a press reports the star's number through `onChange`, and the stars up to
 * `value` are filled. With a value of 3, stars 1 to 3 are filled and marked as pressed.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { RatingStar, STARS, TouchMargin } from '@/kit';

type StarRatingProps = { value: number; onChange: (stars: number) => void; size?: number; testID?: string };

/** Asks for one to five stars. A rating once given can't go back to none. */
export const StarRating = ({ value, onChange, size = 32, testID = 'star' }: StarRatingProps) => (
  <View style={styles.row}>
    {STARS.map((n) => (
      <Pressable
        key={n}
        role="button"
        aria-label={String(n)}
        aria-pressed={n <= value}
        aria-selected={n <= value}
        onPress={() => onChange(n)}
        testID={`${testID}-${n}`}
      >
        <RatingStar size={size} isFilled={n <= value} />
        <TouchMargin x={4} y={4} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 6 } });
