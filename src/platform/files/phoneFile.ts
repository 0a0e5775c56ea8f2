import { File } from 'expo-file-system';

/**
 * The file at an address that was put together from a folder and a plain name. "#" and "?" would end the path
 * there and cut the name short. Android refuses an address with a "%" that encodes nothing, or with brackets and the
 * like, which the file library leaves as they are.
 */
export const phoneFile = (uri: string): File => new File(fileAddress(uri));

/** Addresses of other kinds (a web page, another app's content) are whole already. */
export const fileAddress = (uri: string): string =>
  uri.startsWith('file:')
    ? uri.replace(/%(?![0-9a-f]{2})/gi, '%25').replace(/[?#[\]{}^`|\\]/g, encodeURIComponent)
    : uri;
