/** A picture as the camera or the photo library gives it: a file of the app's cache folder, at full quality. */
export type RawPhoto = {
  uri: string;
  width: number;
  height: number;
  fileName: string | null;
  mimeType: string | null;
  fileSize: number | null;
  exif: Record<string, unknown> | null;
};
