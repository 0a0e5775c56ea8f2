/*
 * Shows the slides in a horizontal pager and calls onDone from two places: the skip link at any
 * time, and the button on the last slide. The scroll position alone decides the current index.
 * Before the last slide the button only scrolls; the scroll events then update the index, which
 * moves the dots and changes the button's label.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Briefcase, Button, colors, layout, PiggyBank, radius, spacing, TextLink, Wallet } from '@/kit';
import { useReducedMotion } from '@/platform/ui/motion';
import { IconAndText } from './IconAndText';

const VALUE_SLIDES = [
  { key: 'finance', icon: Wallet },
  { key: 'perdiem', icon: PiggyBank },
  { key: 'jobs', icon: Briefcase },
] as const;

/** What the app is good for, one page after the other. */
export function ValueSlides({ onDone }: { onDone: () => void }) {
  const { t } = useTexts();
  // Each slide is as wide as the window, so the offset divided by the width gives the page: at a
  // width of 390, an offset of 780 is index 2, and 200 already rounds to 1. The pager must span
  // the whole window for this, which is why the side padding is inside the slides.
  const { width } = useWindowDimensions();
  const isReduced = useReducedMotion();
  const pager = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // With three slides the last index is 2. There the button calls onDone, as no page begins at 3 *
  // width.
  const isLast = index === VALUE_SLIDES.length - 1;

  return (
    <View style={styles.page} testID="onboarding-step-slides">
      <TextLink
        role="button"
        variant="label"
        color={colors.onDark}
        onPress={onDone}
        style={styles.skip}
        testID="onboarding-skip"
      >
        {t('onboarding.skip')}
      </TextLink>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        // Nothing else sets the page: a browser reports no end of a swipe, and a press on the button scrolls as well.
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        scrollEventThrottle={16}
        style={layout.fill}
        testID="onboarding-pager"
      >
        {VALUE_SLIDES.map(({ key, icon }) => (
          <View key={key} style={[styles.slide, { width }]}>
            <IconAndText icon={icon} title={t(`onboarding.${key}.title`)} body={t(`onboarding.${key}.body`)} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots} aria-hidden>
        {VALUE_SLIDES.map(({ key }, place) => (
          <View key={key} style={[styles.dot, place === index && styles.current]} />
        ))}
      </View>
      <View style={styles.foot}>
        <Button
          variant="secondary"
          label={t(isLast ? 'onboarding.getStarted' : 'common.next')}
          onPress={() =>
            isLast ? onDone() : pager.current?.scrollTo({ x: (index + 1) * width, animated: !isReduced })
          }
          testID="onboarding-next"
        />
      </View>
    </View>
  );
}

/**
 * The current dot's width of 22 wins over 8 because its style comes later in the array.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: spacing.xl },
  skip: { alignSelf: 'flex-end', marginTop: spacing.md, marginRight: spacing.xl },
  slide: { height: '100%', justifyContent: 'center', paddingHorizontal: spacing.xl },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: 'rgba(255,255,255,0.35)' },
  current: { width: 22, backgroundColor: colors.onDark },
  foot: { paddingHorizontal: spacing.xl },
});
