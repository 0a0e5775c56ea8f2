import { foregroundState, onForegroundChange } from './foreground';

/** If our app is still in front after this time, nothing has opened. */
const LEAVING_MS = 1000;

let errands = 0;

/** Whether something else is in front because the app itself opened it. */
export const isVisitingOtherApp = (): boolean => errands > 0;

/** Runs what puts something else in front (a camera, a picker, a question of the system) and brings back its answer. */
export async function fromOtherApp<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  errands += 1;
  try {
    return await open();
  } finally {
    errands -= 1;
  }
}

/**
 * Runs what puts another app in front, and resolves when the user is back. Android itself reports such calls as
 * done the moment the other app opens.
 */
export const visitOtherApp = (open: () => Promise<unknown>): Promise<void> => fromOtherApp(() => openAndWait(open));

async function openAndWait(open: () => Promise<unknown>): Promise<void> {
  let left = false;
  let finish = () => {};
  const back = new Promise<void>((resolve) => {
    finish = resolve;
  });
  const stopListening = onForegroundChange((state) => {
    if (state !== 'active') left = true;
    else if (left) finish();
  });
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await open();
    left ||= foregroundState() !== 'active';
    timer = setTimeout(() => {
      if (!left) finish();
    }, LEAVING_MS);
    await back;
  } finally {
    clearTimeout(timer);
    stopListening();
  }
}
