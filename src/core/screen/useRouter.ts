import { type ImperativeRouter, useNavigation, useRouter as useUnguardedRouter } from 'expo-router';
import type { Address } from './address';

type Router = Pick<ImperativeRouter, 'back' | 'canGoBack'> & {
  push(address: Address): void;
  replace(address: Address): void;
  dismissTo(address: Address): void;
  /** Closes this screen and opens another: `back()` and `push()` in a row would count as a double press. */
  backThenPush(address: Address): void;
};

let isMoving = false;

/**
 * The way from a screen to others. Only the screen in view moves the user: a double press opens or closes one screen,
 * and an answer that comes late doesn't lead away from where the user has gone meanwhile.
 */
export function useRouter(): Router {
  const router = useUnguardedRouter();
  const navigation = useNavigation();

  const once =
    <Args extends unknown[]>(move: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isMoving && navigation.isFocused()) moveOnce(() => move(...args));
    };
  return {
    push: once(router.push),
    replace: once(router.replace),
    back: once(router.back),
    dismissTo: once(router.dismissTo),
    backThenPush: once((address: Address) => {
      if (!router.canGoBack()) return router.replace(address);
      router.back();
      router.push(address);
    }),
    canGoBack: router.canGoBack,
  };
}

/** The router moves only after the event, and a phone that was busy hands over both presses in one. */
function moveOnce(move: () => void): void {
  isMoving = true;
  move();
  void Promise.resolve().then(() => {
    isMoving = false;
  });
}
