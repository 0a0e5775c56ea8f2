import type { LocalTrack, Room } from 'livekit-client';
import { createRoom, holdCallAudio } from './callClient';
import { askMicrophoneAccess } from './microphone';

/** The partner is the first other participant. */
export type CallState = { connected: boolean; partnerInRoom: boolean; partnerSpeaking: boolean; muted: boolean };

export type Call = {
  /** Does nothing before the room is connected. Asks again for a microphone that was refused. */
  toggleMute(): void;
  /** Ends the connection and gives the microphone back, at whatever step the joining is. */
  leave(): void;
};

export const NOT_CONNECTED: CallState = { connected: false, partnerInRoom: false, partnerSpeaking: false, muted: true };

const CHANGES = [
  'connectionStateChanged',
  'participantConnected',
  'participantDisconnected',
  'activeSpeakersChanged',
  'localTrackPublished',
  'localTrackUnpublished',
  'trackMuted',
  'trackUnmuted',
] as const;

function stateOf(room: Room): CallState {
  const [partner] = room.remoteParticipants.values();
  return {
    connected: room.state === 'connected',
    partnerInRoom: partner !== undefined,
    partnerSpeaking: room.activeSpeakers.some(({ identity }) => identity === partner?.identity),
    muted: !room.localParticipant.isMicrophoneEnabled,
  };
}

/** Joins with the microphone on and no video. Failures are not reported: the state stays not connected, or muted. */
export function joinVoiceRoom(
  { url, token }: { url: string; token: string },
  onChange: (state: CallState) => void,
): Call {
  const releaseAudio = holdCallAudio();
  let room: Room | undefined;
  let microphone: LocalTrack | undefined;
  let isSwitching = false;
  let hasLeft = false;

  // The track is made here and not by the client, which would leave it open when the call ends meanwhile.
  async function openMicrophone({ localParticipant }: Room): Promise<void> {
    if (!(await askMicrophoneAccess()) || hasLeft) return;
    [microphone] = await localParticipant.createTracks({ audio: true, video: false });
    if (hasLeft) microphone?.stop();
    else if (microphone) await localParticipant.publishTrack(microphone).catch(() => microphone?.stop());
  }

  async function switchMicrophone(): Promise<void> {
    if (hasLeft || isSwitching || room?.state !== 'connected') return;
    isSwitching = true;
    const me = room.localParticipant;
    const isPublished = me.audioTrackPublications.size > 0;
    await (isPublished ? me.setMicrophoneEnabled(!me.isMicrophoneEnabled) : openMicrophone(room)).catch(() => {});
    isSwitching = false;
  }

  async function join(): Promise<void> {
    // One connection for each direction is what servers of every version speak.
    const made = await createRoom({ singlePeerConnection: false });
    if (hasLeft) return;
    room = made;
    const report = () => {
      if (!hasLeft) onChange(stateOf(made));
    };
    for (const change of CHANGES) made.on(change, report);
    await made.connect(url, token);
    await switchMicrophone();
  }

  join().catch(() => {});
  return {
    toggleMute: () => void switchMicrophone(),
    leave() {
      if (hasLeft) return;
      hasLeft = true;
      microphone?.stop();
      Promise.resolve(room?.disconnect()).then(releaseAudio, releaseAudio);
    },
  };
}
