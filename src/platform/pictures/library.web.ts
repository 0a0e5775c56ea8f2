/*
 * Stands in for the photo library in a browser: the simulator decides about access, and a file
 * chooser supplies the pictures.
 */
import { chooseFiles } from '../files/fileInput.web';
import { simulator } from '../simulator.web';
import { photosFromFiles } from './filePhotos.web';
import type { RawPhoto } from './photo';

export async function askLibraryAccess(): Promise<boolean> {
  return simulator.libraryAllowed;
}

export async function pickImages(options: { multiple: boolean; limit?: number }): Promise<RawPhoto[] | null> {
  const files = await chooseFiles({ accept: 'image/*', multiple: options.multiple });
  // A limit of 0 or none keeps every file; null from the chooser is passed on.
  return files && photosFromFiles(files.slice(0, options.limit || files.length));
}
