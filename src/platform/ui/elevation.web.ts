import type { ViewStyle } from 'react-native';

/** A browser knows no elevation: this comes close to the phone's shadow, light from above and a soft rim. */
export const elevation = (level: number): ViewStyle => ({
  boxShadow: `0 ${level / 2}px ${level}px rgba(17,27,64,0.12), 0 0 ${level / 2}px rgba(17,27,64,0.06)`,
});
