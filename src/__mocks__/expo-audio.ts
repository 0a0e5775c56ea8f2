/*
 * Stands in for recording and playing sound in tests. Recorders and players enter the lists of
 * "audio" when they are made and leave them on release, so a test can find them and see what was
 * left open. No sound is played: a player's status changes only through report, which its own
 * controls also use.
 */
import { File, Paths } from 'expo-file-system';

type Status = { playing: boolean; duration: number; currentTime: number };

/** For a test to import, set and read. The lists hold what is not yet released. */
export const audio = {
  allowed: true,
  stopFails: false,
  recorders: [] as AudioRecorder[],
  players: [] as AudioPlayer[],
};

/**
 * Gives each recording a file of its own, recording-1.m4a, then recording-2.m4a.
 */
let takes = 0;

/**
 * Never granted here, so the code under test has to request it; "allowed" decides that answer.
 */
export const getRecordingPermissionsAsync = async () => ({ granted: false });
export const requestRecordingPermissionsAsync = jest.fn(async () => ({ granted: audio.allowed }));
export const RecordingPresets = { HIGH_QUALITY: {} };

class AudioRecorder {
  uri = '';
  isRecording = false;
  constructor() {
    audio.recorders.push(this);
  }
  async prepareToRecordAsync() {
    takes += 1;
    const file = new File(Paths.cache, `recording-${takes}.m4a`);
    file.write('sound');
    this.uri = file.uri;
  }
  record() {
    this.isRecording = true;
  }
  async stop() {
    this.isRecording = false;
    // A failed stop doesn't reject: it resolves without a url.
    return audio.stopFails ? {} : { url: this.uri };
  }
  release() {
    // Makes a new array, so a test has to read audio.recorders again to see the release.
    audio.recorders = audio.recorders.filter((other) => other !== this);
  }
}

export const AudioModule = { AudioRecorder };

class AudioPlayer {
  status: Status = { playing: false, duration: 0, currentTime: 0 };
  private listener: ((status: Status) => void) | null = null;
  constructor(readonly uri: string) {
    audio.players.push(this);
  }
  /** A test lets the sound go on with this. */
  report(change: Partial<Status>) {
    this.status = { ...this.status, ...change };
    this.listener?.(this.status);
  }
  addListener(_event: string, listener: (status: Status) => void) {
    // There is room for one listener; another one takes its place.
    this.listener = listener;
    return {
      remove: () => {
        this.listener = null;
      },
    };
  }
  play = () => this.report({ playing: true });
  pause = () => this.report({ playing: false });
  seekTo = async (currentTime: number) => this.report({ currentTime });
  /**
   * Leaves the player in the list, which only release shortens.
   */
  remove() {}
  release() {
    audio.players = audio.players.filter((other) => other !== this);
  }
}

export const createAudioPlayer = ({ uri }: { uri: string }) => new AudioPlayer(uri);
