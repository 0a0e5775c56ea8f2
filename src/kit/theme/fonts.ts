import type { FontSource } from 'expo-font';

const weight = <Weight extends string>(fontWeight: Weight) => ({ fontFamily: 'sans-serif', fontWeight }) as const;

/** The platform's own sans-serif face in six weights. */
export const font = {
  regular: weight('400'),
  medium: weight('500'),
  semibold: weight('600'),
  bold: weight('700'),
  extrabold: weight('800'),
  black: weight('900'),
};

/** Font files to load at start. The app ships none. */
export const fontAssets: Record<string, FontSource> = {};
