import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type Call, joinVoiceRoom, NOT_CONNECTED } from '@/platform/audio/voiceRoom';
import type { RouletteVoice } from './api';

const CallContext = createContext({ ...NOT_CONNECTED, toggleMute: () => {} });

/** For the widgets inside a `VoiceRoom`. */
export const useCallState = () => use(CallContext);

/** Holds one call for as long as it is shown. It keeps its first token: another room needs another `key`. */
export function VoiceRoom({ voice, children }: { voice: RouletteVoice; children: ReactNode }) {
  const [first] = useState(voice);
  const [state, setState] = useState(NOT_CONNECTED);
  const call = useRef<Call>(null);
  useEffect(() => {
    const joined = joinVoiceRoom(first, setState);
    call.current = joined;
    return () => joined.leave();
  }, [first]);
  return <CallContext value={{ ...state, toggleMute: () => call.current?.toggleMute() }}>{children}</CallContext>;
}
