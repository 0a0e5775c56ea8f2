/*
 * Keeps capture blocks and brightness as plain values in the simulator.
 */
import { simulator } from '../simulator.web';

export function blockCapture(key: string): void {
  simulator.captureBlockedBy.push(key);
}

export function allowCapture(key: string): void {
  const held = simulator.captureBlockedBy.indexOf(key);
  // Removes one entry only, so a key blocked twice stays blocked until its second release.
  if (held !== -1) simulator.captureBlockedBy.splice(held, 1);
}

export function setBrightness(level: number): void {
  simulator.brightness = level;
}

export function restoreBrightness(): void {
  simulator.brightness = null;
}
