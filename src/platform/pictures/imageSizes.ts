export type ImageWork = {
  /** Brings the longer side down to this many pixels; a smaller picture keeps its size. */
  maxSide?: number;
  /** A wanted width or height, reached also by enlarging; the other side follows. */
  width?: number;
  height?: number;
  /** Clockwise, in degrees, before any resizing. */
  rotate?: 0 | 90 | 180 | 270;
  /** From 0 to 1. */
  quality: number;
  format?: 'jpeg' | 'png';
};

export type ImageFile = { uri: string; width: number; height: number };

type Size = { width: number; height: number };

/** The size that a picture of the given size (already turned) gets, or null when it keeps its own. */
export function targetSize(size: Size, work: Pick<ImageWork, 'maxSide' | 'width' | 'height'>): Size | null {
  const { maxSide, width, height } = work;
  let scale = 1;
  if (width && height) return { width, height };
  if (width) scale = width / size.width;
  else if (height) scale = height / size.height;
  else if (maxSide) scale = Math.min(1, maxSide / Math.max(size.width, size.height));
  if (scale === 1) return null;
  return { width: Math.max(1, Math.round(size.width * scale)), height: Math.max(1, Math.round(size.height * scale)) };
}
