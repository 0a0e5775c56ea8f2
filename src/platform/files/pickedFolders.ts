import { cacheFolder } from './files';

/** Where the camera, the pickers, the scanner and the recorder leave their files, and what is made of those. */
export const pickedFolders: string[] = [
  'ImagePicker',
  'ImageManipulator',
  'Audio',
  'Print',
  'documents',
  'videos',
  // The scanner of Google's services.
  'mlkit_docscan_ui_client',
].map((name) => `${cacheFolder}${name}/`);
