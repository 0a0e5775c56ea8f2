import { cacheFolder } from './files.web';

/** Where `storeInCache` puts what was photographed, picked or scanned. */
export const pickedFolders: string[] = [`${cacheFolder}picked/`];
