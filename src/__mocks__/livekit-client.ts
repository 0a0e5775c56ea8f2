import { EventEmitter } from 'node:events';

type Track = { live: boolean; stop(): void };

/** Every room that was made, for a test to import, read and empty. */
export const rooms: Room[] = [];

/** Connects at once, to a room with nobody else in it. */
export class Room extends EventEmitter {
  state = 'disconnected';
  joined: { url: string; token: string } | null = null;
  tracks: Track[] = [];
  remoteParticipants = new Map<string, { identity: string }>();
  activeSpeakers: { identity: string }[] = [];
  localParticipant = {
    isMicrophoneEnabled: false,
    audioTrackPublications: new Map<string, Track>(),
    createTracks: async () => {
      const track: Track = { live: true, stop: () => void Object.assign(track, { live: false }) };
      this.tracks.push(track);
      return [track];
    },
    publishTrack: async (track: Track) => {
      this.localParticipant.audioTrackPublications.set('microphone', track);
      this.localParticipant.isMicrophoneEnabled = true;
      this.emit('localTrackPublished');
    },
    setMicrophoneEnabled: async (enabled: boolean) => {
      this.localParticipant.isMicrophoneEnabled = enabled;
      this.emit(enabled ? 'trackUnmuted' : 'trackMuted');
    },
  };

  constructor() {
    super();
    rooms.push(this);
  }
  async connect(url: string, token: string) {
    this.joined = { url, token };
    this.state = 'connected';
    this.emit('connectionStateChanged');
  }
  async disconnect() {
    this.state = 'disconnected';
    this.emit('connectionStateChanged');
  }
  /** A test lets somebody come in with this. */
  admit(identity: string) {
    this.remoteParticipants.set(identity, { identity });
    this.emit('participantConnected');
  }
  /** A test names those who speak with this. */
  hear(...identities: string[]) {
    this.activeSpeakers = identities.map((identity) => ({ identity }));
    this.emit('activeSpeakersChanged');
  }
}
