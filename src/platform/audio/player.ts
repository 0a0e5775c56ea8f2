import { createAudioPlayer } from 'expo-audio';
import { fileAddress } from '../files/phoneFile';
import type { Playback, Player } from './audioTypes';

/** A file that is missing or broken just never plays. */
export function openPlayer(uri: string, onChange: (playback: Playback) => void): Player {
  const player = createAudioPlayer({ uri: fileAddress(uri) }, { updateInterval: 250 });
  const updates = player.addListener('playbackStatusUpdate', ({ playing, duration, currentTime }) =>
    onChange({ playing, duration, position: currentTime }),
  );
  return {
    play: () => player.play(),
    pause: () => player.pause(),
    seekTo: (seconds) => player.seekTo(seconds),
    close() {
      updates.remove();
      // Pausing gives the sound back to other apps, `remove` takes it off the library's list, `release` frees it.
      player.pause();
      player.remove();
      player.release();
    },
  };
}
