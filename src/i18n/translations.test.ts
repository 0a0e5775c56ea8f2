import * as en from './en/catalogue';
import * as es from './es/catalogue';
import * as ru from './ru/catalogue';
import * as uk from './uk/catalogue';

const textsOf = (catalogue: object): Record<string, string> => Object.assign({}, ...Object.values(catalogue));
const gapsOf = (text = '') => [...new Set(text.match(/\{+[^{}]*\}*|\}+/g))].sort().join(' ');

const english = textsOf(en);
const FORM = /_(one|few|many|other)$/;
const countable = Object.keys(english).flatMap((key) => (key.endsWith('_other') ? key.replace(FORM, '') : []));

describe.each([
  ['es', textsOf(es)],
  ['ru', textsOf(ru)],
  ['uk', textsOf(uk)],
])('%s', (language, texts) => {
  test('every text has the gaps of the English one', () => {
    const faults = Object.entries(texts).filter(([key, text]) => {
      const ofSeveral = english[key.replace(FORM, '_other')];
      // The Spanish singular is for 1 alone, and may leave the number out as the English does. Elsewhere it serves 21 too.
      const models = language === 'es' ? [english[key], ofSeveral] : [ofSeveral];
      return !text.trim() || !models.some((model) => model !== undefined && gapsOf(model) === gapsOf(text));
    });
    expect(faults).toEqual([]);
  });

  test('a countable text has every form that the language chooses from', () => {
    const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
    const wanted = countable.flatMap((stem) => forms.map((form) => `${stem}_${form}`));
    expect(wanted.filter((key) => !texts[key])).toEqual([]);
  });
});
