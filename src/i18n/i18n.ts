import { createInstance } from 'i18next';
import { useSyncExternalStore } from 'react';
import { deviceLanguages } from '@/platform/device/device';
import { forgetText, keepText, readKeptText } from '@/platform/storage/kept';
import * as en from './en/catalogue';
import * as es from './es/catalogue';
import { fill, type TextValues } from './fill';
import type { Catalogue, TextKey } from './keys';
import * as ru from './ru/catalogue';
import * as uk from './uk/catalogue';

export type { TextKey } from './keys';
export type AppLanguage = 'en' | 'es' | 'uk' | 'ru';
export type Translate = (key: TextKey, values?: TextValues) => string;

export const SUPPORTED_LANGUAGES: readonly AppLanguage[] = ['en', 'es', 'uk', 'ru'];
export const DEFAULT_LANGUAGE: AppLanguage = 'en';
export const LANGUAGE_NAMES: Readonly<Record<AppLanguage, string>> = {
  en: 'English',
  es: 'Español',
  uk: 'Українська',
  ru: 'Русский',
};

const LANGUAGE_KEY = 'app.language';
const SIGN_UP_KEY = 'tarvelo.sign_up_language';
const NAMESPACE = 'translation';

type Texts = Readonly<Record<string, string>>;

// A section's module runs when it is first read from its catalogue: to spread or list a catalogue would run them all.
const catalogues: Readonly<Record<string, Readonly<Record<string, Texts>>>> = { en, es, uk, ru } satisfies Record<
  AppLanguage,
  Catalogue
>;

/** The current language and its texts. Screens read texts through `useTexts`, other code through `t`. */
export const i18n = createInstance({
  lng: DEFAULT_LANGUAGE,
  fallbackLng: DEFAULT_LANGUAGE,
  supportedLngs: SUPPORTED_LANGUAGES,
  resources: {},
  // Keys are whole names, not paths into a tree.
  keySeparator: false,
  nsSeparator: false,
  returnNull: false,
  initAsync: false,
  showSupportNotice: false,
});
void i18n.init();

export function isAppLanguage(value: unknown): value is AppLanguage {
  return SUPPORTED_LANGUAGES.some((language) => language === value);
}

/** The language of the phone's first choice only: a phone set to French, then Spanish, starts in English. */
function resolveDeviceLanguage(): AppLanguage {
  const first = deviceLanguages()[0];
  return isAppLanguage(first) ? first : DEFAULT_LANGUAGE;
}

/** The user's choice: it holds on this phone from now on, whoever signs in. */
export function setLanguage(language: AppLanguage): Promise<void> {
  keepText(LANGUAGE_KEY, language);
  forgetText(SIGN_UP_KEY);
  return switchTo(language);
}

/**
 * A sign-up can't name its language, so a new account's record has the default one. The phone's language, or the one that
 * was chosen on it, stays until the record has it too, or its user signs out. The last user's language doesn't.
 */
export function keepSignUpLanguage(recorded: string): void {
  const own = chosenLanguage() ?? resolveDeviceLanguage();
  const isUnset = !isAppLanguage(recorded) || recorded === DEFAULT_LANGUAGE;
  if (isUnset && own !== DEFAULT_LANGUAGE && own === i18n.language) keepText(SIGN_UP_KEY, own);
}

/** The language of the sign-up, until the account's record has it: then the phone forgets it. */
export function unrecordedLanguage(recorded: string): AppLanguage | null {
  if (recorded === readKeptText(SIGN_UP_KEY)) forgetText(SIGN_UP_KEY);
  return storedLanguage(SIGN_UP_KEY);
}

/** Switches to the language that was chosen on this phone, if one was, and returns it. */
function restoreLanguage(): AppLanguage | null {
  const chosen = chosenLanguage();
  if (chosen) void switchTo(chosen);
  return chosen;
}

/** The account's language counts only on a phone where nobody has chosen one. */
export async function applyAccountLanguage(locale: unknown): Promise<void> {
  if (isAppLanguage(locale) && !chosenLanguage()) await switchTo(locale);
}

const chosenLanguage = () => storedLanguage(LANGUAGE_KEY) ?? storedLanguage(SIGN_UP_KEY);

function storedLanguage(key: typeof LANGUAGE_KEY | typeof SIGN_UP_KEY): AppLanguage | null {
  const stored = readKeptText(key);
  return isAppLanguage(stored) ? stored : null;
}

async function switchTo(language: AppLanguage): Promise<void> {
  if (language === i18n.language) return;
  await i18n.changeLanguage(language);
}

const sectionName = (key: string) => key.split('.', 1)[0] ?? '';

function sectionOf(language: string, key: string): Texts {
  return catalogues[language]?.[sectionName(key)] ?? {};
}

const loadedSections = new Set<string>();

function loadSection(language: string, key: string): void {
  const section = `${language} ${sectionName(key)}`;
  if (loadedSections.has(section)) return;
  loadedSections.add(section);
  // Merged in place (`deep`), or every section would copy all those before it.
  i18n.addResourceBundle(language, NAMESPACE, sectionOf(language, key), true);
}

const translators = new Map<string, Translate>();

/** One function per language, so that a screen that remembers what it drew sees that the language changed. */
function translatorFor(language: string): Translate {
  const known = translators.get(language);
  if (known) return known;
  const find = i18n.getFixedT(language);
  const findForm = (key: TextKey, count: number | undefined) => {
    loadSection(language, key);
    loadSection(DEFAULT_LANGUAGE, key);
    return find(key, { ...(count !== undefined && { count }), skipInterpolation: true });
  };
  // Only a text with a count has forms to choose from.
  const translate: Translate = (key, values) =>
    fill((values?.count === undefined && sectionOf(language, key)[key]) || findForm(key, values?.count), values);
  translators.set(language, translate);
  return translate;
}

export const t: Translate = (key, values) => translatorFor(i18n.language)(key, values);

/** For what a driver sends to a broker, whatever language the driver reads. */
export const inEnglish: Translate = (key, values) => translatorFor(DEFAULT_LANGUAGE)(key, values);

/** For keys built from a value that the server sent. */
export function hasText(key: string): key is TextKey {
  const texts = sectionOf(DEFAULT_LANGUAGE, key);
  return Object.hasOwn(texts, key) || Object.hasOwn(texts, `${key}_other`);
}

/** The text for a value that the server sent, which may be one that the app doesn't know yet. */
export const textOr = (key: string, otherwise: string, translate: Translate): string =>
  hasText(key) ? translate(key) : otherwise;

function onLanguageChange(listener: () => void): () => void {
  i18n.on('languageChanged', listener);
  return () => i18n.off('languageChanged', listener);
}

/** The texts for a screen, which is drawn again when the language changes. */
export function useTexts(): { t: Translate; language: string } {
  const language = useSyncExternalStore(onLanguageChange, () => i18n.language);
  return { t: translatorFor(language), language };
}

if (!restoreLanguage()) void switchTo(resolveDeviceLanguage());
