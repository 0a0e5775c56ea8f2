/*
 * Holds the layout pieces that a full-screen page of the academy is put together from. `Stage` is
 * the outer frame and keeps clear of the top inset, `TopBar` and `Body` go inside it, and `Foot`
 * closes the page and keeps clear of the bottom inset. Nothing here holds state; colours, handlers
 * and test ids come from the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { colors, IconButton, type LucideIcon, layout, radius, Screen, spacing, X } from '@/kit';
import { academyColors } from '../academyColors';

/** The frame of the screens that have no header: a run, its result, the exam's intro. */
export function Stage({ background = academyColors.soft, children }: { background?: string; children: ReactNode }) {
  // The inset becomes padding inside the screen, so the background still reaches up behind the
  // status bar while the content starts below it.
  const { top } = useSafeAreaInsets();
  return (
    <Screen background={background} style={{ paddingTop: top }}>
      <StatusBar barStyle="dark-content" />
      {children}
    </Screen>
  );
}

export function TopBar({ onClose, testID, children }: { onClose: () => void; testID: string; children?: ReactNode }) {
  const { t } = useTexts();
  const label = t('academy.player.close');
  return (
    <View style={[layout.rowXs, styles.top]}>
      <IconButton icon={X} size={24} color={colors.muted} label={label} onPress={onClose} testID={testID} />
      {children}
    </View>
  );
}

/**
 * With "handled", a tap on a button works at once while the keyboard is open, instead of only
 * closing it. `isCentred` relies on the `flexGrow` of the body style: short content gets the full
 * height to be centred in, and long content still scrolls.
 */
export const Body = ({ isCentred = false, children }: { isCentred?: boolean; children: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.body, isCentred && styles.centred]}>
    {children}
  </ScrollView>
);

/** With a background it is a bar of its own under a line. */
export function Foot({ background, testID, children }: { background?: string; testID?: string; children: ReactNode }) {
  // The inset is added to the normal spacing, so on a phone without one (0) the foot still keeps
  // `spacing.md` below its content.
  const { bottom } = useSafeAreaInsets();
  // Null is skipped in a style array, so without a background the foot has neither colour nor
  // line.
  const bar = background ? [styles.bar, { backgroundColor: background }] : null;
  return (
    <View style={[styles.foot, bar, { paddingBottom: bottom + spacing.md }]} testID={testID}>
      {children}
    </View>
  );
}

export const Emblem = ({ icon: Icon, color = academyColors.primary }: { icon: LucideIcon; color?: string }) => (
  <View style={[layout.centred, styles.emblem]}>
    <Icon size={44} color={color} />
  </View>
);

const styles = StyleSheet.create({
  top: { paddingLeft: spacing.xs, paddingRight: spacing.screen },
  body: { flexGrow: 1, gap: spacing.md, padding: spacing.screen },
  centred: { justifyContent: 'center' },
  foot: { gap: spacing.sm, paddingTop: spacing.md, paddingHorizontal: spacing.screen },
  bar: { borderTopWidth: 1, borderTopColor: academyColors.border },
  emblem: {
    alignSelf: 'center',
    width: 96,
    height: 96,
    borderRadius: radius.full,
    backgroundColor: academyColors.tint,
  },
});
