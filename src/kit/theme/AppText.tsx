import { type ColorValue, Text, type TextProps } from 'react-native';
import { ShrinkingText } from '@/platform/ui/ShrinkingText';
import { brokenAtDots } from './fitting';
import { typography } from './tokens';

export type TextVariant = keyof typeof typography;

export type AppTextProps = TextProps & {
  variant?: TextVariant | undefined;
  /** In place of the variant's own colour. */
  color?: ColorValue | undefined;
  align?: 'left' | 'center' | 'right' | undefined;
};

/** Every text of the app. */
export function AppText({ variant = 'body', color, align, style, 'aria-live': live, children, ...rest }: AppTextProps) {
  const Drawn = rest.adjustsFontSizeToFit ? ShrinkingText : Text;
  return (
    <Drawn
      {...rest}
      // On the phone a text listens to this name only.
      {...(live && { accessibilityLiveRegion: live === 'off' ? 'none' : live })}
      style={[typography[variant], color ? { color } : null, align && { textAlign: align }, style]}
    >
      {/* What can be copied stays as it was written. */}
      {rest.selectable ? children : brokenAtDots(children)}
    </Drawn>
  );
}
