/** Those who want to hear of something, such as a change. `subscribe` returns the function that ends the listening. */
export function createListeners<Told extends unknown[] = []>() {
  const listeners = new Set<(...told: Told) => void>();
  return {
    subscribe: (listener: (...told: Told) => void): (() => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    notify: (...told: Told): void => {
      // Of a copy, because a listener may end its listening, or bring in another, while it is told.
      for (const listener of [...listeners]) listener(...told);
    },
  };
}
