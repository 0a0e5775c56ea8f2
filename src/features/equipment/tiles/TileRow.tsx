/*
 * Draws the rows in a tile's body: a title line with an optional icon and content below, a link in
 * the accent color, and a sum that was spent. TileRow hands whatever it doesn't take itself to
 * TitleRow, after its own defaults, so a caller can replace the variant or the chevron.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, formatCents, IconTile, type LucideIcon, spacing, TitleRow, Touchable } from '@/kit';

type TileRowProps = Omit<ComponentProps<typeof TitleRow>, 'icon'> & {
  icon?: LucideIcon;
  onPress?: (() => void) | undefined;
  testID?: string;
  /** Under the line. */
  children?: ReactNode;
};

/** One entry in the body of a tile. */
export function TileRow({ icon: Icon, onPress, testID, children, ...row }: TileRowProps) {
  // A row without onPress is a plain View, and the prop is then left out altogether.
  const Frame = onPress ? Touchable : View;
  return (
    <Frame style={styles.row} testID={testID} {...(onPress && { onPress })}>
      <TitleRow
        variant="bodyStrong"
        icon={Icon && <IconTile icon={Icon} />}
        chevron={onPress !== undefined && !row.right}
        {...row}
      />
      {children}
    </Frame>
  );
}

/** The last row of a tile: the way to the screen that has it all. */
export const LinkRow = (link: { title: string; onPress: () => void; testID: string }) => (
  <TileRow {...link} color={colors.accentPurple} />
);

/** "− $620.00" */
export function Spent({ cents }: { cents: number }) {
  // The minus is put in front here, so cents comes in as a positive amount.
  const { language } = useTexts();
  return <AppText variant="bodyStrong" style={styles.amount}>{`− ${formatCents(cents, 'USD', language)}`}</AppText>;
}

const styles = StyleSheet.create({
  row: { minHeight: 48, justifyContent: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  amount: { fontVariant: ['tabular-nums'] },
});
