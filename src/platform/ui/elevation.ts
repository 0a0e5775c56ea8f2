import type { ViewStyle } from 'react-native';

/** The platform's own shadow of a surface that lies so many points above the page. */
export const elevation = (level: number): ViewStyle => ({ elevation: level });
