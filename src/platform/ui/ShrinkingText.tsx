import type { ComponentType } from 'react';
import { Text, type TextProps } from 'react-native';

/** A text that follows `adjustsFontSizeToFit`, as the phone's own does. */
export const ShrinkingText: ComponentType<TextProps> = Text;
