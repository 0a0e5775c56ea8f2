/*
 * Draws a bare plus icon as a button, with a margin around it for touches.
 */
import { Plus } from '../theme/icons';
import { colors } from '../theme/tokens';
import { Touchable } from './Touchable';
import { TouchMargin } from './TouchMargin';

/**
 * The label is required, as the icon has no text for a screen reader.
 */
type AddButtonProps = { label: string; onPress: () => void; testID: string };

/** At the right end of a header. */
export const AddButton = ({ label, onPress, testID }: AddButtonProps) => (
  <Touchable aria-label={label} onPress={onPress} testID={testID}>
    <Plus size={24} color={colors.onDark} strokeWidth={2.2} />
    <TouchMargin x={12} y={12} />
  </Touchable>
);
