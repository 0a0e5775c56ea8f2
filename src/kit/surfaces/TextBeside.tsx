import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { layout } from '../theme/layout';
import { spacing } from '../theme/tokens';

/** A long word at the phone's usual text size. */
const WORD = 80;

type TextBesideProps = { right?: ReactNode; children: ReactNode };

/** Texts in the free width of a row, with something at their right. That goes under them before their words break. */
export function TextBeside({ right, children }: TextBesideProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[layout.fill, styles.line]}>
      <View style={[layout.texts, { minWidth: WORD * fontScale }]}>{children}</View>
      {/* A badge keeps to the start of what it stands in: here it is centred with its slot. */}
      {right ? <View style={[layout.row, styles.right]}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.md, rowGap: spacing.xs },
  right: { marginLeft: 'auto' },
});
