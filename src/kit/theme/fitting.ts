import type { TextProps } from 'react-native';
import { DEFAULT_LANGUAGE, useTexts } from '@/i18n/i18n';

/** The `numberOfLines` of a place that is made for one line of English: the other languages are longer and get two. */
export const useLineLimit = () => (useTexts().language === DEFAULT_LANGUAGE ? 1 : 2);

/** For the label of a narrow tile. A single word gets smaller, where it would be broken in the middle. */
export const tileLabelLines = (label: string): TextProps =>
  label.includes(' ') ? { numberOfLines: 2 } : { numberOfLines: 1, adjustsFontSizeToFit: true };
