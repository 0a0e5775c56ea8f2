import { requireOptionalNativeModule } from 'expo';
import { AudioModule, RecordingPresets } from 'expo-audio';
import { deleteFile } from '../files/files';
import type { Recording } from './audioTypes';

/** Ask before recording or playing: loading the library without its native side ends the app, also inside a `try`. */
export const hasAudio = (): boolean => requireOptionalNativeModule('ExpoAudio') !== null;

/**
 * Needs access to the microphone; Android pauses a recording while the app is in the background. No audio mode is set:
 * Android has no switch for recording, plays in silent mode anyway, and setting a mode would turn the speakerphone on.
 */
export async function startRecording(): Promise<Recording> {
  const recorder = new AudioModule.AudioRecorder(RecordingPresets.HIGH_QUALITY);
  async function discard(): Promise<void> {
    const { uri } = recorder;
    recorder.release();
    if (uri) await deleteFile(uri);
  }

  try {
    // Only here does the library hand on the preset's Android format.
    await recorder.prepareToRecordAsync(RecordingPresets.HIGH_QUALITY);
    recorder.record();
  } catch (error) {
    await discard();
    throw error;
  }
  return {
    discard,
    async finish() {
      // A failed stop leaves a broken file, and shows only in an answer without `url`.
      const answer: unknown = await recorder.stop().catch(() => null);
      const { uri } = recorder;
      if (uri && answer && typeof answer === 'object' && 'url' in answer) {
        recorder.release();
        return uri;
      }
      await discard();
      throw new Error('Nothing was recorded.');
    },
  };
}
