import { restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

// The same screen can lie on the stack twice, so every holder of a key counts.
const holders: string[] = [];

// A phone that can't do one of these still shows the screen as usual.
const ignoreFailure = () => {};

/** Keeps screenshots, recordings and the app switcher from showing the app until every key is released. */
export function blockCapture(key: string): void {
  holders.push(key);
  preventScreenCaptureAsync(key).catch(ignoreFailure);
}

export function allowCapture(key: string): void {
  const held = holders.indexOf(key);
  if (held === -1) return;
  holders.splice(held, 1);
  if (!holders.includes(key)) allowScreenCaptureAsync(key).catch(ignoreFailure);
}

/** Sets the brightness of this app alone, from 0 to 1. */
export function setBrightness(level: number): void {
  setBrightnessAsync(level).catch(ignoreFailure);
}

/** Hands the brightness back to the system's setting. */
export function restoreBrightness(): void {
  restoreSystemBrightnessAsync().catch(ignoreFailure);
}
