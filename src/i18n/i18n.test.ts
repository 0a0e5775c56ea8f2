/*
 * Checks which language the app starts in, and how texts are loaded, filled and put in the plural.
 * `i18n.ts` picks its language while it loads, so each test prepares a phone first and then loads
 * the module anew through `start`. The import here is of a type alone and is erased, so it doesn't
 * load the module early.
 */
import type { AppLanguage } from './i18n';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use an outer variable
 * only if the name begins with `mock`. The one function is shared by every reload, so `start` can
 * set its answer beforehand.
 */
const mockLocales = jest.fn();
jest.mock('expo-localization', () => ({ getLocales: mockLocales }));

/**
 * `stored` is a choice made on the phone, `signedUpIn` the language kept from a sign-up. `null` is
 * allowed so that the result of `stored()` can be passed on to the next start.
 */
type Phone = { device?: string[]; stored?: string | null; signedUpIn?: string };

/** The texts as they stand after a fresh start of the app on a phone with these languages. */
function start({ device = ['en'], stored, signedUpIn }: Phone = {}) {
  // Set before the module is required, because its last line already asks for the device
  // languages.
  mockLocales.mockReturnValue(device.map((languageCode) => ({ languageCode })));
  // Drops the loaded modules, and with them the current language, the loaded sections and the
  // remembered translators.
  jest.resetModules();
  // Required after the reset, so that the code under test gets this same instance of the storage.
  const { kv } = require('@/platform/storage/kv') as typeof import('@/platform/storage/kv');
  if (stored) kv.set('app.language', stored);
  if (signedUpIn) kv.set('tarvelo.sign_up_language', signedUpIn);
  const texts = require('./i18n') as typeof import('./i18n');
  // A function, so that it reads what is stored at the time of the call, not at the start.
  return { ...texts, stored: () => kv.get('app.language') };
}

describe('language at start', () => {
  // Columns: the case, the phone, the account's language and the expected one. Together they fix
  // the order: choice, sign-up, account, device, then English.
  test.each<[string, Phone, unknown, AppLanguage]>([
    ['only the first device language counts', { device: ['fr', 'es'] }, undefined, 'en'],
    ['and it needs to be one of ours', { device: ['uk', 'en'] }, undefined, 'uk'],
    ['the account decides where nobody chose', { device: ['es'] }, 'uk', 'uk'],
    ['the choice on this phone wins over the account', { device: ['es'], stored: 'ru' }, 'uk', 'ru'],
    ['that of a sign-up wins over a new account’s', { signedUpIn: 'es' }, 'en', 'es'],
    ['an unknown stored language counts as none', { device: ['es'], stored: 'fr' }, 'uk', 'uk'],
    ['an unknown account language changes nothing', { device: ['es'] }, 'en-US', 'es'],
  ])('%s', async (_name, phone, accountLocale, expected) => {
    const { i18n, applyAccountLanguage } = start(phone);
    await applyAccountLanguage(accountLocale);
    expect(i18n.language).toBe(expected);
  });

  test('a choice holds at the next start', async () => {
    const first = start();
    await first.setLanguage('uk');
    expect(first.i18n.language).toBe('uk');
    // This phone's device language is English, so Ukrainian can only come from the stored choice.
    expect(start({ stored: first.stored() }).i18n.language).toBe('uk');
  });
});

describe('texts', () => {
  test('a change of language shows at once, and loads no other language', async () => {
    const { i18n, setLanguage, t } = start();
    expect(t('common.back')).toBe('Back');
    await setLanguage('ru');
    expect(t('common.back')).toBe('Назад');
    // 22 takes the Russian `few` form, as 2 does. A text with a count also loads the English
    // section as a fallback, which is why `en` is in the store below.
    expect(t('upload.pages', { count: 22 })).toBe('22 страницы');
    expect(Object.keys(i18n.store.data).sort()).toEqual(['en', 'ru']);
  });

  test('only the sections that are read are loaded', () => {
    const { i18n, hasText, t } = start();
    // Both calls pass a count, since a text without one is read straight from its section and
    // never enters the store.
    expect([t('upload.pages', { count: 1 }), t('loads.trip.legsSummary', { count: 2 })]).toEqual([
      '1 page',
      '2 loads in this trip',
    ]);
    const keys = Object.keys(i18n.getResourceBundle('en', 'translation'));
    expect(new Set(keys.map((key) => key.split('.')[0]))).toEqual(new Set(['upload', 'loads']));
    // `upload.pages` exists only through its plural forms. `constructor.name` makes sure that a
    // property every object inherits doesn't pass for a text.
    const asked = ['loads.status.booked', 'upload.pages', 'loads.status.new', 'nowhere.title', 'constructor.name'];
    expect(asked.filter(hasText)).toEqual(['loads.status.booked', 'upload.pages']);
  });

  test('a value stays as it is, whatever it looks like', () => {
    const { t } = start();
    // Each piece would change if the value were processed: a place to fill, an i18next reference,
    // a replacement pattern of `String.replace` and a tag to escape.
    const email = '{{minutes}} $t(common.back) $& <b>';
    expect(t('auth.checkEmailSent', { email, minutes: 60 })).toBe(
      `If ${email} has an account, a reset link is on its way. It expires in 60 minutes.`,
    );
  });

  test('the plural form follows the language, on an engine that lacks half of Intl too', async () => {
    const { Locale, ListFormat, PluralRules, RelativeTimeFormat } = Intl;
    const lacking = { Locale, ListFormat, PluralRules, RelativeTimeFormat };
    // Removed before the polyfills load, so that the results below can't come from Node's own
    // `Intl`.
    for (const name of Object.keys(lacking)) Reflect.deleteProperty(Intl, name);
    try {
      require('./polyfills');
      const { i18n } = start({ device: ['uk'] });
      i18n.addResourceBundle('en', 'translation', { page: '{{count}} page', page_other: '{{count}} pages' });
      i18n.addResourceBundle('uk', 'translation', {
        day_one: 'день',
        day_few: 'дні',
        day_many: 'днів',
        day_other: 'дня',
      });
      // In order: one, one, few, many, many, other. 11 isn't treated like 21, and a fraction takes
      // `other`.
      const days = [1, 21, 22, 25, 11, 1.5].map((count) => i18n.t('day', { count }));
      expect(days).toEqual(['день', 'день', 'дні', 'днів', 'днів', 'дня']);
      // Missing in Ukrainian: the English text by the English rule, whose singular may be the bare key.
      expect([1, 21].map((count) => i18n.t('page', { count }))).toEqual(['1 page', '21 pages']);
      expect(new Intl.RelativeTimeFormat('uk').format(-3, 'day')).toBe('3 дні тому');
    } finally {
      // Puts the engine's own constructors back even if an expectation fails, or later tests would
      // run on the polyfills.
      for (const [name, value] of Object.entries(lacking)) {
        Object.defineProperty(Intl, name, { value, configurable: true, writable: true });
      }
    }
  });
});
