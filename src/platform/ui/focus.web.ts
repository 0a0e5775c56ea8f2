export function holdFocus(): () => void {
  const held = document.activeElement;
  return () => {
    // The closing window guards its focus until it is gone.
    setTimeout(() => {
      if (held instanceof HTMLElement && held.isConnected) held.focus({ preventScroll: true });
    }, 0);
  };
}

export function focusButtonIn(part: unknown): void {
  if (part instanceof HTMLElement) part.querySelector('button')?.focus();
}
