import { View } from 'react-native';
import { colors, radius } from '../theme/tokens';

/** The short bar at the top of a sheet; `space` is what it leaves below. */
export function Grabber({ space, testID }: { space: number; testID?: string }) {
  return (
    <View
      testID={testID}
      style={{
        width: 40,
        height: 4,
        alignSelf: 'center',
        marginBottom: space,
        borderRadius: radius.full,
        backgroundColor: colors.hairline3,
      }}
    />
  );
}
