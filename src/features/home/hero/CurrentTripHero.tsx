import { useDeferredValue, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { colors, radius, spacing } from '@/kit';
import { Hero } from './Hero';
import { type HeroModel, heroModels, pageOf } from './heroModel';

type CurrentTripHeroProps = {
  loads: readonly HydratedLoad[];
  /** The load whose card is in view. Its card stays there when others come or go. */
  current: HydratedLoad;
  onOpen: (ulid: string) => void;
  onPage: (load: HydratedLoad) => void;
};

/** A card for each load or trip that the driver works on, side by side when there are several. */
export function CurrentTripHero({ loads, current, onOpen, onPage }: CurrentTripHeroProps) {
  const models = heroModels(loads);
  const [first, second] = models;
  if (!first) return null;
  if (!second) return <Hero model={first} onOpen={onOpen} testID="current-trip" />;
  return <Carousel models={models} page={pageOf(models, current)} onOpen={onOpen} onPage={onPage} />;
}

type CarouselProps = Pick<CurrentTripHeroProps, 'onOpen' | 'onPage'> & { models: HeroModel[]; page: number };

function Carousel({ models, page, onOpen, onPage }: CarouselProps) {
  const width = useWindowDimensions().width - 2 * spacing.screen;
  const pitch = width + spacing.md;
  const strip = useRef<ScrollView>(null);

  // The others lie beside the screen, and come a moment later.
  const isRestDue = useDeferredValue(true, false);

  const showPage = () => strip.current?.scrollTo({ x: page * pitch, animated: false });
  // Brings the page back into view when the cards' order changes, but not when the driver swipes to another.
  const onReorder = useEffectEvent((_order: string) => showPage());
  const order = models.map(({ key }) => key).join();
  useEffect(() => onReorder(order), [order]);
  // Again once it is laid out: a new last page can't be reached before. A browser reports 0 while Home is covered.
  const laidOut = useRef(0);
  const onResize = (stripWidth: number) => {
    if (stripWidth === 0 || stripWidth === laidOut.current) return;
    laidOut.current = stripWidth;
    showPage();
  };

  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        // A browser snaps by pages only; the phone goes by the offsets.
        pagingEnabled
        snapToOffsets={models.map((_, index) => index * pitch)}
        decelerationRate="fast"
        disableIntervalMomentum
        showsHorizontalScrollIndicator={false}
        // A browser reports no end of a swipe.
        onScroll={({ nativeEvent }) => {
          const index = Math.round(nativeEvent.contentOffset.x / pitch);
          if (index !== page && models[index]) onPage(models[index].load);
        }}
        scrollEventThrottle={16}
        onContentSizeChange={onResize}
        style={styles.strip}
        contentContainerStyle={styles.pages}
        testID="hero-carousel"
      >
        {models.map((model, index) => (
          <View key={model.key} style={[styles.page, { width: pitch }]}>
            {isRestDue || index === page ? (
              <FallsAlone>
                <Hero
                  model={model}
                  width={width}
                  onOpen={onOpen}
                  testID={index === 0 ? 'current-trip' : `current-trip-${model.key}`}
                />
              </FallsAlone>
            ) : null}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots} testID="current-trip-dots">
        {models.map(({ key }, index) => (
          <View key={key} style={[styles.dot, index === page ? styles.currentDot : styles.otherDot]} />
        ))}
      </View>
    </View>
  );
}

/** Under the cards, for their shadow: a scroll view cuts off what lies outside it. */
const SHADOW_ROOM = spacing.xl;

const styles = StyleSheet.create({
  strip: { marginHorizontal: -spacing.screen, marginBottom: -SHADOW_ROOM },
  pages: { paddingRight: 2 * spacing.screen - spacing.md, paddingBottom: SHADOW_ROOM },
  // The margin lies inside each page, so that a page begins exactly where the strip comes to rest.
  page: { paddingLeft: spacing.screen },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: spacing.sm, pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: radius.full },
  currentDot: { backgroundColor: colors.accentPurple },
  otherDot: { backgroundColor: colors.muted, opacity: 0.35 },
});
