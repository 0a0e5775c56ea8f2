import { getTokenSync, onSignInEnd } from './credentials';

/** Whether what began with this token may go on. What began while nobody was signed in ends with the next sign-in. */
export const isSignedInWith = (token: string | null): boolean => token === getTokenSync();

/**
 * What a write waits for, unless its user has signed out by then: in that case it never settles, so that neither the
 * write's next request nor a dialog about it comes under the next account. All requests are like that. Whatever else a
 * write waits for before a request, such as a picture that is being prepared, goes through here.
 */
export function whileSignedIn<Outcome>(work: Promise<Outcome>): Promise<Outcome> {
  const token = getTokenSync();
  return new Promise((resolve, reject) => {
    work.then(
      (outcome) => isSignedInWith(token) && resolve(outcome),
      (failure) => isSignedInWith(token) && reject(failure),
    );
  });
}

/** For locks outside React, which must not wait for ever: resolves when `work` has settled or its user has signed out. */
export function whenOver(work: Promise<unknown>): Promise<void> {
  return new Promise((resolve) => {
    const end = () => {
      stopListening();
      resolve();
    };
    const stopListening = onSignInEnd(end);
    work.then(end, end);
  });
}
