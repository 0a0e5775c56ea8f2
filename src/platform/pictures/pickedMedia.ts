/** A photo or a video, copied to the cache folder: move it to keep it. */
export type PickedMedia = {
  type: 'image' | 'video';
  uri: string;
  width: number | null;
  height: number | null;
  durationMs: number | null;
};
