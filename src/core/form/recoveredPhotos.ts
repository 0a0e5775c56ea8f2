import { registerAccountData } from '@/core/session/accountData';
import { pendingPhotos } from '@/platform/pictures/camera';
import type { RawPhoto } from '@/platform/pictures/photo';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import { holdUnsavedWork } from './unsavedWork';

/**
 * On a small phone the camera can end the app. The picture then waits for the next start, which asks for it here and
 * keeps it for the form that wanted it, together with what was typed into that form. `useCameraDraft` does both for a
 * form.
 */
const FORM_KEY = 'tarvelo.photos_for';

type Asking = { form: string; draft: unknown };
type Recovered = Asking & { photos: Promise<RawPhoto[]>; release: () => void };

let recovered: Recovered | null = null;

/** Runs the camera or a picker for a form, and keeps in mind for which one and what the form held. */
export async function askForPhotos<Answer>({ form, draft }: Asking, open: () => Promise<Answer>): Promise<Answer> {
  keepText(FORM_KEY, JSON.stringify({ form, draft }));
  try {
    return await open();
  } finally {
    kv.remove(FORM_KEY);
  }
}

/** Called once, by the start. */
export function recoverPhotos(): void {
  const asking = kv.get(FORM_KEY);
  if (!asking) return;
  kv.remove(FORM_KEY);
  recovered = { ...JSON.parse(asking), photos: pendingPhotos(), release: holdUnsavedWork() };
}

/** What this form held when the app was ended, and the photos that came meanwhile; handed out once. */
export async function takeRecovered(form: string): Promise<{ draft: unknown; photos: RawPhoto[] } | null> {
  if (recovered?.form !== form) return null;
  const { draft, photos } = recovered;
  forget();
  return { draft, photos: await photos };
}

function forget(): void {
  recovered?.release();
  recovered = null;
}

registerAccountData('recovered photos', forget, 'sign-out');
