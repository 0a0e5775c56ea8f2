/*
 * Records the haptics in the simulator, in the order of the calls.
 */
import { simulator } from '../simulator.web';

type Haptic = 'selection' | 'light' | 'medium' | 'heavy' | 'success' | 'warning' | 'error';

export function haptic(kind: Haptic): void {
  simulator.haptics.push(kind);
}
