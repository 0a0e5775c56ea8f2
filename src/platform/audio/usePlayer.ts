import { useEffect, useRef, useState } from 'react';
import type { Playback, Player } from './audioTypes';
import { openPlayer } from './player';

const UNPLAYED: Playback = { playing: false, duration: 0, position: 0 };

/** The player that was started last: it gives way to the next one. */
let latest: Player | null = null;

/**
 * Plays a sound file for as long as the component shows that file. The player is made at the first `play`: on
 * Android each one has a thread and a media session, too much for every row of a list.
 */
export function usePlayer(uri: string): Playback & Omit<Player, 'close'> {
  const opened = useRef<{ uri: string; player: Player } | null>(null);
  const [heard, setHeard] = useState<{ uri: string; playback: Playback } | null>(null);
  useEffect(
    () => () => {
      if (opened.current?.uri !== uri) return;
      if (latest === opened.current.player) latest = null;
      opened.current.player.close();
      opened.current = null;
      setHeard(null);
    },
    [uri],
  );
  return {
    ...(heard?.uri === uri ? heard.playback : UNPLAYED),
    play() {
      if (!opened.current) opened.current = { uri, player: openPlayer(uri, (playback) => setHeard({ uri, playback })) };
      if (latest !== opened.current.player) latest?.pause();
      latest = opened.current.player;
      latest.play();
    },
    pause: () => opened.current?.player.pause(),
    seekTo: async (seconds) => opened.current?.player.seekTo(seconds),
  };
}
