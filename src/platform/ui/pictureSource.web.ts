/*
 * Turns a picture's address and headers into something the browser can load. A plain address
 * passes straight through; the others are fetched as a blob and shown from an object URL, with
 * null until that is ready.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { loadBlob } from '../files/cacheFile.web';

type PictureSource = { uri: string; headers?: Record<string, string> } | null;

/** A browser sends no headers with a picture and can't open the app's own files: both are fetched first. */
export function usePictureSource(
  uri: string,
  headers: Record<string, string> | undefined,
  onError?: () => void,
): PictureSource {
  const isFetched = uri.startsWith('file:') || Object.keys(headers ?? {}).length > 0;
  const [fetched, setFetched] = useState<{ of: string; uri: string } | null>(null);
  const fail = useEffectEvent(() => onError?.());
  // Compared as text, so that a new but equal headers object doesn't start the fetch again.
  const sent = JSON.stringify(headers ?? {});
  const wanted = `${uri} ${sent}`;
  useEffect(() => {
    if (!isFetched) return;
    let address: string | null = null;
    let isWanted = true;
    loadBlob(uri, JSON.parse(sent)).then(
      (blob) => {
        if (!isWanted) return;
        address = URL.createObjectURL(blob);
        setFetched({ of: wanted, uri: address });
      },
      () => {
        if (isWanted) fail();
      },
    );
    return () => {
      isWanted = false;
      if (address) URL.revokeObjectURL(address);
    };
  }, [uri, sent, wanted, isFetched]);
  if (!isFetched) return { uri };
  // After a change the state still holds the former picture, whose address is revoked: it counts
  // only while `of` matches.
  return fetched?.of === wanted ? { uri: fetched.uri } : null;
}

/** Nothing is kept beyond the page. */
export async function forgetPictures(): Promise<void> {}
