import { File } from 'expo-file-system';

/**
 * The file at an address that was put together from a folder and a plain name. "#" and "?" would end the path
 * there and cut the name short; a "%" that encodes nothing would make the address invalid.
 */
export const phoneFile = (uri: string): File => new File(fileAddress(uri));

/** Addresses of other kinds (a web page, another app's content) are whole already. */
export const fileAddress = (uri: string): string =>
  uri.startsWith('file:') ? uri.replace(/%(?![0-9a-f]{2})/gi, '%25').replace(/[?#]/g, encodeURIComponent) : uri;
