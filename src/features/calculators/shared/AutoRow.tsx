import { StyleSheet, View } from 'react-native';
import { AppText, layout } from '@/kit';

type AutoRowProps = {
  label: string;
  value: string;
  /** In a sum only the totals are bold, label and all. Elsewhere the value is. */
  part?: 'total' | 'term';
  color?: string | undefined;
  /** Above the row. */
  divider?: boolean;
  testID?: string;
};

/** A figure that was worked out, at the right of its label. */
export const AutoRow = ({ label, value, part, color, divider, testID }: AutoRowProps) => (
  <View style={[layout.row, styles.row, divider && layout.ruleAbove]} testID={testID}>
    <AppText variant={part === 'total' ? 'bodyStrong' : 'body'} style={layout.fill}>
      {label}
    </AppText>
    <AppText variant={part === 'term' ? 'body' : 'bodyStrong'} color={color} align="right" style={styles.value}>
      {value}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 11 },
  value: { maxWidth: '65%', fontVariant: ['tabular-nums'] },
});
