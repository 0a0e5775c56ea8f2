import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, colors, font, shadows } from '@/kit';
import { haptic } from '@/platform/device/haptics';
import { TabIcon } from './TabIcon';

type TabBarProps = Omit<BottomTabBarProps, 'insets'> & {
  insets: { bottom: number };
  /** By the tab's name. */
  badges: Partial<Record<string, number | string>>;
};

/** The floating bar at the bottom of the main screens. */
export function TabBar({ state, descriptors, navigation, insets, badges }: TabBarProps) {
  return (
    <View style={[styles.area, { paddingBottom: Math.max(insets.bottom - 14, 20) }]}>
      <View style={styles.bar} role="tablist">
        {state.routes.map((route, index) => {
          const options = descriptors[route.key]?.options;
          // A tab without a link has a button of its own, which draws nothing.
          if (!options || options.tabBarButton) return null;
          const { title, tabBarLabel } = options;
          const label = typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name);
          const isFocused = state.index === index;
          const press = () => {
            const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
            if (isFocused || event.defaultPrevented) return;
            haptic('selection');
            navigation.navigate(route.name);
          };
          return (
            <Pressable
              key={route.key}
              role="tab"
              aria-selected={isFocused}
              aria-label={label}
              onPress={press}
              style={styles.tab}
              testID={`tab-${route.name}`}
            >
              <TabIcon name={route.name} focused={isFocused} badge={badges[route.name]} />
              <AppText
                numberOfLines={1}
                adjustsFontSizeToFit
                color={isFocused ? colors.accentPurple : colors.muted}
                style={isFocused ? styles.focusedLabel : styles.label}
              >
                {label}
              </AppText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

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
