/*
 * Lays out the top of a thread: one row with the caller's controls around the name and its note,
 * and the `children` below, all on one gradient. It keeps no state, so whatever changes comes in
 * through the props.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, colors, HeaderBackdrop, headerGradient, layout, spacing } from '@/kit';

type ThreadHeaderProps = {
  back: ReactNode;
  avatar: ReactNode;
  name: string;
  /** The small line under the name. */
  note: { text: string; color: string } | null;
  action?: ReactNode;
  /** Under the row. */
  children?: ReactNode;
};

export function ThreadHeader({ back, avatar, name, note, action, children }: ThreadHeaderProps) {
  // Added as padding inside the gradient, so the colour reaches behind the system's bar while the
  // row starts below it.
  const { top } = useSafeAreaInsets();
  return (
    <LinearGradient {...headerGradient} style={[styles.header, { paddingTop: top + spacing.xs }]}>
      <HeaderBackdrop />
      <View style={[layout.row, styles.row]}>
        {back}
        {avatar}
        <View style={styles.texts}>
          <AppText variant="bodyStrong" color={colors.onDark} numberOfLines={1} role="heading" style={styles.name}>
            {name}
          </AppText>
          {note ? (
            <AppText variant="micro" color={note.color}>
              {note.text}
            </AppText>
          ) : null}
        </View>
        {action}
      </View>
      {children}
    </LinearGradient>
  );
}

/**
 * `texts` takes the width that the other parts leave, which cuts a long name to its one line and
 * keeps `action` at the edge.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingBottom: spacing.sm },
  row: { minHeight: 50 },
  texts: { flex: 1, gap: 1 },
  name: { fontSize: 16 },
});
