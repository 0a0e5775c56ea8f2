import { useEffect } from 'react';
import { hasSpeech, isSpeaking, listVoices, say, silence } from '@/platform/audio/speech';
import { pickVoice } from './pickVoice';

const TAGS = new Map([
  ['uk', 'uk-UA'],
  ['ru', 'ru-RU'],
  ['es', 'es-US'],
]);
const ENGLISH = 'en-US';

let isPresent: boolean | undefined;
const voices = new Map<string, Promise<string | null>>();
/** Counts the requests and the stops: a request speaks only while it is the latest. */
let latest = 0;

/** Speech is an extra: the learner is told of none of its failures. */
async function quietly<Result>(work: () => Promise<Result>): Promise<Result | null> {
  try {
    return await work();
  } catch {
    return null;
  }
}

export function canSpeak(): boolean {
  try {
    isPresent ??= hasSpeech();
  } catch {
    isPresent = false;
  }
  return isPresent;
}

function voiceFor(tag: string): Promise<string | null> {
  const voice = voices.get(tag) ?? quietly(async () => pickVoice(await listVoices(), tag));
  voices.set(tag, voice);
  return voice;
}

/** Cuts off what is being said, and speaks in the background. */
export function speak(text: string | null | undefined, { lang = 'en', slow = false } = {}): void {
  if (!canSpeak() || !text) return;
  latest += 1;
  const request = latest;
  void quietly(async () => {
    if ((await quietly(isSpeaking)) && request === latest) await quietly(silence);
    const language = TAGS.get(lang) ?? ENGLISH;
    const voice = await voiceFor(language);
    if (request === latest) say(text, { language, voice, rate: slow ? 0.5 : 0.95 });
  });
}

export function stopSpeaking(): void {
  latest += 1;
  if (canSpeak()) void quietly(silence);
}

export function useSilenceOnLeaving(): void {
  useEffect(() => stopSpeaking, []);
}
