import type { Voice } from '@/platform/audio/audioTypes';

/** System voices by name: those made for fun, and those that sound most like a person. */
const NOVELTY =
  /albert|bad news|bahh|bells|boing|bubbles|cellos|deranged|good news|hysterical|jester|organ|superstar|trinoids|whisper|wobble|zarvox|fred|junior|ralph|kathy|grandma|grandpa|eddy|flo|reed|rocko|sandy|shelley/i;
const PREFERRED = /ava|zoe|evan|nathan|allison|susan|samantha|tom|aaron|nicky|joelle|noelle|serena/i;

const OUT = -1;

function scoreOf({ identifier = '', name = '', language, quality }: Partial<Voice>, wanted: string): number {
  const id = `${identifier} ${name}`.toLowerCase();
  const tag = (language ?? '').toLowerCase().replace('_', '-');
  if (!tag.startsWith(wanted.slice(0, 2)) || NOVELTY.test(name) || /not-?installed/.test(id)) return OUT;
  let score = tag === wanted ? 10 : 5;
  if (id.includes('premium')) score += 40;
  else if (quality === 'Enhanced' || id.includes('enhanced')) score += 25;
  if (id.includes('network')) score += 20;
  if (PREFERRED.test(name)) score += 8;
  return score;
}

/** The most natural voice for a language tag; of equals, the one listed first. */
export function pickVoice(voices: Voice[], tag: string): string | null {
  let best: { identifier: string | null; score: number } = { identifier: null, score: OUT };
  for (const voice of voices) {
    const score = scoreOf(voice, tag.toLowerCase());
    if (score > best.score) best = { identifier: voice.identifier, score };
  }
  return best.identifier;
}
