import { storeInCache } from '../files/cacheFile.web';
import type { Recording } from './audioTypes';
import { releaseMicrophone } from './microphone.web';

/** A page that came over plain HTTP from another machine gets no microphone. */
export const hasAudio = (): boolean => 'MediaRecorder' in window && 'mediaDevices' in navigator;

export async function startRecording(): Promise<Recording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  try {
    const recorder = new MediaRecorder(stream, { audioBitsPerSecond: 128_000 });
    // Comes once, whole, when the recorder stops: also when it does so by itself because the microphone is gone.
    const recorded = new Promise<Blob>((resolve) => {
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    const stop = async () => {
      recorder.stop();
      releaseMicrophone(stream);
    };
    return {
      discard: stop,
      async finish() {
        await stop();
        const sound = await recorded;
        if (sound.size === 0) throw new Error('Nothing was recorded.');
        // The type names the codec too, after a semicolon.
        return storeInCache(sound.slice(0, sound.size, sound.type.split(';')[0]));
      },
    };
  } catch (error) {
    releaseMicrophone(stream);
    throw error;
  }
}
