export type Voice = {
  identifier: string;
  name: string;
  /** A tag such as "en-US"; some systems write "en_US". */
  language: string;
  quality: 'Default' | 'Enhanced';
};

/** Without a voice the system's own for that language speaks. A rate of 1 is its usual speed. */
export type Manner = { language: string; voice: string | null; rate: number };

/** A running recording. Either call gives the microphone back; make one of them, once. */
export type Recording = {
  /** The file, in the cache folder. Rejects when nothing playable was written. */
  finish(): Promise<string>;
  discard(): Promise<void>;
};

/** In seconds; the duration is 0 while it is not known. */
export type Playback = { playing: boolean; duration: number; position: number };

export type Player = {
  play(): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
  close(): void;
};
