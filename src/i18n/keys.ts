import type * as en from './en/catalogue';

type English = typeof en;
type SectionName = keyof English;
type EnglishKey = { [Name in SectionName]: keyof English[Name] }[SectionName];

/** The key that a countable text is read by: `upload.pages` for `upload.pages_one` and `upload.pages_other`. */
type StemOf<Key> = Key extends `${infer Stem}_one` ? Stem : Key extends `${infer Stem}_other` ? Stem : never;
type PluralStem = StemOf<EnglishKey>;

/** Every key that a text can be read by. Plural forms are chosen by `count`, never named. */
export type TextKey = Exclude<EnglishKey, `${PluralStem}_${'one' | 'other'}`> | PluralStem;

type Texts<Name extends SectionName, Form extends string> = {
  readonly [Key in keyof English[Name] | `${StemOf<keyof English[Name]>}_${Form}`]: string;
};

/** A section in Spanish: every English key, and every plural form of the language. */
export type Section<Name extends SectionName> = Texts<Name, 'one' | 'many' | 'other'>;

/** A section in Russian or Ukrainian, which have a form of their own for two to four. */
export type SlavicSection<Name extends SectionName> = Texts<Name, 'one' | 'few' | 'many' | 'other'>;

/** A language has every section. */
export type Catalogue = Record<SectionName, Readonly<Record<string, string>>>;
