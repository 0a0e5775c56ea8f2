/*
 * Shows the card that introduces something new before it is asked about. An English reply on the
 * card decides the layout: with one it is a spoken phrase and its answer, without one a word or a
 * sign. Parts that the server left out are skipped, so one layout serves sparse and full cards
 * alike. Both layouts use `Sentence` for English that the learner should say or hear.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, dotted, layout } from '@/kit';
import { academyColors } from '../academyColors';
import { useAcademyLang } from '../data/queries';
import type { Exercise, ExerciseCard } from '../data/records';
import { SpeakButtons } from '../speech/SpeakButtons';
import { ownTranslation, speakerLabel } from './exercise';
import { Explain, Line, Panel, SignPicture, SpeechBubble } from './pieces';

/** Teaches a word, a sign or a phrase. There is nothing to answer. */
export function CardView({ exercise }: { exercise: Exercise }) {
  const { t } = useTexts();
  // An exercise without a card still renders, as a word with nothing filled in.
  const card = exercise.card ?? {};
  // The reply is asked about first, just as in the choice of layout below, so title and body
  // agree. A card with both a reply and a picture is a phrase, and its picture isn't shown.
  const kind = card.reply_en ? 'newPhrase' : card.image ? 'newSign' : 'newWord';
  return (
    <View style={layout.stack} testID="academy-card">
      <AppText variant="micro" color={academyColors.primary}>
        {t(`academy.player.${kind}`)}
      </AppText>
      {card.reply_en ? <Phrase card={card} reply={card.reply_en} /> : <WordOrSign card={card} />}
    </View>
  );
}

/**
 * The reply comes as a prop of its own because the caller has already checked that it isn't empty,
 * while on the card's type it may still be null.
 */
function Phrase({ card, reply }: { card: ExerciseCard; reply: string }) {
  const { t } = useTexts();
  const lang = useAcademyLang();
  // Shown in the bubble and read aloud alike, so both fall back together when the headword is
  // missing.
  const said = card.headword ?? '';
  return (
    <>
      <SpeechBubble who={speakerLabel(card.speaker, t)} text={said} speakText={said} />
      <Line>{card.translation}</Line>
      <Panel title={t('academy.player.youAnswer')} isTinted>
        <Sentence english={reply} translation={card.reply} testID="academy-speak-reply" />
      </Panel>
      {card.explain ? <Explain text={card.explain} lang={lang} /> : null}
    </>
  );
}

/**
 * With an English answer on the card, the speak buttons of the headword give way to those of the
 * answer, so that the learner practises the sentence to be said. The sign code joins the line
 * under the headword only when there is one.
 */
function WordOrSign({ card }: { card: ExerciseCard }) {
  const { t } = useTexts();
  // The explanation is in the learner's language, so `Explain` is told which one it is.
  const lang = useAcademyLang();
  return (
    <>
      {card.image ? <SignPicture uri={card.image} /> : null}
      <View style={layout.stackXs}>
        <Line variant="h1">{card.headword}</Line>
        <Line>{dotted(card.ipa, card.part, card.mutcd && `MUTCD ${card.mutcd}`)}</Line>
      </View>
      {card.headword && !card.answer_en ? <SpeakButtons text={card.headword} /> : null}
      <Line variant="h2" color={academyColors.deep}>
        {ownTranslation(card)}
      </Line>
      {card.answer_en ? (
        <Panel title={t('academy.player.sayToOfficer')} isTinted testID="academy-answer">
          <Sentence english={card.answer_en} translation={card.answer} />
        </Panel>
      ) : null}
      {card.explain ? <Explain text={card.explain} lang={lang} /> : null}
      {card.action ? (
        <Panel title={t('academy.player.whatToDo')}>
          <AppText>{card.action}</AppText>
        </Panel>
      ) : null}
      {card.example_en ? (
        <Panel title={t('academy.player.example')}>
          <Sentence english={card.example_en} translation={card.example} variant="bodyStrong" />
        </Panel>
      ) : null}
    </>
  );
}

/**
 * The English must be there, and callers check it before rendering; the translation may be
 * missing.
 */
type SentenceProps = {
  english: string;
  translation: string | null | undefined;
  variant?: 'h2' | 'bodyStrong';
  testID?: string;
};

/**
 * Speaks exactly the text that it shows. The test id lands on the speak buttons, not on the
 * sentence.
 */
const Sentence = ({ english, translation, variant = 'h2', testID }: SentenceProps) => (
  <>
    <AppText variant={variant} color={academyColors.deep}>
      {english}
    </AppText>
    <Line>{translation}</Line>
    <SpeakButtons text={english} testID={testID} />
  </>
);
