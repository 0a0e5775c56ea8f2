/*
 * Checks the glossary on two levels: the search function on a fixed list, and the screen inside a
 * signed-in app on a fake network. In the screen test each network answer has to be set before the
 * step that asks for it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { answerWith, TRAINING } from '../academy.testing';
import type { GlossaryEntry } from '../data/records';
import { type GlossaryFilter, searchGlossary } from './search';

const network = fakeNetwork();
const GLOSSARY = `GET ${TRAINING}/glossary`;

const entries: GlossaryEntry[] = [
  { ulid: 'reefer', kind: 'term', headword: 'Reefer', translation: 'Рефрижератор', explain: 'Keeps it cold' },
  {
    ulid: 'stop',
    kind: 'sign',
    headword: 'Stop',
    translation: 'STOP',
    explain: 'STOP',
    answer_en: 'I stop.',
    answer: 'Paro.',
  },
  { ulid: 'bare' },
];

// Spaces around a search don't count, and a blank one lists even the entry without texts. 'cold'
// stands in an explanation alone, so it finds nothing.
test.each<[GlossaryFilter, string, string[]]>([
  ['all', '  ', ['reefer', 'stop', 'bare']],
  ['all', ' REEF ', ['reefer']],
  ['all', 'реф', ['reefer']],
  ['all', 'cold', []],
  ['sign', '', ['stop']],
  ['sign', 'reef', []],
])('%s with %p lists %j', (filter, search, listed) => {
  expect(searchGlossary(entries, filter, search).map(({ ulid }) => ulid)).toEqual(listed);
});

test('the phrases are a list of their own, whose failure is not “Nothing found”', async () => {
  // Both reads use one path, and the query tells them apart: the phrases fail while the rest still
  // loads.
  network.answer(GLOSSARY, ({ query }) => (query.includes('dialogue') ? { status: 429 } : answerWith(entries)));
  await startSignedIn(network, { address: '/academy/glossary' });
  expect(await screen.findByTestId('glossary-stop')).toHaveTextContent('StopSTOPI stop.');

  fireEvent.press(screen.getByText('Phrases'));
  // Replaces the failing answer before Retry is pressed, so that the second read succeeds.
  network.answer(GLOSSARY, answerWith([{ ulid: 'hello', kind: 'dialogue', headword: 'Hello' }]));
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('Hello');
  fireEvent.changeText(screen.getByTestId('glossary-search'), 'bye');
  screen.getByText('Nothing found');
});
