import { useFocusEffect } from 'expo-router';
import { restoreBrightness, setBrightness } from '@/platform/device/screen';

function shine() {
  setBrightness(1);
  return restoreBrightness;
}

/** A paper is also read in bright sunlight. Whatever other screen comes up has the phone's own brightness again. */
export const useFullBrightness = (): void => useFocusEffect(shine);
