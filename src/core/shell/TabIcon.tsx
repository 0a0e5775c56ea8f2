/*
 * Draws a tab's icon, which grows a little when its tab is focused, and over its corner a badge: a
 * dot, a short text or nothing. Whatever the badge is given as, badgeText first turns it into a
 * string, and that string alone decides which form is drawn.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import {
  AppText,
  Bell,
  colors,
  font,
  House,
  type LucideIcon,
  MessageCircle,
  MoreHorizontal,
  Store,
  Truck,
  Wallet,
} from '@/kit';
import { HAS_NATIVE_DRIVER, useReducedMotion } from '@/platform/ui/motion';

/** The badge of a tab that only says that there is something. */
export const TAB_DOT = '•';

/**
 * By route name. A route that is missing here gets the three dots of MoreHorizontal.
 */
const ICONS: Partial<Record<string, LucideIcon>> = {
  home: House,
  loads: Truck,
  activity: Wallet,
  chats: MessageCircle,
  notifications: Bell,
  market: Store,
};

type TabIconProps = {
  /** The tab's route. */
  name: string;
  focused: boolean;
  badge: number | string | undefined;
};

export function TabIcon({ name, focused, badge }: TabIconProps) {
  const Icon = ICONS[name] ?? MoreHorizontal;
  const scale = useFocusScale(focused);
  return (
    <View>
      <Animated.View style={{ transform: [{ scale }] }}>
        <Icon size={23} strokeWidth={focused ? 2.4 : 1.9} color={focused ? colors.accentPurple : colors.muted} />
      </Animated.View>
      <TabBadge>{badgeText(badge)}</TabBadge>
    </View>
  );
}

/**
 * Clamped, so the icon stops at its target size and doesn't swing past it.
 */
const SPRING = { damping: 22, stiffness: 220, mass: 0.7, overshootClamping: true, useNativeDriver: HAS_NATIVE_DRIVER };

function useFocusScale(focused: boolean) {
  const isReduced = useReducedMotion();
  const target = focused ? 1 : 0.9;
  // Starts at the target, so a tab that is drawn for the first time doesn't move. The same value
  // is kept for later changes, and each spring sets out from the size reached so far.
  const [scale] = useState(() => new Animated.Value(target));
  useEffect(() => {
    // With reduced motion the size changes at once, without a spring.
    if (isReduced) return scale.setValue(target);
    const spring = Animated.spring(scale, { ...SPRING, toValue: target });
    spring.start();
    // Stops a spring that is still running when the focus changes again or the tab goes.
    return () => spring.stop();
  }, [scale, target, isReduced]);
  return scale;
}

/**
 * A string passes unchanged, the dot included. Of numbers, 12 gives "9+", 9 gives "9", and 0 or
 * less gives an empty string, as does undefined; TabBadge draws nothing for that.
 */
export function badgeText(badge: number | string | undefined): string {
  if (typeof badge !== 'number') return badge ?? '';
  if (badge > 9) return '9+';
  return badge > 0 ? String(badge) : '';
}

function TabBadge({ children }: { children: string }) {
  if (children === '') return null;
  if (children === TAB_DOT) return <View style={[styles.badge, styles.dot]} testID="tab-badge-dot" />;
  return (
    <View style={[styles.badge, styles.pill]}>
      <AppText color={colors.onDark} style={styles.count}>
        {children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', borderWidth: 1.5, borderColor: colors.surface, backgroundColor: colors.danger },
  dot: { top: -2, right: -3, width: 10, height: 10, borderRadius: 5 },
  pill: {
    top: -5,
    left: 13,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 8,
  },
  count: { ...font.bold, fontSize: 9.5, lineHeight: 12 },
});
