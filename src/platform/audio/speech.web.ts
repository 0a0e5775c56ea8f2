/*
 * Lists voices and speaks text through the browser's speech synthesis, and also notes each spoken
 * text and each stop on the simulator. The identifier that `listVoices` hands out is the
 * `voiceURI` by which `say` finds the voice again.
 */
import { simulator } from '../simulator.web';
import { withTimeLimit } from '../timeLimit';
import type { Manner, Voice } from './audioTypes';

/** A browser loads its voices when first asked, and one without any may never say so. */
const VOICES_MS = 1000;

export const hasSpeech = (): boolean => 'speechSynthesis' in window;

export async function listVoices(): Promise<Voice[]> {
  if (speechSynthesis.getVoices().length === 0) {
    const loaded = new Promise((resolve) => speechSynthesis.addEventListener('voiceschanged', resolve, { once: true }));
    await withTimeLimit(loaded, VOICES_MS);
  }
  return speechSynthesis
    .getVoices()
    .map(({ voiceURI, name, lang }) => ({ identifier: voiceURI, name, language: lang, quality: 'Default' }));
}

/**
 * `speaking` alone would miss text that is queued but has not begun.
 */
export const isSpeaking = async (): Promise<boolean> => speechSynthesis.speaking || speechSynthesis.pending;

export function say(text: string, manner: Manner): void {
  simulator.spoken.push({ text, ...manner });
  const utterance = new SpeechSynthesisUtterance(text);
  utterance.lang = manner.language;
  utterance.rate = manner.rate;
  // With no voice wanted, or one that isn't in the list, null leaves the browser to choose by
  // `lang`.
  utterance.voice = speechSynthesis.getVoices().find(({ voiceURI }) => voiceURI === manner.voice) ?? null;
  speechSynthesis.speak(utterance);
}

export async function silence(): Promise<void> {
  simulator.speechStops += 1;
  speechSynthesis.cancel();
}
