import { AndroidAudioTypePresets, AudioSession, registerGlobals } from '@livekit/react-native';
import { Room, type RoomOptions } from 'livekit-client';

let isSetUp = false;
let calls = 0;

function setUp(): void {
  if (isSetUp) return;
  // The library brings a `URL` of its own; the app's addresses must be read the same way before and after a call.
  const { URL, URLSearchParams } = globalThis;
  registerGlobals();
  Object.assign(globalThis, { URL, URLSearchParams });
  isSetUp = true;
}

/** A room that plays whatever the others say. The client is loaded with the first one. */
export async function createRoom(options: RoomOptions): Promise<Room> {
  setUp();
  return new Room(options);
}

/**
 * Puts the phone into its in-call mode until the returned function is called. Calls that overlap share the mode,
 * because Android's side ignores a start that closely follows a stop.
 */
export function holdCallAudio(): () => void {
  calls += 1;
  AudioSession.configureAudio({
    android: {
      preferredOutputList: ['bluetooth', 'headset', 'speaker', 'earpiece'],
      audioTypeOptions: AndroidAudioTypePresets.communication,
    },
  })
    .then(() => (calls > 0 ? AudioSession.startAudioSession() : undefined))
    .catch(() => {});
  return () => {
    calls -= 1;
    if (calls === 0) AudioSession.stopAudioSession().catch(() => {});
  };
}
