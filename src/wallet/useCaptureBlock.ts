import { useEffect } from 'react';
import { allowCapture, blockCapture } from '@/platform/device/screen';

/** Keeps screenshots and the app switcher from showing personal papers for as long as the screen exists. */
export function useCaptureBlock(key: string): void {
  useEffect(() => {
    blockCapture(key);
    return () => allowCapture(key);
  }, [key]);
}
