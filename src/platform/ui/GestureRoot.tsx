import type { ComponentType, ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Fills the screen, and lets the gestures within it see touches before anything else does. */
export const GestureRoot: ComponentType<{ children: ReactNode }> = GestureHandlerRootView;
