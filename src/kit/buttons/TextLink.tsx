import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppText, type AppTextProps } from '../theme/AppText';
import { Touchable } from './Touchable';
import { TouchMargin } from './TouchMargin';
import { useBusy } from './useBusy';

type TextLinkProps = Pick<AppTextProps, 'variant' | 'color'> & {
  /** A link opens a screen, a button does something. */
  role: 'link' | 'button';
  /** When it returns a promise, the link is deaf until that is settled. */
  onPress: () => unknown;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A text to press, in the middle of its line. It is 44 points high, for a thumb. */
export function TextLink({ role, onPress, style, testID, ...text }: TextLinkProps) {
  const [isBusy, press] = useBusy(onPress);
  return (
    <Touchable role={role} onPress={press} testID={testID} style={[styles.link, isBusy && styles.busy, style]}>
      <AppText {...text} />
      <TouchMargin x={6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { minWidth: 32, minHeight: 44, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  busy: { opacity: 0.6 },
});
