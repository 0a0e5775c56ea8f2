/*
 * Lays out an icon, a heading, a text and the caller's buttons from top to bottom. An empty view
 * that fills the free height pushes the buttons down.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, colors, IconTile, type LucideIcon, layout, Screen, spacing } from '@/kit';

type WaitingRoomProps = { icon: LucideIcon; title: string; text: string; children: ReactNode };

/** A light screen that tells why the app can't be used yet. The buttons lie at its foot. */
export function WaitingRoom({ icon: Icon, title, text, children }: WaitingRoomProps) {
  // The insets are added to the page's own padding, which keeps the content clear of the notch and
  // the home indicator.
  const { top, bottom } = useSafeAreaInsets();
  // `icon` is renamed to `Icon` above because JSX takes a lower-case tag for a built-in element.
  return (
    <Screen
      background={colors.surface}
      style={[styles.page, { paddingTop: top + spacing.xxl, paddingBottom: bottom + spacing.xl }]}
    >
      <StatusBar barStyle="dark-content" />
      <IconTile size={52} background={colors.warningBg}>
        <Icon size={26} color={colors.warning} />
      </IconTile>
      <AppText variant="h1" role="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText color={colors.muted} style={styles.text}>
        {text}
      </AppText>
      <View style={layout.fill} />
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: spacing.header },
  title: { marginTop: spacing.lg },
  text: { marginTop: spacing.sm, lineHeight: 21 },
});
