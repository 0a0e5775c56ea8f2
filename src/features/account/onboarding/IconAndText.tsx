/*
 * Draws a large icon on a pale tile above a centred title and body. Its colours are meant for a
 * dark background, and the tile is white at 12 percent, so the page shows through.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, type LucideIcon, spacing } from '@/kit';

type IconAndTextProps = { icon: LucideIcon; title: string; body: string };

/** A large icon with a title and a few words, centred on a dark page. */
export const IconAndText = ({ icon: Icon, title, body }: IconAndTextProps) => (
  <View style={styles.block}>
    <View style={styles.tile}>
      <Icon size={44} color={colors.onDark} strokeWidth={1.6} />
    </View>
    <AppText variant="h1" color={colors.onDark} align="center" role="heading">
      {title}
    </AppText>
    <AppText color={colors.onDarkMuted} align="center" style={styles.body}>
      {body}
    </AppText>
  </View>
);

/**
 * The icon of 44 in a tile of 92 leaves 24 on each side. The body's width is capped, so its lines
 * stay readable on a wide screen.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: spacing.md },
  tile: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.md,
    borderRadius: 28,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  body: { maxWidth: 340, fontSize: 16, lineHeight: 23 },
});
