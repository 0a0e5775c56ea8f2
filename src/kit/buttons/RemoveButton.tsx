import { StyleSheet, View } from 'react-native';
import { X } from '../theme/icons';
import { colors, radius } from '../theme/tokens';
import { Touchable } from './Touchable';

type RemoveButtonProps = {
  label: string;
  onPress: () => void;
  /** How wide and high its touch area is, from the corner on. */
  area?: number;
  testID?: string;
};

/** In the corner of a photo that was chosen: takes it away again. */
export const RemoveButton = ({ label, onPress, area = 48, testID }: RemoveButtonProps) => (
  <Touchable
    aria-label={label}
    onPress={onPress}
    style={[styles.corner, { width: area, height: area }]}
    testID={testID}
  >
    <View style={styles.circle}>
      <X size={18} color={colors.onDark} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.scrim,
  },
});
