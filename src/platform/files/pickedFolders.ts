import { cacheFolder } from './files';

/** Where the camera, the pickers and the scanner leave their files, and the pictures that are made of those. */
export const pickedFolders: string[] = [
  'ImagePicker',
  'documents',
  'ImageManipulator',
  // The scanner of Google's services.
  'mlkit_docscan_ui_client',
].map((name) => `${cacheFolder}${name}/`);
