import { cacheFolder } from './files.web';

/** Where `storeInCache` puts what was photographed, picked or scanned, and where videos lie. */
export const pickedFolders: string[] = [`${cacheFolder}picked/`, `${cacheFolder}videos/`];
