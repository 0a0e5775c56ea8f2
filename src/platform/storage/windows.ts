/** Whether others may work with what the app keeps: a browser's tabs share it, a phone has one window only. */
export const hasOtherWindows: boolean = false;

/** Calls when another window has changed what is kept under a key that begins so. Returns the function that ends this. */
export function onChangeElsewhere(_start: string, _listener: () => void): () => void {
  return () => {};
}

/** Runs the work of one window after that of another. */
export const takeTurns = (_name: string, work: () => Promise<void>): Promise<void> => work();
