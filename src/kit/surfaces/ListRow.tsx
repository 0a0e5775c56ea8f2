import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { AppText } from '../theme/AppText';
import { ChevronRight, type LucideIcon } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors } from '../theme/tokens';
import { IconTile } from './IconTile';

type ListRowProps = {
  label: string;
  /** Shown in a tile at the start of the row. */
  icon?: LucideIcon;
  /** In place of the icon. */
  left?: ReactNode;
  /** A value, a badge or a count, before the chevron. */
  right?: ReactNode;
  onPress?: (() => void) | undefined;
  chevron?: boolean | undefined;
  divider?: boolean | undefined;
  testID?: string | undefined;
};

/** One row of a list inside a `Card` or `Group`, which gives it its side margins. */
export function ListRow({
  label,
  icon: Icon,
  left,
  right,
  onPress,
  chevron = !!onPress,
  divider,
  testID,
}: ListRowProps) {
  const row = (
    <View style={[styles.row, divider && layout.ruleBelow]} testID={onPress ? undefined : testID}>
      {Icon ? (
        <IconTile>
          <Icon size={18} color={colors.ink} strokeWidth={2} />
        </IconTile>
      ) : (
        left
      )}
      <AppText variant="label" style={styles.label}>
        {label}
      </AppText>
      {right ? <View style={styles.right}>{right}</View> : null}
      {chevron ? <ChevronRight size={16} color={colors.faint2} strokeWidth={2} /> : null}
    </View>
  );
  if (!onPress) return row;
  return (
    <Touchable onPress={onPress} testID={testID}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 15 },
  label: { flex: 1, fontSize: 14.5 },
  // A badge keeps to the start of what it stands in: here it is centred with its slot.
  right: { flexDirection: 'row', alignItems: 'center', gap: 14 },
});
