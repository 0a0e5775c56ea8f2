import { useSyncExternalStore } from 'react';
import { createListeners } from '../listeners';
import { holdFocus } from './focus';

export type DialogButton = { text: string; style?: 'cancel' | 'destructive' | 'default'; onPress?(): void };

type Dialog = {
  title: string;
  message?: string;
  buttons?: DialogButton[];
  /** The user left by the system's back key and no button has the cancel style. */
  onLeave?(): void;
  /** Takes the dialog back, unanswered, once what it asks about is over. */
  signal?: AbortSignal;
};

type QueuedDialog = {
  id: number;
  title: string;
  message: string | null;
  buttons: DialogButton[];
  onLeave: (() => void) | undefined;
  /** Whether somebody waits for the answer. */
  isQuestion: boolean;
};

// What the system's own message box calls its only button, in every language of the app.
const OK: DialogButton = { text: 'OK' };

let queue: readonly QueuedDialog[] = [];
let lastId = 0;
let giveFocusBack = () => {};
const listeners = createListeners();

function setQueue(next: readonly QueuedDialog[]) {
  queue = next;
  listeners.notify();
}

/** Shows a message or a question in the app, after those that are already waiting. */
export const showDialog = (dialog: Dialog): void => enqueue(dialog, false);

function enqueue({ title, message, buttons, onLeave, signal }: Dialog, isQuestion: boolean): void {
  if (queue.length === 0) giveFocusBack = holdFocus();
  lastId += 1;
  const shown = buttons?.length ? buttons : [OK];
  const dialog = { id: lastId, title, message: message || null, buttons: shown, onLeave, isQuestion };
  setQueue([...queue, dialog]);
  signal?.addEventListener('abort', () => drop((one) => one === dialog));
}

function drop(isOver: (dialog: QueuedDialog) => boolean): void {
  if (!queue.some(isOver)) return;
  setQueue(queue.filter((dialog) => !isOver(dialog)));
  if (queue.length === 0) giveFocusBack();
}

/** Asks and waits: the place of the pressed button, or null when the user cancelled. */
export function askDialog({
  buttons,
  onLeave,
  ...dialog
}: Dialog & { buttons: DialogButton[] }): Promise<number | null> {
  return new Promise((resolve) => {
    const answering = buttons.map((button, index) => ({
      ...button,
      onPress: () => {
        button.onPress?.();
        resolve(button.style === 'cancel' ? null : index);
      },
    }));
    const leave = () => {
      onLeave?.();
      resolve(null);
    };
    enqueue({ ...dialog, buttons: answering, onLeave: leave }, true);
  });
}

/**
 * Closes a dialog with the pressed button; null is the system's back key, which counts as cancel. A second press that
 * comes before the screen has changed finds the dialog closed and must not answer the next one.
 */
export function closeDialog(dialog: QueuedDialog, button: DialogButton | null): void {
  const [current, ...rest] = queue;
  if (dialog !== current) return;
  setQueue(rest);
  if (rest.length === 0) giveFocusBack();
  answer(dialog, button);
}

function answer(dialog: QueuedDialog, button: DialogButton | null): void {
  const pressed = button ?? dialog.buttons.find(({ style }) => style === 'cancel');
  if (pressed) pressed.onPress?.();
  else dialog.onLeave?.();
}

/** For the end of what `askDialog` asks about. What `showDialog` says stays until somebody has read it. */
export function cancelQuestions(): void {
  const questions = queue.filter(({ isQuestion }) => isQuestion);
  drop((dialog) => questions.includes(dialog));
  for (const question of questions) answer(question, null);
}

/** For the end of a sign-in: what was said or asked concerns nobody else, and nothing follows. */
export const dropDialogs = (): void => drop(() => true);

/** The dialog to draw now; for the dialog host alone. */
export function useCurrentDialog(): QueuedDialog | null {
  return useSyncExternalStore(listeners.subscribe, () => queue[0] ?? null);
}
