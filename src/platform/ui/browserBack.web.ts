export function onBrowserBack(listener: () => boolean): () => void {
  // Browsers before 2026 may lack it.
  const { navigation } = window as Partial<Window>;
  const follow = (event: NavigateEvent) => {
    const { cancelable, destination, navigationType, userInitiated } = event;
    const isBack = navigationType === 'traverse' && destination.index < (navigation?.currentEntry?.index ?? 0);
    // The router goes back by itself once a screen has closed.
    if (isBack && userInitiated && cancelable && listener()) event.preventDefault();
  };
  navigation?.addEventListener('navigate', follow);
  return () => navigation?.removeEventListener('navigate', follow);
}
