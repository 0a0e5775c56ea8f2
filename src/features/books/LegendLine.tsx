/*
 * Draws one line of a legend: a dot if there is a colour, the label, and a value if there is one.
 * Only with a value does the label take the free width, which pushes the value to the far end.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout, radius } from '@/kit';

type LegendLineProps = { color?: string; label: string; value?: string };

/** What a colour of a chart stands for, and how much that is. */
export const LegendLine = ({ color, label, value }: LegendLineProps) => (
  <View style={layout.rowSm}>
    {color ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
    <AppText variant="caption" numberOfLines={1} style={value ? layout.fill : null}>
      {label}
    </AppText>
    {value ? (
      <AppText variant="caption" color={colors.ink}>
        {value}
      </AppText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ dot: { width: 9, height: 9, borderRadius: radius.full } });
