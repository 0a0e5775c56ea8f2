import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AppText,
  Card,
  ChevronRight,
  colors,
  IconTile,
  type LucideIcon,
  layout,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';

type TileRowProps = {
  icon: LucideIcon;
  iconColor?: string;
  title: string;
  titleLines?: number;
  /** Empty ones are left out. */
  captions: (string | undefined)[];
  captionColor?: string;
  /** A chevron when left out. */
  trailing?: ReactNode;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
};

export const Chevron = () => <ChevronRight size={18} color={colors.faint2} />;

/** A card that opens a carrier or one of its papers. */
export function TileRow({ icon: Icon, iconColor = colors.ink, trailing = <Chevron />, ...row }: TileRowProps) {
  const lines = useLineLimit();
  const { title, titleLines = lines, captions, captionColor = colors.muted, disabled = false, onPress, testID } = row;
  return (
    <Touchable disabled={disabled} onPress={onPress} testID={testID}>
      <Card elevation="list" style={styles.card}>
        <IconTile size={40}>
          <Icon size={20} color={iconColor} />
        </IconTile>
        <View style={layout.texts}>
          <AppText variant="bodyStrong" numberOfLines={titleLines}>
            {title}
          </AppText>
          {captions.filter(Boolean).map((caption) => (
            <AppText key={caption} variant="caption" color={captionColor}>
              {caption}
            </AppText>
          ))}
        </View>
        <View style={styles.trailing}>{trailing}</View>
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  // A long badge wraps, so that a small phone keeps room for the title.
  trailing: { maxWidth: 112, alignItems: 'flex-end' },
});
