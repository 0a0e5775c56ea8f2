/*
 * Lets the learner build a sentence by tapping word tiles, and hands the result to the parent. The
 * component itself holds only the picked ids in order; whether the exercise is answered, and with
 * what, comes back through the props. Tapping a free tile appends its id, tapping a picked one
 * takes it out, and the check button compares the joined words with the right sentence. Once
 * answered, the tiles are locked and the buttons are gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, layout, radius, spacing, Touchable } from '@/kit';
import { academyColors } from '../academyColors';
import type { ExerciseOption } from '../data/records';
import { speak } from '../speech/speech';
import { isSameSentence } from './exercise';
import { marks } from './marks';
import { Panel } from './pieces';

type BuildSentenceProps = {
  hint: string | null;
  words: ExerciseOption[];
  /**
   * Set by the parent after `onSubmit`; this component doesn't lock itself.
   */
  answered: boolean;
  /**
   * False keeps the result hidden: neither the colour of the line nor the voice tells whether the
   * answer was right.
   */
  reveal: boolean;
  /**
   * Compared strictly with `correct` to colour the line, so the parent has to hand back the
   * submitted string unchanged.
   */
  chosen: string | null;
  correct: string;
  /**
   * Gets the built sentence when it is wrong, and `correct` itself when it is right.
   */
  onSubmit: (sentence: string) => void;
};

/** An answer put together from word tiles. Two tiles may bear the same word, so they go by their ids. */
export function BuildSentence({ hint, words, answered, reveal, chosen, correct, onSubmit }: BuildSentenceProps) {
  const { t } = useTexts();
  // The order of taps is the order of the words. An id stands here at most once, as the updater
  // below ignores a second tap on the same tile. The state outlives a change of `words`, so
  // another exercise needs a fresh mount, for instance through a new `key`.
  const [picks, setPicks] = useState<string[]>([]);
  // A word without an id goes by its index, which holds as long as the list keeps its order.
  const tiles = words.map(({ id, text }, index) => ({ id: id ?? String(index), text: text ?? '' }));
  // Turns the ids back into tiles in picked order. An id with no tile yields an empty list, which
  // `flatMap` drops. With tiles a, b and c, the picks c, a give the words of c and then a.
  const picked = picks.flatMap((pick) => tiles.find(({ id }) => id === pick) ?? []);

  const check = () => {
    // Joined by single spaces in the order of the taps; unused tiles play no part, so a sentence
    // may be checked with words left over.
    const built = picked.map(({ text }) => text).join(' ');
    if (!isSameSentence(built, correct)) return onSubmit(built);
    // In the exam the voice would give away that the answer is right.
    if (reveal) speak(correct);
    // Passes the server's own spelling rather than the joined tiles. `isSameSentence` decides what
    // counts as equal, and the strict comparison of `chosen` with `correct` would otherwise mark
    // an accepted variant as wrong.
    onSubmit(correct);
  };

  return (
    <View style={layout.stack} testID="academy-build">
      {hint ? (
        <Panel title={t('academy.player.youAnswer')}>
          <AppText>{hint}</AppText>
        </Panel>
      ) : null}
      <View
        style={[styles.tiles, styles.line, answered && reveal && (chosen === correct ? marks.right : marks.wrong)]}
        testID="academy-build-answer"
      >
        {picked.length === 0 ? <AppText color={colors.muted}>{t('academy.player.tapWords')}</AppText> : null}
        {picked.map(({ id, text }) => (
          <Tile
            key={id}
            text={text}
            state="picked"
            disabled={answered}
            onPress={() => setPicks((now) => now.filter((pick) => pick !== id))}
            testID={`academy-picked-${id}`}
          />
        ))}
      </View>
      <View style={styles.tiles}>
        {tiles.map(({ id, text }) => (
          <Tile
            key={id}
            text={text}
            state={picks.includes(id) ? 'used' : 'free'}
            disabled={answered || picks.includes(id)}
            onPress={() => setPicks((now) => (now.includes(id) ? now : [...now, id]))}
            testID={`academy-word-${id}`}
          />
        ))}
      </View>
      {answered ? null : (
        <View style={layout.row}>
          <Button
            variant="secondary"
            fullWidth={false}
            label={t('academy.player.clear')}
            disabled={picks.length === 0}
            onPress={() => setPicks([])}
          />
          <Button
            label={t('academy.player.check')}
            disabled={picks.length === 0}
            onPress={check}
            style={layout.fill}
            testID="academy-build-check"
          />
        </View>
      )}
    </View>
  );
}

/**
 * The state sets only the look. Whether a tile can be pressed is told separately, since a picked
 * tile stays pressable until the answer is in, while a used one is locked at once.
 */
type TileProps = {
  text: string;
  state: 'free' | 'picked' | 'used';
  disabled: boolean;
  onPress: () => void;
  testID: string;
};

/** A used tile keeps its size, so that no other moves from under the thumb. */
const Tile = ({ text, state, ...button }: TileProps) => (
  <Touchable {...button} style={[styles.tile, styles[state]]}>
    <AppText variant="bodyStrong" style={[styles.word, state === 'used' && styles.blank]}>
      {text}
    </AppText>
  </Touchable>
);

/**
 * `free`, `picked` and `used` must be named like the states of a tile, which looks its style up by
 * that name. `blank` hides the word by opacity alone, so the text still takes up its width.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', gap: spacing.sm },
  line: {
    minHeight: 64,
    padding: spacing.sm,
    borderRadius: radius.card,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: academyColors.border,
  },
  tile: {
    minHeight: 44,
    minWidth: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.button,
    borderWidth: 1.5,
    borderColor: academyColors.border,
  },
  free: { backgroundColor: colors.surface },
  picked: { backgroundColor: academyColors.tint },
  used: { backgroundColor: academyColors.soft },
  word: { fontSize: 16 },
  blank: { opacity: 0 },
});
