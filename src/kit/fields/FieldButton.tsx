import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { AppText } from '../theme/AppText';
import type { LucideIcon } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, spacing } from '../theme/tokens';
import { borderOf, FieldFrame, type FieldFrameProps, fieldBox } from './FieldFrame';

type FieldButtonProps = FieldFrameProps & {
  noteMargin?: number;
  /** For a field whose label stands elsewhere. */
  accessibilityLabel?: string | undefined;
  placeholder: string | undefined;
  /** What is chosen; the placeholder shows without it. */
  value: string | null | undefined;
  icon: LucideIcon;
  isOpen: boolean;
  onPress: () => void;
  testID: string | undefined;
};

/** A field whose value is picked in a window of its own. */
export function FieldButton({
  placeholder,
  value,
  icon: Icon,
  isOpen,
  onPress,
  accessibilityLabel,
  testID,
  ...frame
}: FieldButtonProps) {
  return (
    <FieldFrame {...frame}>
      <Touchable
        aria-label={frame.label || accessibilityLabel || placeholder}
        // Never undefined, or Android would go on saying the value before.
        aria-valuetext={value ?? ''}
        aria-expanded={isOpen}
        onPress={onPress}
        testID={testID}
        style={[fieldBox, styles.box, { borderColor: borderOf(frame.error, isOpen) }]}
      >
        <AppText
          numberOfLines={1}
          adjustsFontSizeToFit={!value}
          color={value ? colors.ink : colors.faint}
          style={layout.fill}
        >
          {value || placeholder}
        </AppText>
        <Icon size={18} color={colors.muted3} strokeWidth={2} />
      </Touchable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: { gap: spacing.sm, paddingHorizontal: spacing.md, paddingVertical: 15 },
});
