import { Image, type ImageStyle } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp } from 'react-native';
import { createListeners } from '../listeners';
import { usePictureSource } from './pictureSource';

type PictureProps = {
  /** An address, or a file on the phone. */
  uri: string;
  /** For a protected address; the caller makes sure that they go to the right server only. */
  headers?: Record<string, string>;
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  /** Fades in over this time. */
  fadeMs?: number;
  blurRadius?: number;
  /** In a list that reuses its rows: when it changes, the old picture goes before the new one has loaded. */
  recyclingKey?: string;
  onError?: () => void;
  accessibilityLabel?: string;
  testID?: string;
};

/** Tells the pictures that could not be loaded of another chance: the one at an address, or all. */
const chances = createListeners<[uri?: string]>();

/** For a screen that is read again. */
export const reloadFailedPictures = (): void => chances.notify();

/** One that could not be loaded is also asked for again when the same picture has loaded elsewhere, as in a viewer. */
export function Picture(picture: PictureProps) {
  // The phone's view never asks twice for the same address: only a new one does.
  const [tries, setTries] = useState(0);
  return <Attempt key={tries} {...picture} onChance={() => setTries(tries + 1)} />;
}

function Attempt({
  uri,
  headers,
  fit = 'cover',
  fadeMs,
  onError,
  onChance,
  accessibilityLabel,
  ...image
}: PictureProps & { onChance: () => void }) {
  const [failed, setFailed] = useState<string | null>(null);
  const fail = () => {
    setFailed(uri);
    onError?.();
  };
  const source = usePictureSource(uri, headers, fail);
  const tryAgain = useEffectEvent(onChance);
  useEffect(() => {
    if (failed === uri) return chances.subscribe((loaded = uri) => loaded === uri && tryAgain());
  }, [failed, uri]);
  return (
    <Image
      {...image}
      source={source}
      contentFit={fit}
      // The phone would go on showing its decoded copy after the file at the address has been replaced.
      cachePolicy={uri.startsWith('file:') ? 'none' : 'disk'}
      transition={fadeMs ?? null}
      onLoad={() => chances.notify(uri)}
      onError={fail}
      {...(accessibilityLabel === undefined ? {} : { accessible: true, accessibilityLabel })}
    />
  );
}
