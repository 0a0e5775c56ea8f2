export type View = { path: string; texts: string[]; blank: boolean; waiting: boolean };

/** What a person sees of the page, the tab bar left out. Runs inside the page, so it can use nothing from out here. */
export async function look(): Promise<View> {
  // Whatever the screen has asked the server for by now is on its way once this request is back.
  await fetch('/', { method: 'HEAD' });

  const isSeen = (element: Element | null) =>
    element?.checkVisibility({ opacityProperty: true, visibilityProperty: true }) === true &&
    !element.closest('[role=tablist]');
  const anySeen = (selector: string) => [...document.querySelectorAll(selector)].some(isSeen);

  const texts: string[] = [];
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const text = walker.currentNode.textContent?.trim();
    if (text && isSeen(walker.currentNode.parentElement)) texts.push(text);
  }
  return {
    path: location.pathname,
    texts,
    blank: texts.length === 0 && !anySeen('img, svg, canvas, iframe, input, textarea'),
    waiting: anySeen('[role=progressbar]:not([aria-valuenow]), [data-testid=skeleton]'),
  };
}
