import type { en } from './en/catalogue';

type EnglishKey = keyof typeof en;

/** The key that a countable text is read by: `upload.pages` for `upload.pages_one` and `upload.pages_other`. */
type StemOf<Key> = Key extends `${infer Stem}_one` ? Stem : Key extends `${infer Stem}_other` ? Stem : never;
type PluralStem = StemOf<EnglishKey>;

/** Every key that a text can be read by. Plural forms are chosen by `count`, never named. */
export type TextKey = Exclude<EnglishKey, `${PluralStem}_${'one' | 'other'}`> | PluralStem;

/** What another language may hold: the English keys, and the plural forms that it needs. */
export type Catalogue = {
  readonly [Key in TextKey | `${PluralStem}_${'one' | 'few' | 'many' | 'other'}`]?: string;
};
