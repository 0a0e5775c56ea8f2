import type { KeyboardEvent, MouseEvent } from 'react';
import type { ViewProps, ViewStyle } from 'react-native';

const ARROWS: Partial<Record<string, 1 | -1>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** The click of a key or a screen reader counts no presses of a pointer (`detail` is 0); that of a mouse does. */
export function pressKeys(onPress: () => void): ViewProps {
  const props = {
    tabIndex: 0 as const,
    onClick: (event: MouseEvent) => {
      if (event.detail === 0) onPress();
    },
    // A key held down would press again and again.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.repeat) event.preventDefault();
    },
  };
  return props;
}

/** React Native's controls listen to the space bar only when they are buttons. A browser's own inputs need no help. */
const DEAF_TO_SPACE = ['checkbox', 'radio', 'switch', 'tab'].map((role) => `[role=${role}]:not(input)`).join();

export function letSpacePress(): void {
  window.addEventListener('keydown', (event) => {
    const { key, target, repeat } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(DEAF_TO_SPACE)) return;
    // The page would scroll.
    event.preventDefault();
    if (!repeat) target.click();
  });
}

/** Longer than a few hurried clicks take, where somebody clicks again because nothing has happened yet. */
const CLICK_SERIES_MS = 1000;

/** What a click presses, or what else it met. A label passes its click on to its field. */
function controlUnder({ target }: Pick<Event, 'target'>): Element | null {
  if (!(target instanceof Element)) return null;
  const control = target.closest('[tabindex], a, button, input, textarea, label') ?? target;
  return control instanceof HTMLLabelElement ? control.control : control;
}

/**
 * The second click of a double click would press whatever the first has brought under the pointer: a button of the
 * dialog that it has opened, or of the screen behind the one that it has closed.
 */
export function ignoreStrayClicks(): void {
  let pressed: Element | null = null;
  let place = { clientX: 0, clientY: 0 };
  let clickedAt = 0;
  const listen = (event: globalThis.MouseEvent) => {
    const control = controlUnder(event);
    // A browser also counts taps that clicked nothing: one that stopped a running list, or met a button that was off.
    const isHurried = event.detail > 1 && event.timeStamp - clickedAt < CLICK_SERIES_MS;
    const standsStill = controlUnder({ target: document.elementFromPoint(place.clientX, place.clientY) }) === pressed;
    // A first click has changed nothing where it missed its button, or where that still stands.
    if (isHurried && pressed && control !== pressed && !standsStill) {
      event.preventDefault();
      event.stopPropagation();
    } else {
      pressed = control;
      place = event;
      clickedAt = event.timeStamp;
    }
  };
  window.addEventListener('click', listen, { capture: true });
}

/** A browser tells the clicks of a pair apart from others, so nothing has to wait. */
export const WINDOW_PAUSE_MS: number = 0;

export function arrowKeys(onStep: (direction: 1 | -1) => void): ViewProps {
  const props = {
    tabIndex: 0 as const,
    onKeyDown: (event: KeyboardEvent) => {
      const direction = ARROWS[event.key];
      if (!direction) return;
      event.preventDefault();
      onStep(direction);
    },
  };
  return props;
}

const style = { touchAction: 'none', cursor: 'pointer' } as const;
export const keepsTouch: ViewStyle = style;

/** A browser clicks the button that a drag began and ended on. The click follows at once, if it comes. */
export function keepFromPressing(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
}

/** Its size stays, so that a list that comes back stands where it was. */
const hidden = { visibility: 'hidden' } as const;
export const outOfReach: ViewStyle = hidden;

/** A browser's stack leaves a covered screen its size only below a transparent one. */
export const inStack = (_presentation: string, isCovered: boolean) =>
  ({ presentation: 'transparentModal', contentStyle: isCovered && outOfReach }) as const;
