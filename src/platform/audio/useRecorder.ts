import { useEffect, useRef } from 'react';
import type { Recording } from './audioTypes';
import { askMicrophoneAccess } from './microphone';
import { startRecording } from './recording';

type Recorder = {
  /** Asks for the microphone first. "failed" also answers a second start, and one that was given up on its way. */
  start(): Promise<'recording' | 'refused' | 'failed'>;
  /** The file, in the cache folder: move it to keep it. Null when nothing playable was recorded. */
  finish(): Promise<string | null>;
  discard(): void;
};

type Take = { recording?: Recording };

const drop = (take: Take | null): void => void take?.recording?.discard().catch(() => {});

/** One take at a time. It goes with its component: a take that runs or is about to start is discarded. */
export function useRecorder(): Recorder {
  const current = useRef<Take | null>(null);
  useEffect(
    () => () => {
      drop(current.current);
      current.current = null;
    },
    [],
  );

  function endTake(): Take | null {
    const take = current.current;
    current.current = null;
    return take;
  }

  return {
    async start() {
      if (current.current) return 'failed';
      const take: Take = {};
      current.current = take;
      const allowed = await askMicrophoneAccess();
      const recording = allowed && current.current === take ? await startRecording().catch(() => null) : null;
      if (recording) take.recording = recording;
      if (current.current !== take) {
        drop(take);
        return 'failed';
      }
      if (recording) return 'recording';
      endTake();
      return allowed ? 'failed' : 'refused';
    },
    async finish() {
      const recording = endTake()?.recording;
      return recording ? recording.finish().catch(() => null) : null;
    },
    discard: () => drop(endTake()),
  };
}
