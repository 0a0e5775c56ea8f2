/*
 * Sets a caption above a value that stays on one line, its type shrinking when the figure's share
 * of the width is too narrow.
 */
import { View } from 'react-native';
import { AppText, layout, wholeWords } from '@/kit';

type FigureProps = { label: string; value: string; color?: string };

/** One of several figures that stand side by side. */
export const Figure = ({ label, value, color }: FigureProps) => (
  <View style={layout.texts}>
    <AppText variant="caption" {...wholeWords(label)}>
      {label}
    </AppText>
    <AppText variant="h2" color={color} numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </AppText>
  </View>
);
