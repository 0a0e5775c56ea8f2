/*
 * Draws one exercise and hands the learner's answer up. No answer is stored here: `chosen` comes
 * in as a prop and a choice goes out through `onChoose`. The exercise's type picks the layout: a
 * card stands alone, while the other types get a question above either the sentence builder or the
 * list of options. The question then uses the same type to put its text in a speech bubble or a
 * headline, and to decide whether it is played at once.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { textOr, useTexts } from '@/i18n/i18n';
import { AppText, layout, radius } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { academyColors } from '../academyColors';
import type { Exercise } from '../data/records';
import { RoundButton, SlowButton, SpeakButtons } from '../speech/SpeakButtons';
import { speak } from '../speech/speech';
import { BuildSentence } from './BuildSentence';
import { CardView } from './CardView';
import { idOf, speakerLabel, typeOf } from './exercise';
import { Options } from './Options';
import { Line, SignPicture, SpeechBubble } from './pieces';

type ExerciseViewProps = {
  exercise: Exercise;
  /** The answer that was given, as the session has it. */
  chosen: string | null;
  /**
   * Gets an option's id from the list but a whole sentence from the builder; `correct_option` is
   * of the matching kind in each case.
   */
  onChoose: (choice: string) => void;
  /** Whether right and wrong show after the answer. */
  reveal?: boolean;
  sceneImage?: string | null | undefined;
};

export function ExerciseView({ exercise, chosen, onChoose, reveal = true, sceneImage }: ExerciseViewProps) {
  const type = typeOf(exercise);
  // Creating the element doesn't run it: for a card, `controls` is left out of the tree below and
  // Options never renders.
  const controls =
    type === 'build_sentence' ? (
      <BuildSentence
        hint={exercise.prompt?.sub ?? null}
        words={exercise.options ?? []}
        answered={chosen !== null}
        reveal={reveal}
        chosen={chosen}
        correct={exercise.correct_option ?? ''}
        onSubmit={onChoose}
      />
    ) : (
      <Options exercise={exercise} chosen={chosen} reveal={reveal} onChoose={onChoose} />
    );
  return (
    // Another exercise begins without picks, and is spoken anew.
    <View key={idOf(exercise)} style={layout.stackWide} testID="academy-exercise">
      {sceneImage ? <Picture uri={sceneImage} style={styles.scene} testID="academy-scene" /> : null}
      {type === 'card' ? (
        <CardView exercise={exercise} />
      ) : (
        <>
          <Question exercise={exercise} />
          {controls}
        </>
      )}
    </View>
  );
}

function Question({ exercise }: { exercise: Exercise }) {
  const { t } = useTexts();
  const type = typeOf(exercise);
  // Without a prompt all four are undefined, and the heading is the one thing that can still show.
  const { text, sub, speak: spoken, image } = exercise.prompt ?? {};
  // The two flags name different types, so they never hold together. A listening prompt of just
  // `speak: 'kingpin'` draws the play button and no text, which keeps the word from being given
  // away.
  const isListening = type === 'listen_choose' || type === 'dialogue_listen';
  const isSaid = type === 'dialogue_reply' || type === 'build_sentence';
  return (
    <>
      <Line variant="micro" color={academyColors.deep} role="heading">
        {textOr(`academy.player.prompt.${type}`, '', t)}
      </Line>
      {image ? <SignPicture uri={image} /> : null}
      {isListening && spoken ? <Listening text={spoken} /> : null}
      {text && isSaid ? (
        <SpeechBubble
          who={type === 'dialogue_reply' ? speakerLabel(sub, t) : null}
          text={text}
          speakText={spoken || text}
        />
      ) : null}
      {text && !isSaid ? (
        <View style={layout.stackSm}>
          <AppText variant="h1" style={styles.headline}>
            {text}
          </AppText>
          <Line>{sub}</Line>
          {spoken && !isListening ? <SpeakButtons text={spoken} /> : null}
        </View>
      ) : null}
    </>
  );
}

function Listening({ text }: { text: string }) {
  const { t } = useTexts();
  // The arrow returns what `speak` returns, and React takes that as the effect's cleanup. So
  // `speak` has to return a function or nothing; made async, it would break this line.
  useEffect(() => speak(text), [text]);
  return (
    <View style={[layout.centred, layout.stack]}>
      <RoundButton isLarge label={t('academy.player.listen')} onPress={() => speak(text)} testID="academy-listen" />
      <SlowButton text={text} testID="academy-listen" />
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { width: '100%', aspectRatio: 3 / 2, borderRadius: radius.cardLg, backgroundColor: academyColors.tint },
  // A rule's question is a whole sentence, and its answers should still be in view.
  headline: { fontSize: 24 },
});
