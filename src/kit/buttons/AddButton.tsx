import { Pressable } from 'react-native';
import { Plus } from '../theme/icons';
import { colors } from '../theme/tokens';
import { TouchMargin } from './TouchMargin';

type AddButtonProps = { label: string; onPress: () => void; testID: string };

/** At the right end of a header. */
export const AddButton = ({ label, onPress, testID }: AddButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    style={({ pressed }) => pressed && { opacity: 0.6 }}
    testID={testID}
  >
    <Plus size={24} color={colors.onDark} strokeWidth={2.2} />
    <TouchMargin x={12} y={12} />
  </Pressable>
);
