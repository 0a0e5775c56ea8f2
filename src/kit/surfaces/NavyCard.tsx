import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, shadows, spacing } from '../theme/tokens';

const TOP = '#0f2152';
const BOTTOM = '#0b1a42';

type NavyCardProps = {
  /** Stands over the body, above a thin line; the tabs of a screen, for instance. */
  header?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string | undefined;
};

/** The dark card that a screen's main figures stand on. Its content brings its own light colours. */
export function NavyCard({ header, children, style, testID }: NavyCardProps) {
  return (
    <View style={[styles.shell, style]} testID={testID}>
      <LinearGradient colors={[TOP, BOTTOM]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.clip}>
        {header ? <View style={styles.header}>{header}</View> : null}
        {children ? <View style={styles.body}>{children}</View> : null}
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  shell: { borderRadius: radius.cardLg, backgroundColor: TOP, ...shadows.feature },
  clip: { borderRadius: radius.cardLg, borderWidth: 1, borderColor: 'rgba(147,197,253,0.18)', overflow: 'hidden' },
  header: {
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(255,255,255,0.18)',
  },
  body: { padding: spacing.screen, gap: 2 },
});
