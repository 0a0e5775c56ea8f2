import type { SvgProps as PhoneSvgProps } from 'react-native-svg/lib/typescript/elements/Svg';

/** The browser's types leave this one out, and those of the icons build on it. */
declare module 'react-native-svg' {
  interface SvgProps extends PhoneSvgProps {}
}
