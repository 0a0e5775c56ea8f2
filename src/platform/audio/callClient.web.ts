import type { Room, RoomOptions } from 'livekit-client';

export async function createRoom(options: RoomOptions): Promise<Room> {
  // A file of its own, fetched with the first call.
  const client = await import('livekit-client');
  return new client.Room(options).on('trackSubscribed', (track) => {
    if (track.kind === 'audio') track.attach();
  });
}

/** A browser chooses the loudspeaker by itself. */
export function holdCallAudio(): () => void {
  return () => {};
}
