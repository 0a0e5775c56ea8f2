import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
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

export function Picture({ uri, headers, fit = 'cover', fadeMs, onError, accessibilityLabel, ...image }: PictureProps) {
  const source = usePictureSource(uri, headers, onError);
  return (
    <Image
      {...image}
      source={source}
      contentFit={fit}
      // The phone would go on showing its decoded copy after the file at the address has been replaced.
      cachePolicy={uri.startsWith('file:') ? 'none' : 'disk'}
      transition={fadeMs ?? null}
      onError={() => onError?.()}
      {...(accessibilityLabel === undefined ? {} : { accessible: true, accessibilityLabel })}
    />
  );
}
