/** Remembers what has the keyboard's focus and gives the focus back on demand. The phone does that by itself. */
export function holdFocus(): () => void {
  return () => {};
}
