/** What a lesson teaches. The sample content explains English in plain English, whichever language is asked for. */
export type Item = Term | Sign | Phrase | Rule;

type Taught = { ulid: string; headword: string; explain: string };

export type Term = Taught & { kind: 'term'; ipa: string; part: string; translation: string; example_en: string };

export type Sign = Taught & { kind: 'sign'; mutcd: string; image: string; action: string; answer_en: string };

/** The headword is what the speaker says. */
export type Phrase = Taught & { kind: 'dialogue'; speaker: string; reply_en: string };

/** The first of the answers is the right one. */
export type Rule = Taught & { kind: 'rule'; question: string; answers: string[] };

export const itemUlid = (tag: string) => `01JTRAINITEM${tag.padStart(14, '0')}`;
