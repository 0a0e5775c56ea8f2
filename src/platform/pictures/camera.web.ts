/*
 * Takes photos in a browser through a file input that asks for the rear camera, while the
 * simulator says whether the camera is allowed.
 */
import { chooseFiles } from '../files/fileInput.web';
import { simulator } from '../simulator.web';
import { photoFromFile } from './filePhotos.web';
import type { RawPhoto } from './photo';

export async function askCameraAccess(): Promise<boolean> {
  return simulator.cameraAllowed;
}

export async function takePhoto(): Promise<RawPhoto | null> {
  const files = await chooseFiles({ accept: 'image/*', capture: 'environment' });
  // Null, as on the phone, when no file was chosen.
  const file = files?.[0];
  return file ? photoFromFile(file) : null;
}

/** The browser keeps the page while it chooses a file. */
export async function pendingPhotos(_askedAt: number): Promise<RawPhoto[]> {
  return [];
}
