import type { ViewProps, ViewStyle } from 'react-native';

/** On a control that a finger drags: pressing it with a key. The phone offers accessibility actions instead. */
export const pressKeys = (_onPress: () => void): ViewProps => ({});

/** Lets the space bar press whatever it presses in a browser; called once, at the start. */
export const letSpacePress = (): void => {};

/** Keeps the second click of a double click off whatever the first has led to; called once, at the start. */
export const ignoreStrayClicks = (): void => {};

/** For how long a window that has just opened takes no touch. */
export const WINDOW_PAUSE_MS: number = 400;

/** On a control with steps: the arrow keys, one step up or down. */
export const arrowKeys = (_onStep: (direction: 1 | -1) => void): ViewProps => ({});

/** The style of a control inside a scrolling page that keeps every touch for itself. */
export const keepsTouch: ViewStyle = {};

/** When a drag ends on the button that it began on, the phone has already taken the touch from the button. */
export const keepFromPressing = (): void => {};

/** The style of a screen that lies behind the current one. The phone puts it out of reach by itself. */
export const outOfReach: ViewStyle = {};

/** How a screen lies in its stack. */
export const inStack = <Presentation>(presentation: Presentation, _isCovered: boolean) => ({ presentation });
