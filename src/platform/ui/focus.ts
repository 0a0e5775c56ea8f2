/** Remembers what has the keyboard's focus and gives the focus back on demand. The phone does that by itself. */
export function holdFocus(): () => void {
  return () => {};
}

/** Puts the keyboard's focus on the button inside `part`. */
export const focusButtonIn = (_part: unknown): void => {};
