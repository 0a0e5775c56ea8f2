import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';
import { DEFAULT_LANGUAGE, useTexts } from '@/i18n/i18n';

/** The `numberOfLines` of a place that is made for one line of English: the other languages are longer and get two. */
export const useLineLimit = () => (useTexts().language === DEFAULT_LANGUAGE ? 1 : 2);

/** For a label in a narrow place: it gets smaller before a word would be broken in the middle. */
export const wholeWords = (label: string): TextProps => ({
  numberOfLines: /[ \n]/.test(label) ? 2 : 1,
  adjustsFontSizeToFit: true,
});

/** For a place where most labels fit: only a long single word may get smaller, since phones shrink some needlessly. */
export const wholeLongWord = (label: string): TextProps => (/^\S{9,}$/.test(label) ? wholeWords(label) : {});

/** Characters of a fact that stays in one piece. Where a longer one is wider than its column, a word would be broken. */
const WHOLE_FACT = 12;

/** Facts with dots between them, as `dotted` joins them: a line ends after a dot, not within a short fact. */
export const brokenAtDots = (text: ReactNode): ReactNode =>
  typeof text === 'string' && text.includes(' · ')
    ? text
        .split(/( · |\n)/)
        .map((part) => (part === ' · ' ? '\u00a0· ' : part.length > WHOLE_FACT ? part : part.replaceAll(' ', '\u00a0')))
        .join('')
    : text;
