import type { PlaceFields } from './reverseGeocode';

/** Where and when a picture was taken. What could not be found out is absent. */
export type CaptureContext = PlaceFields & {
  /** In degrees, south negative; never without `lng`. */
  lat?: number;
  /** In degrees, west negative. */
  lng?: number;
  accuracyM?: number;
  /** The local time with its distance from UTC: "2024-05-01T14:03:09-05:00". */
  capturedAt?: string;
  captureSource: 'camera' | 'gallery';
};

/** An image that was chosen, taken or scanned. Scanned pages come without a size. */
export type PickedImage = {
  uri: string;
  width?: number;
  height?: number;
  fileName?: string;
  capture?: Capture;
};

/**
 * Where and when an image was taken. Finding the place and its address takes up to 18 seconds, for which nobody has to
 * wait who only wants the image.
 */
export type Capture = {
  /** What is known so far, from the beginning: the app may end before the rest is there. */
  known: CaptureContext;
  /** All of it. Never rejects. */
  ready: Promise<CaptureContext>;
};

export function captureOf(known: CaptureContext, ready = Promise.resolve(known)): Capture {
  const capture: Capture = { known, ready };
  void ready.then((all) => {
    capture.known = all;
  });
  return capture;
}

/** A file from the document picker, under the name that the user knows it by. */
export type PickedFile = {
  uri: string;
  name: string;
  mimeType: string;
  /** In bytes; absent when the picker doesn't know. */
  size?: number;
};

/** Null when the pages of a PDF were not counted. */
export type UploaderFile = PickedFile & { pageCount?: number | null };

export type PickResult = {
  /** False only when the user refused the permission. */
  granted: boolean;
  assets: PickedImage[];
};
