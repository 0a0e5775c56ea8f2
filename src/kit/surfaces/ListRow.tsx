import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import type { LucideIcon } from '../theme/icons';
import { layout } from '../theme/layout';
import { spacing } from '../theme/tokens';
import { IconTile } from './IconTile';
import { TitleRow, type TitleRowProps } from './TitleRow';

type ListRowProps = Pick<TitleRowProps, 'caption' | 'right' | 'chevron'> & {
  label: string;
  /** Shown in a tile at the start of the row. */
  icon?: LucideIcon;
  /** In place of the icon. */
  left?: ReactNode;
  onPress?: (() => void) | undefined;
  divider?: boolean | undefined;
  testID?: string | undefined;
};

/** One row of a list inside a `Card` or `Group`, which gives it its side margins. */
export function ListRow({ label, icon, left, onPress, chevron = !!onPress, divider, testID, ...row }: ListRowProps) {
  const tile = icon ? <IconTile icon={icon} /> : left;
  const frame = { style: [styles.row, row.caption ? styles.captioned : null, divider && layout.ruleBelow], testID };
  const content = <TitleRow {...row} variant="bodyStrong" icon={tile} title={label} chevron={chevron} />;
  return onPress ? (
    <Touchable {...frame} onPress={onPress}>
      {content}
    </Touchable>
  ) : (
    <View {...frame}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 15 },
  captioned: { paddingVertical: spacing.md },
});
