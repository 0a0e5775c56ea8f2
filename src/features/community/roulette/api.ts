import { apiFetch } from '@/core/api/client';
import { fetchBare } from '@/core/api/records';

export type RoulettePartner = {
  user_ulid: string;
  display_name: string;
  avatar_url: string | null;
  level?: number | null;
  /** Two letters. */
  state: string | null;
};

export type RouletteVoice = { url: string; token: string; room: string };

/** Where the user stands in the voice chat, as the server sees it. "ended": the partner has hung up. */
export type RouletteState = {
  status: 'idle' | 'waiting' | 'chatting' | 'ended';
  session: { ulid: string; started_at: string | null; ended_at: string | null; partner: RoulettePartner } | null;
  voice: RouletteVoice | null;
  voice_available: boolean;
  /** The others who are waiting. */
  waiting_count?: number;
  online_count: number;
  poll_ms?: number;
};

const ROULETTE = '/api/v1/community/roulette';

/** No request names the partner: the server applies it to the user's current pairing. */
const act = (action: string, repeatKey?: string) =>
  fetchBare<RouletteState>(`${ROULETTE}/${action}`, ({ status }) => status, {
    method: 'POST',
    repeatKey,
    // A failure needn't say that it may have arrived: the screen asks every other second where the user stands.
    again: 'read',
  });

export const fetchRoulette = (signal?: AbortSignal) =>
  fetchBare<RouletteState>(ROULETTE, ({ status }) => status, { signal });
export const joinRoulette = () => act('join');
export const nextRoulette = () => act('next');
export const leaveRoulette = () => act('leave');
export const blockRoulettePartner = (repeatKey: string) => act('block', repeatKey);
export const reportRoulettePartner = (reason?: string) => apiFetch(`${ROULETTE}/report`, { json: { reason } });
