/*
 * Turns items into exercises for lessons, reviews and the exam. Each kind of item has a function
 * that lists its questions in a fixed order, and all of them go through one builder that supplies
 * the shared fields. Wrong options for terms, signs and phrases come from the full pool of that
 * kind, not just the lesson at hand. Options are shuffled on every call, while the ids of the
 * exercises stay the same.
 */
import type { Exercise, ExercisePrompt, ExerciseType } from '@/features/academy/data/records';
import type { Item, Phrase, Rule, Sign, Term } from './items';
import { PHRASES } from './samples/phrases';
import { SIGNS } from './samples/signs';
import { TERMS } from './samples/terms';

/**
 * Gives each member one random rank and sorts by it, so comparisons stay consistent during the
 * sort. The map makes a new list first, which leaves the shared pools in their order.
 */
const shuffled = <T>(list: T[]): T[] =>
  list
    .map((member) => ({ member, rank: Math.random() }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ member }) => member);

const spoken = (text: string) => ({ text, speak: text });

/**
 * The fields in more are spread last and so override the defaults. By default the right option is
 * the one whose id is the item's ulid, which is how among labels its options.
 */
const exercise = (item: Item, type: ExerciseType, prompt: ExercisePrompt, more: Exercise): Exercise => ({
  id: `${item.ulid}.${type}`,
  type,
  item_ulid: item.ulid,
  prompt,
  options: [],
  correct_option: item.ulid,
  card: null,
  feedback: {
    headword: item.headword,
    translation: item.kind === 'term' ? item.translation : null,
    explain: item.explain,
  },
  ...more,
});

/** The item among two others of its kind. */
const among = <Kind extends Item>(item: Kind, all: Kind[], optionOf: (item: Kind) => { text: string }) => ({
  options: shuffled([item, ...shuffled(all.filter((other) => other !== item)).slice(0, 2)]).map((one) => ({
    id: one.ulid,
    ...optionOf(one),
  })),
});

function aboutTerm(term: Term): Exercise[] {
  // A function, because two questions use it: each call draws its own wrong words and its own
  // order.
  const words = () => among(term, TERMS, ({ headword }) => spoken(headword));
  const meanings = among(term, TERMS, ({ translation }) => ({ text: translation }));
  return [
    exercise(term, 'choose_translation', { ...spoken(term.headword), sub: term.ipa }, meanings),
    exercise(term, 'listen_choose', { speak: term.headword }, words()),
    exercise(term, 'choose_term', { text: term.translation }, words()),
  ];
}

/**
 * Kept apart from the other sign questions because the exam asks this one alone.
 */
function tellOfficer(sign: Sign): Exercise {
  const prompt = { ...spoken('What does this sign mean?'), image: sign.image };
  return exercise(
    sign,
    'sign_answer',
    prompt,
    among(sign, SIGNS, ({ answer_en }) => spoken(answer_en)),
  );
}

const aboutSign = (sign: Sign): Exercise[] => [
  exercise(
    sign,
    'sign_action',
    { image: sign.image },
    among(sign, SIGNS, ({ action }) => ({ text: action })),
  ),
  exercise(
    sign,
    'sign_name',
    { image: sign.image },
    among(sign, SIGNS, ({ headword }) => spoken(headword)),
  ),
  tellOfficer(sign),
];

function chooseReply(phrase: Phrase): Exercise {
  const prompt = { ...spoken(phrase.headword), sub: phrase.speaker };
  return exercise(
    phrase,
    'dialogue_reply',
    prompt,
    among(phrase, PHRASES, ({ reply_en }) => spoken(reply_en)),
  );
}

function aboutPhrase(phrase: Phrase): Exercise[] {
  const heard = among(phrase, PHRASES, ({ headword }) => ({ text: headword }));
  // The tiles need ids of their own, since a reply may repeat a word. 'Here is my license.'
  // becomes t0 to t3, and the surplus 'truck' is t4.
  const tiles = [...phrase.reply_en.split(' '), 'truck'].map((text, index) => ({ id: `t${index}`, text }));
  // The right answer is the whole sentence here, not the id of an option, so the default has to be
  // replaced.
  const sentence = { options: shuffled(tiles), correct_option: phrase.reply_en };
  return [
    chooseReply(phrase),
    exercise(phrase, 'dialogue_listen', { speak: phrase.headword }, heard),
    exercise(phrase, 'build_sentence', spoken(phrase.headword), sentence),
  ];
}

function aboutRule(rule: Rule): Exercise[] {
  // Ids are given before the shuffle, while the right answer is still first. It takes the rule's
  // ulid, which matches the default correct_option, and the others end in .w1 and .w2.
  const options = rule.answers.map((text, index) => ({ id: index === 0 ? rule.ulid : `${rule.ulid}.w${index}`, text }));
  return [exercise(rule, 'rule_question', spoken(rule.question), { options: shuffled(options) })];
}

/**
 * The order within each list counts. The first question is used for reviews and right after the
 * card; the lesson's last round takes the second or third by turns, and a rule, having one
 * question, adds nothing there.
 */
function questionsOn(item: Item): Exercise[] {
  if (item.kind === 'term') return aboutTerm(item);
  if (item.kind === 'sign') return aboutSign(item);
  return item.kind === 'dialogue' ? aboutPhrase(item) : aboutRule(item);
}

/**
 * A card asks nothing, so the right option and the feedback are cleared.
 */
const cardOf = (item: Item) =>
  exercise(item, 'card', spoken(item.headword), { card: item, correct_option: null, feedback: null });

export const firstQuestionsOn = (items: Item[]) => items.flatMap((item) => questionsOn(item).slice(0, 1));

/** Each item's card with a first question, then another question on each. Only the options differ from read to read. */
export const exercisesOf = (items: Item[]): Exercise[] => [
  ...items.flatMap((item) => [cardOf(item), ...firstQuestionsOn([item])]),
  ...items.flatMap((item, index) => questionsOn(item)[1 + (index % 2)] ?? []),
];

/** Eight questions of an officer and six signs, drawn anew every time. */
export const examExercises = (): Exercise[] => [
  ...shuffled(PHRASES).slice(0, 8).map(chooseReply),
  ...shuffled(SIGNS).slice(0, 6).map(tellOfficer),
];
