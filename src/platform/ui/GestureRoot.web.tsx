import type { ReactNode } from 'react';
import { View } from 'react-native';

/** In a browser each gesture listens on its own element, so the gesture library needn't run before there is one. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}
