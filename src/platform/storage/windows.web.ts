export const hasOtherWindows: boolean = true;

export function onChangeElsewhere(start: string, listener: () => void): () => void {
  const follow = (event: StorageEvent) => {
    if (event.key?.startsWith(start)) listener();
  };
  window.addEventListener('storage', follow);
  return () => window.removeEventListener('storage', follow);
}

/** Without locks, on a page that came over plain HTTP from another machine, nobody waits. */
export async function takeTurns(name: string, work: () => Promise<void>): Promise<void> {
  if ('locks' in navigator) await navigator.locks.request(name, work);
  else await work();
}
