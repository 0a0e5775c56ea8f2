/*
 * Draws the photo, two gradients over it, and then the brand and a slogan of two lines. All
 * heights follow from the width, which is capped at the width of the auth column, so the layers
 * keep their places on any screen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, font, spacing } from '@/kit';
import { authColumn } from './AuthBackground';
import { authAccentOnDark, authNavy } from './authColors';
import { BrandMark } from './BrandMark';
import { heroTruckPhoto } from './pictures';

/**
 * Both gradients end in the same colour at zero opacity, so they thin out without a tint of
 * another colour.
 */
const DARK_TOP = {
  colors: [authNavy.top, 'rgba(7,28,75,0.75)', 'rgba(7,28,75,0)'],
  locations: [0, 0.5, 0.72],
} as const;
const FADE = ['rgba(8,39,93,0)', authNavy.road] as const;

/** The truck at the top of the sign-in screen. The photo runs on behind the translucent sheet below. */
export function SignInHero() {
  const { t } = useTexts();
  const width = Math.min(useWindowDimensions().width, authColumn.maxWidth);
  const { top } = useSafeAreaInsets();
  // The photo is 2:3. At a width of 400 it is 600 high and raised by 18, so it ends at 582, while
  // the box ends at 493 and the photo runs on below it. The lower gradient starts at 462 and is
  // 120 high, which also ends at 582.
  const height = 1.5 * width;
  const raised = Math.round(0.03 * height);
  // On a narrow phone the first line would break in two.
  const slogan = [styles.slogan, { fontSize: Math.min(30, width / 13.5) }];
  return (
    <View style={[styles.box, { height: Math.round(0.822 * height) }]}>
      <Image
        source={heroTruckPhoto}
        resizeMode="cover"
        fadeDuration={0}
        style={[styles.photo, { top: -raised, width, height }]}
      />
      <LinearGradient colors={FADE} style={[styles.layer, { top: 0.8 * height - raised, height: 0.2 * height }]} />
      <LinearGradient {...DARK_TOP} style={StyleSheet.absoluteFill} />
      <View style={[styles.content, { paddingTop: top + spacing.xxl }]}>
        <BrandMark />
        <View>
          <AppText color={colors.onDark} style={slogan}>
            {t('auth.heroLine1')}
          </AppText>
          <AppText color={authAccentOnDark} style={slogan}>
            {t('auth.heroLine2')}
          </AppText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: authNavy.top },
  photo: { position: 'absolute', left: 0 },
  layer: { position: 'absolute', left: 0, right: 0 },
  content: { gap: spacing.lg, paddingHorizontal: spacing.header },
  slogan: { ...font.extrabold, lineHeight: 34, letterSpacing: -1 },
});
