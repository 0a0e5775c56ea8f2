import type * as en from './en/catalogue';

type English = typeof en;
type SectionName = keyof English;
type EnglishKey = { [Name in SectionName]: keyof English[Name] }[SectionName];

/** The key that a countable text is read by: `upload.pages` for `upload.pages_one` and `upload.pages_other`. */
type StemOf<Key> = Key extends `${infer Stem}_one` ? Stem : Key extends `${infer Stem}_other` ? Stem : never;
type PluralStem = StemOf<EnglishKey>;

/** Every key that a text can be read by. Plural forms are chosen by `count`, never named. */
export type TextKey = Exclude<EnglishKey, `${PluralStem}_${'one' | 'other'}`> | PluralStem;

type Translatable<Key> = Key | StemOf<Key> | `${StemOf<Key>}_${'one' | 'few' | 'many' | 'other'}`;

/** What a section of another language may hold: the English keys, and the plural forms that it needs. */
export type Section<Name extends SectionName> = {
  readonly [Key in Translatable<keyof English[Name] & string>]?: string;
};
