import { Image } from 'expo-image';
import { fileAddress } from '../files/phoneFile';

type PictureSource = { uri: string; headers?: Record<string, string> } | null;

/** What the picture component loads; the phone's takes headers and files as they are. */
export function usePictureSource(
  uri: string,
  headers: Record<string, string> | undefined,
  _onError?: () => void,
): PictureSource {
  return { uri: fileAddress(uri), ...(headers && { headers }) };
}

/** Forgets every picture that was kept on the phone; some show an account's private papers. */
export async function forgetPictures(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
