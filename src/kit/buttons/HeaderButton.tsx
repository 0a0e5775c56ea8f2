/*
 * Draws an icon button in one of three looks for dark headers. The look picks a style laid over
 * the common one, and a touch margin makes the small square easier to hit.
 */
import { StyleSheet } from 'react-native';
import type { LucideIcon } from '../theme/icons';
import { colors, radius } from '../theme/tokens';
import { Touchable } from './Touchable';
import { TouchMargin } from './TouchMargin';

type HeaderButtonProps = {
  icon: LucideIcon;
  label: string;
  /**
   * Called without arguments: the press event is not handed on.
   */
  onPress: () => void;
  look?: 'framed' | 'filled' | 'round';
  iconSize?: number;
  /** How far beyond its edges a touch still counts. */
  reach?: number;
  testID?: string;
};

/** A small button with an icon, on a navy header. */
export const HeaderButton = ({
  icon: Icon,
  label,
  onPress,
  look = 'framed',
  iconSize = 20,
  reach = 8,
  testID,
}: HeaderButtonProps) => (
  <Touchable aria-label={label} onPress={() => onPress()} testID={testID} style={[styles.button, styles[look]]}>
    <Icon size={iconSize} color={colors.onDark} />
    <TouchMargin x={reach} y={reach} />
  </Touchable>
);

/**
 * Shared by the filled and round looks, which differ only in their corners.
 */
const FILLING = 'rgba(255,255,255,0.14)';

/**
 * With the default reach of 8, touches count over 34 + 2 × 8 = 50 points each way.
 */
const styles = StyleSheet.create({
  button: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: radius.iconTile },
  framed: { borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.25)' },
  filled: { backgroundColor: FILLING },
  round: { backgroundColor: FILLING, borderRadius: radius.full },
});
