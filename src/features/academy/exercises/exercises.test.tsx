/*
 * Renders ExerciseView with made-up exercises and checks what it reports, speaks and shows. The
 * speech module is replaced by one recording function, emptied before each test, so spoken texts
 * can be read back as a list. A test shows an exercise, presses by test id, and then awaits
 * `heard`, which gives pending promises time to finish.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { colors } from '@/kit';
import { question, sentence } from '../academy.testing';
import type { Exercise } from '../data/records';
import { ExerciseView } from './ExerciseView';

/**
 * The name has to begin with `mock`: jest lifts the mock call above the imports and lets its
 * factory refer to outer variables with that prefix. The arrow around it below looks it up when
 * speech is called, by which time it is assigned.
 */
const mockSpeak = jest.fn();
jest.mock('expo-speech', () => ({
  getAvailableVoicesAsync: async () => [],
  isSpeakingAsync: async () => false,
  speak: (text: string) => mockSpeak(text),
  maxSpeechInputLength: 4000,
}));
Object.assign(globalThis.expo.modules, { ExpoSpeech: {} });

beforeEach(() => mockSpeak.mockClear());

async function heard() {
  // Promise callbacks that are ready run before the next timer, so speech that waits for the
  // mock's async functions has been asked for by then.
  await new Promise((resolve) => setTimeout(resolve));
  return mockSpeak.mock.calls.flat();
}

function show(exercise: Exercise, { chosen = null as string | null, reveal = true } = {}) {
  const onChoose = jest.fn();
  render(<ExerciseView exercise={exercise} chosen={chosen} reveal={reveal} onChoose={onChoose} />);
  return onChoose;
}

const press = (...ids: string[]) => {
  for (const id of ids) fireEvent.press(screen.getByTestId(`academy-${id}`));
};

// A sentence that matches is reported in the wording of the right one: 'here is my cdl' comes out
// as 'Here is my CDL.'. A miss is reported as built and stays silent. 'Were late.' is a miss
// because the comparison keeps the apostrophe of "We're".
test.each([
  ['Here is my CDL.', 'here is my cdl', 'Here is my CDL.'],
  ['Here is my CDL.', 'Here my is CDL.', 'Here my is CDL.'],
  ["It's here.", 'It’s here', "It's here."],
  ["We're late.", 'Were late.', 'Were late.'],
  ['Я тут.', 'Я там', 'Я там'],
])('%p built as %p is reported as %p', async (correct, built, reported) => {
  const onChoose = show(sentence(correct, built));
  // Presses the tiles by position, word-t0 to word-t3 for four words, which relies on the fixture
  // laying them out in the order of `built`.
  press(...built.split(' ').map((_, index) => `word-t${index}`), 'build-check');
  expect(onChoose.mock.calls).toEqual([[reported]]);
  expect(await heard()).toEqual(reported === correct ? [correct] : []);
});

test('tiles with the same word are separate picks, and a right sentence stays unspoken in the exam', async () => {
  const onChoose = show(sentence('No, no sir.', 'no no sir'), { reveal: false });
  press('word-t2');
  fireEvent.press(screen.getByText('Clear'));
  expect(screen.getByTestId('academy-build-check')).toBeDisabled();
  // A picked tile is disabled, so the second press on t0 adds nothing, and picked-t0 puts it back.
  // The final order is t1, t0, t2, which reads 'no no sir' just as t0, t1, t2 would.
  press('word-t0', 'word-t0', 'word-t1', 'picked-t0');
  expect(screen.getByTestId('academy-word-t1')).toBeDisabled();
  press('word-t0', 'word-t2', 'build-check');
  expect(onChoose.mock.calls).toEqual([['No, no sir.']]);
  expect(await heard()).toEqual([]);
});

test.each([
  [true, colors.successBg, colors.dangerBg],
  [false, colors.surface, colors.indigoTint],
])('after a wrong choice, with reveal %p', (reveal, right, chosen) => {
  const onChoose = show(question('Q'), { chosen: 'no', reveal });
  expect(screen.getByTestId('academy-option-yes')).toHaveStyle({ backgroundColor: right });
  expect(screen.getByTestId('academy-option-no')).toHaveStyle({ backgroundColor: chosen });
  press('option-yes');
  expect(onChoose).not.toHaveBeenCalled();
});

test('a listening exercise speaks at once, and doesn’t show what it says', async () => {
  show(question('Q', { type: 'listen_choose', prompt: { speak: 'kingpin' } }));
  expect(await heard()).toEqual(['kingpin']);
  expect(screen.queryByText('kingpin')).toBeNull();
});

// Text content is joined without separators, hence the run-together strings. An exercise without a
// type counts as a card. 'REEFER' is dropped for repeating the headword, and 'yard dog' is shown
// as sent because it has no text of its own.
test.each<[Exercise, string]>([
  [{ card: { headword: 'Reefer', translation: 'REEFER', ipa: '/r/', part: 'noun' } }, 'New wordReefer/r/ · noun'],
  [
    { card: { headword: 'Stop', image: 'https://x.test/s.svg', mutcd: 'R1-1', answer_en: 'I stop.', action: 'Halt' } },
    'New signStopMUTCD R1-1Tell the officerI stop.What to doHalt',
  ],
  [{ card: { headword: 'Hi', speaker: 'scale  officer', reply_en: 'Yes' } }, 'New phraseScale officerHiYou answerYes'],
  [{ type: 'dialogue_reply', prompt: { text: 'Hi', sub: 'yard dog' } }, 'What do you answer?yard dogHi'],
])('%j reads %p', (exercise, text) => {
  show(exercise);
  expect(screen.getByTestId('academy-exercise')).toHaveTextContent(text);
});
