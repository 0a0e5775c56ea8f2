/*
 * A round button that shows an icon and no words, used over photos and in the header. Its label is
 * the accessible name, by which the tests find it too.
 */
import { StyleSheet } from 'react-native';
import { colors, type LucideIcon, radius, Touchable, TouchMargin } from '@/kit';
import { ON_PHOTO } from '../cards/photos';

type RoundButtonProps = {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
  /** For the header; otherwise it stands on a photo. */
  isLight?: boolean;
  /** Fills the icon with this colour. */
  fill?: string | undefined;
  testID?: string;
};

/**
 * A given fill colours both the outline and the inside of the icon; without one the icon is an
 * outline in colors.onDark.
 */
export const RoundButton = ({ icon: Icon, label, onPress, isLight = false, fill, testID }: RoundButtonProps) => (
  <Touchable
    aria-label={label}
    onPress={onPress}
    testID={testID}
    style={[styles.circle, isLight && styles.light]}
    pressedOpacity={0.7}
  >
    <Icon size={20} color={fill ?? colors.onDark} fill={fill ?? 'none'} />
    <TouchMargin x={6} y={6} />
  </Touchable>
);

const styles = StyleSheet.create({
  circle: { padding: 8, borderRadius: radius.full, backgroundColor: ON_PHOTO },
  light: { backgroundColor: 'rgba(255,255,255,0.16)' },
});
