/*
 * Draws the tab bar from the navigator's state: one button for each route that has options and no
 * button of its own, with its label, icon and badge. A press is first announced as an event that a
 * listener may stop, and only then changes the tab. The badges come from outside, by route name,
 * and are only passed on.
 */
import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { StyleSheet, View } from 'react-native';
import { AppText, colors, font, shadows, Touchable } from '@/kit';
import { haptic } from '@/platform/device/haptics';
import { badgeText, TAB_DOT, TabIcon } from './TabIcon';

type TabBarProps = Omit<BottomTabBarProps, 'insets'> & {
  insets: { bottom: number };
  /** By the tab's name. */
  badges: Partial<Record<string, number | string>>;
};

/** The floating bar at the bottom of the main screens. */
export function TabBar({ state, descriptors, navigation, insets, badges }: TabBarProps) {
  // The gap below the bar is 14 less than the system's inset but at least 20: an inset of 34 gives
  // 20, one of 40 gives 26, and none gives 20.
  return (
    <View style={[styles.area, { paddingBottom: Math.max(insets.bottom - 14, 20) }]}>
      <View style={styles.bar} role="tablist">
        {state.routes.map(({ key, name }, index) => {
          // A route that is skipped still counts in `index`, which therefore keeps matching
          // `state.index`.
          const options = descriptors[key]?.options;
          // A tab without a link has a button of its own, which draws nothing.
          if (!options || options.tabBarButton) return null;
          // tabBarLabel may also be a function, which can't serve as text here; then the title is
          // used, and without one the route's name.
          const { title, tabBarLabel } = options;
          return (
            <Tab
              key={key}
              routeKey={key}
              name={name}
              label={typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? name)}
              isFocused={state.index === index}
              badge={badges[name]}
              navigation={navigation}
            />
          );
        })}
      </View>
    </View>
  );
}

/**
 * The key addresses the event to this one route; the name is what navigation, the icon and the
 * test id go by.
 */
type TabProps = Pick<TabBarProps, 'navigation'> & {
  routeKey: string;
  name: string;
  label: string;
  isFocused: boolean;
  badge: number | string | undefined;
};

/** A component of its own, so that a count that arrives draws its own tab again and no other. */
function Tab({ routeKey, name, label, isFocused, badge, navigation }: TabProps) {
  const press = () => {
    // Sent for the focused tab as well, so that its screen can react to a second press. Only a
    // press that changes the tab goes on to the haptic and the navigation.
    const event = navigation.emit({ type: 'tabPress', target: routeKey, canPreventDefault: true });
    if (isFocused || event.defaultPrevented) return;
    haptic('selection');
    navigation.navigate(name);
  };
  // The dot has no words to read out, so its value text is empty; a count is read as it is drawn,
  // such as "9+".
  return (
    <Touchable
      role="tab"
      aria-selected={isFocused}
      aria-label={label}
      aria-valuetext={badge === TAB_DOT ? '' : badgeText(badge)}
      onPress={press}
      style={styles.tab}
      testID={`tab-${name}`}
    >
      <TabIcon name={name} focused={isFocused} badge={badge} />
      <AppText
        numberOfLines={1}
        adjustsFontSizeToFit
        color={isFocused ? colors.accentPurple : colors.muted}
        style={isFocused ? styles.focusedLabel : styles.label}
      >
        {label}
      </AppText>
    </Touchable>
  );
}

/**
 * With "box-none" the area itself takes no touches: what lies beside the bar can still be pressed,
 * while the bar's own tabs work.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 14,
    paddingTop: 8,
    pointerEvents: 'box-none',
  },
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 6,
    borderRadius: 24,
    backgroundColor: colors.surface,
    ...shadows.tabBar,
  },
  tab: { flex: 1, alignItems: 'center', gap: 3, paddingVertical: 10 },
  label: { ...font.semibold, fontSize: 10.5 },
  focusedLabel: { ...font.bold, fontSize: 10.5 },
});
