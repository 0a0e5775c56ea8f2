import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronRight,
  colors,
  formatCents,
  IconTile,
  type LucideIcon,
  layout,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';

type TileRowProps = {
  icon?: LucideIcon;
  title: string;
  titleColor?: string;
  caption?: string;
  captionColor?: string | undefined;
  right?: ReactNode;
  onPress?: (() => void) | undefined;
  testID?: string;
  /** Under the line. */
  children?: ReactNode;
};

/** One entry in the body of a tile. */
export function TileRow({
  icon: Icon,
  title,
  titleColor,
  caption,
  captionColor,
  right,
  onPress,
  testID,
  children,
}: TileRowProps) {
  const lines = useLineLimit();
  const content = (
    <>
      <View style={layout.row}>
        {Icon ? (
          <IconTile>
            <Icon size={17} color={colors.ink} />
          </IconTile>
        ) : null}
        <View style={layout.texts}>
          <AppText variant="bodyStrong" color={titleColor} numberOfLines={lines}>
            {title}
          </AppText>
          {caption ? (
            <AppText variant="caption" color={captionColor} numberOfLines={lines}>
              {caption}
            </AppText>
          ) : null}
        </View>
        {right ? <View>{right}</View> : null}
      </View>
      {children}
    </>
  );
  return onPress ? (
    <Touchable onPress={onPress} style={styles.row} testID={testID}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.row} testID={testID}>
      {content}
    </View>
  );
}

export const RowChevron = ({ color = colors.faint2 }: { color?: string }) => <ChevronRight size={16} color={color} />;

/** The last row of a tile: the way to the screen that has it all. */
export const LinkRow = (link: { title: string; onPress: () => void; testID: string }) => (
  <TileRow {...link} titleColor={colors.accentPurple} right={<RowChevron color={colors.accentPurple} />} />
);

/** "− $620.00" */
export function Spent({ cents }: { cents: number }) {
  const { language } = useTexts();
  return <AppText variant="bodyStrong" style={styles.amount}>{`− ${formatCents(cents, 'USD', language)}`}</AppText>;
}

const styles = StyleSheet.create({
  row: { minHeight: 48, justifyContent: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  amount: { fontVariant: ['tabular-nums'] },
});
