import { StyleSheet } from 'react-native';
import { X } from '../theme/icons';
import { colors, radius } from '../theme/tokens';
import { Touchable } from './Touchable';
import { TouchMargin } from './TouchMargin';

type RemoveButtonProps = { label: string; onPress: () => void; testID?: string };

/** In the corner of a photo that was chosen: takes it away again. */
export const RemoveButton = ({ label, onPress, testID }: RemoveButtonProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.corner} testID={testID}>
    <X size={18} color={colors.onDark} />
    <TouchMargin x={8} y={8} />
  </Touchable>
);

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.scrim,
  },
});
