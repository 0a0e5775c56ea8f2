import { holdUnsavedWork } from '@/core/api/heldWork';
import { parseJson } from '@/core/api/json';
import { whenOver } from '@/core/api/signIn';
import { onHandOver } from '@/core/session/ownWork';
import { pendingPhotos } from '@/platform/pictures/camera';
import type { RawPhoto } from '@/platform/pictures/photo';
import { forgetText, keep, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';

/**
 * On a small phone the camera can end the app. The picture then waits for the next start, which asks for it here and
 * keeps it for the form that wanted it, together with what was typed into that form. Both stay on disk, through any
 * number of starts, until that form opens. `useCameraDraft` does all this for a form.
 */
const ASKING_KEY = 'tarvelo.photos_for';
const RECOVERED_KEY = 'tarvelo.recovered_drafts';

type Asking = { form: string; draft: unknown };
type Recovered = Asking & { photos: RawPhoto[] };

/** The form that has opened the camera or a picker, and when. */
let asked: { form: string; askedAt: number } | null = null;
let recovered: Recovered[] = [];
let recovering = Promise.resolve();
let releaseHold = () => {};

/**
 * Runs the camera or a picker for a form, and keeps in mind for which one and what the form held: until the answer, or
 * the end of the sign-in, after which none comes.
 */
export async function askForPhotos<Answer>(asking: Asking, open: () => Promise<Answer>): Promise<Answer> {
  asked = { form: asking.form, askedAt: Date.now() };
  updateAskingDraft(asking);
  const answer = open();
  await whenOver(answer);
  asked = null;
  forgetText(ASKING_KEY);
  return answer;
}

/** What a form holds can change behind the camera: its recovered draft may come only after the camera has opened. */
export function updateAskingDraft(asking: Asking): void {
  if (asking.form === asked?.form) keep(ASKING_KEY, { ...asked, draft: asking.draft });
}

/** Called once, by the start. It must not throw, or the app wouldn't open. */
export function recoverPhotos(): void {
  asked = null;
  try {
    readRecovered();
  } catch {
    // The next start finds what this one can't read.
    return;
  }
  const asking = readKept<Asking & { askedAt: number }>(ASKING_KEY);
  if (typeof asking?.form !== 'string') return;
  const found: Recovered = { form: asking.form, draft: asking.draft, photos: [] };
  setRecovered([...recovered.filter(({ form }) => form !== found.form), found]);
  forgetText(ASKING_KEY);
  const release = holdUnsavedWork();
  recovering = pendingPhotos(asking.askedAt).then((photos) => {
    setRecovered(recovered.map((entry) => (entry.form === found.form ? { ...found, photos } : entry)));
    release();
  });
}

/** Leaves a draft for another form, which finds it as if the app had ended there. */
export function leaveDraftFor(form: string, draft: unknown): void {
  setRecovered([{ form, draft, photos: [] }, ...recovered]);
}

/** What this form held when the app was ended, and the photos that came meanwhile; handed out once. */
export async function takeRecovered(form: string): Promise<{ draft: unknown; photos: RawPhoto[] } | null> {
  await recovering;
  const found = recovered.find((entry) => entry.form === form);
  if (!found) return null;
  setRecovered(recovered.filter((entry) => entry !== found));
  return { draft: found.draft, photos: found.photos };
}

function readRecovered(): void {
  // Not `readKept`: a list that can't be read must not count as empty, or the next write would delete it.
  const stored = parseJson(kv.get(RECOVERED_KEY) ?? '');
  recovered = Array.isArray(stored) ? stored.filter(Boolean) : [];
  releaseHold();
}

function setRecovered(entries: Recovered[]): void {
  recovered = entries;
  releaseHold();
  if (entries.length === 0) forgetText(RECOVERED_KEY);
  // On a full phone they live in memory only, and starting anew would lose them.
  else if (!keep(RECOVERED_KEY, entries)) releaseHold = holdUnsavedWork();
}

onHandOver(readRecovered);
