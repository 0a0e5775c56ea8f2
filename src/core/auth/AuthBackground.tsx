import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { HeaderBackdrop, headerGradient, layout } from '@/kit';
import { authNavy } from './authColors';
import { roadAtSunset } from './pictures';

const NAVY = { colors: [headerGradient.colors[0], authNavy.road, authNavy.road], locations: [0, 0.55, 1] } as const;
const FADE = { colors: [authNavy.road, 'rgba(8,39,93,0)'], locations: [0, 0.45] } as const;

/** On a tablet or a desktop the content stays as wide as on a large phone, or the form would lie below the photo's end. */
export const authColumn = { width: '100%', maxWidth: 480, alignSelf: 'center' } as const;

type AuthBackgroundProps = {
  /** Shows the road at the foot of the screen. */
  photo?: boolean;
  children: ReactNode;
};

/** The navy page on which one signs in and up. */
export function AuthBackground({ photo = true, children }: AuthBackgroundProps) {
  return (
    <LinearGradient {...NAVY} style={layout.fill}>
      {photo ? (
        <View style={styles.road} aria-hidden>
          <Image source={roadAtSunset} resizeMode="cover" style={styles.picture} fadeDuration={0} />
          <LinearGradient {...FADE} style={StyleSheet.absoluteFill} />
        </View>
      ) : null}
      <HeaderBackdrop />
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  road: { position: 'absolute', left: 0, right: 0, bottom: 0, aspectRatio: 3 / 2, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
});
