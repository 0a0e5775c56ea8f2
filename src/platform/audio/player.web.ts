/*
 * Plays a sound file through a browser audio element and reports its state on each listed media
 * event. The file loads in the background, and play, pause and seek wait for that load, so they
 * can be called at once. One abort signal marks the player as closed.
 */
import { loadBlob } from '../files/cacheFile.web';
import type { Playback, Player } from './audioTypes';

const EVENTS = ['play', 'pause', 'ended', 'error', 'timeupdate', 'durationchange'];

export function openPlayer(uri: string, onChange: (playback: Playback) => void): Player {
  const audio = new Audio();
  const open = new AbortController();
  const report = () =>
    onChange({
      playing: !audio.paused && !audio.ended && !audio.error,
      duration: Number.isFinite(audio.duration) ? audio.duration : 0,
      position: audio.currentTime,
    });
  for (const event of EVENTS) audio.addEventListener(event, report, { signal: open.signal });

  // A browser can't open the app's own files by their address.
  const loaded = loadBlob(uri).then((sound) => {
    if (!open.signal.aborted) audio.src = URL.createObjectURL(sound);
  });
  // A failed load or a refused `play` ends here quietly, so `seekTo` resolves even when nothing
  // moved.
  const whenLoaded = (action: () => Promise<void> | void): Promise<void> =>
    loaded.then(() => (open.signal.aborted ? undefined : action())).catch(() => {});
  void whenLoaded(report);

  return {
    play: () => void whenLoaded(() => audio.play()),
    pause: () => void whenLoaded(() => audio.pause()),
    seekTo: (seconds) =>
      whenLoaded(() => {
        audio.currentTime = seconds;
      }),
    close() {
      // Aborting first drops the listeners, so the pause below reports nothing, and a load that
      // ends later sets no source.
      open.abort();
      audio.pause();
      URL.revokeObjectURL(audio.src);
    },
  };
}
