import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { LucideIcon } from '../theme/icons';
import { colors } from '../theme/tokens';
import { Touchable } from './Touchable';

type IconButtonProps = {
  icon: LucideIcon;
  /** What a screen reader says. */
  label: string;
  /** Which of several with this label it is. */
  about?: string | undefined;
  onPress: () => void;
  disabled?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** An icon that can be pressed, with room for a thumb around it. */
export const IconButton = ({
  icon: Icon,
  label,
  about,
  disabled = false,
  size = 20,
  color = colors.accentPurple,
  ...button
}: IconButtonProps) => (
  <Touchable
    aria-label={label}
    aria-valuetext={about}
    onPress={button.onPress}
    disabled={disabled}
    style={[styles.area, button.style, disabled && styles.disabled]}
    testID={button.testID}
  >
    <Icon size={size} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  area: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.25 },
});
