/*
 * Checks the Spanish, Russian and Ukrainian texts against the English ones, and against each other
 * where one text names another. Each catalogue module is first flattened into a single map from
 * key to text. The tests then collect whatever breaks a rule and expect an empty list, so a
 * failure prints the culprits. English serves as the model for gaps and countable texts, and is
 * itself tested only in the last test.
 */
import * as en from './en/catalogue';
import * as es from './es/catalogue';
import * as ru from './ru/catalogue';
import * as uk from './uk/catalogue';

/**
 * Merges the sections that a catalogue module exports. If two sections held the same key, the
 * later one would silently win.
 */
const textsOf = (catalogue: object): Record<string, string> => Object.assign({}, ...Object.values(catalogue));
/**
 * Returns the distinct gaps, sorted and joined, so their order and repetition in a sentence do not
 * count. Uneven braces are kept as written: '{name}}' stays '{name}}' and so differs from
 * '{{name}}'. For a text without braces match gives null, and a Set made from null is empty.
 */
const gapsOf = (text = '') => [...new Set(text.match(/\{+[^{}]*\}*|\}+/g))].sort().join(' ');

const english = textsOf(en);
const FORM = /_(one|few|many|other)$/;
/**
 * A key such as 'earnings.daysLeft_other' gives the stem 'earnings.daysLeft'; for the rest the
 * empty array makes flatMap drop the key. A key like 'connections.relation.other' is not taken for
 * a plural, because it ends in '.other'.
 */
const countable = Object.keys(english).flatMap((key) => (key.endsWith('_other') ? key.replace(FORM, '') : []));

describe.each([
  ['es', textsOf(es)],
  ['ru', textsOf(ru)],
  ['uk', textsOf(uk)],
])('%s', (language, texts) => {
  test('every text has the gaps of the English one', () => {
    const faults = Object.entries(texts).filter(([key, text]) => {
      // A plural key is compared with the English other form, so 'earnings.daysLeft_few' is looked
      // up as 'earnings.daysLeft_other'. A key without a form ending stays unchanged and finds its
      // own English text.
      const ofSeveral = english[key.replace(FORM, '_other')];
      // The Spanish singular is for 1 alone, and may leave the number out as the English does. Elsewhere it serves 21 too.
      const models = language === 'es' ? [english[key], ofSeveral] : [ofSeveral];
      // A blank text is a fault, and so is a key with no English model. Without the check for
      // undefined, an unknown key would pass whenever its text had no gaps, as gapsOf treats
      // undefined as an empty text.
      return !text.trim() || !models.some((model) => model !== undefined && gapsOf(model) === gapsOf(text));
    });
    expect(faults).toEqual([]);
  });

  test('a countable text has every form that the language chooses from', () => {
    // The forms come from the plural data of the runtime, not from a list kept here. Russian has
    // one, few, many and other, so each stem asks for four keys.
    const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
    const wanted = countable.flatMap((stem) => forms.map((form) => `${stem}_${form}`));
    expect(wanted.filter((key) => !texts[key])).toEqual([]);
  });
});

/** What a text sends the user to, by the keys of what is written there. */
const ways = `
application.submit.hint application.title
auth.google.noAccount auth.signUpShort
calc.noEquipment equipment.section.costs equipment.title
calcSettings.fillEquipment equipment.section.costs equipment.title
calcSettings.unitCostsMissing equipment.section.costs
chats.block.body tabs.more blocked.title
dvir.noUnits profile.userType.owner_operator
expenses.form.lumperTitle lumper.title
forum.block.body tabs.more blocked.title
jobs.contact.sentBody tabs.chats chats.tabs.market
market.detail.sentBody tabs.chats chats.tabs.market
market.home.emptyNearHint market.location.nationwide
market.my.archiveBody market.my.tabs.archived
market.my.contact.messagesHint tabs.chats
market.my.promotion.note market.my.title
money.ownerCosts.empty expenses.title
offline.keptRefused offline.pending
onboarding.trailer.body equipment.title
resume.interestEmpty resume.openToWork
resume.ooEquipmentHint equipment.title
resume.recsEmpty connections.title
roulette.intro.body roulette.next
service.odometerLower service.readings
`;

// Runs for English too, since a place can be renamed there just as easily. A place that has no
// text falls back to its key, which a sentence will hardly contain, so the gap shows up as a
// fault.
test.each([
  ['en', english],
  ['es', textsOf(es)],
  ['ru', textsOf(ru)],
  ['uk', textsOf(uk)],
])('%s: a text that sends the user somewhere calls the place as it is called there', (_language, texts) => {
  // A name may be declined.
  const stems = (key: string) => (texts[key] ?? key).split(' ').map((word) => word.slice(0, word.length > 3 ? -2 : 2));
  const faults = ways
    .trim()
    .split('\n')
    .filter((way) => {
      // The first key on a line is the text to check, and the rest are the places it must name.
      const [text = '', ...places] = way.split(' ');
      // The stems of every place must occur in the text, in the same letter case but in any order.
      // A word of over three letters loses its last two, so «Аккаунт» is sought as «Аккау» and
      // also matches «Аккаунте»; a shorter one keeps its first two, so «Моя» is sought as «Мо». A
      // missing text gives undefined and counts as a fault.
      return !places.flatMap(stems).every((stem) => texts[text]?.includes(stem));
    });
  expect(faults).toEqual([]);
});
