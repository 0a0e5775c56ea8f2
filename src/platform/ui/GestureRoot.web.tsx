import type { ReactNode } from 'react';
import { View } from 'react-native';

/** In a browser each gesture listens on its own element, so the library can wait for the first of them. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}
