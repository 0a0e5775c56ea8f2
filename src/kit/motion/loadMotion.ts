import { Gesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

/**
 * Runs the libraries of gestures and animations, which the start leaves out. It is called in a quiet moment, so that
 * the first screen with a swipe or a chart needn't wait for them.
 */
export const loadMotion = () => void [Gesture.Pan, Animated.View];
