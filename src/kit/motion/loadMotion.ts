import { Gesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

/**
 * Runs the libraries of gestures and animations, which the start leaves out. Called in a quiet moment, it spares the
 * first screen that has a swipe or a chart their wait.
 */
export const loadMotion = () => void [Gesture.Pan, Animated.View];
