/*
 * Re-encodes and measures pictures in the browser. A stored picture is loaded as a blob, decoded
 * to a bitmap and drawn on a canvas of the target size; the encoded canvas then goes into the
 * cache under its own address. Measuring stops after the decoding.
 */
import { loadBlob, storeInCache } from '../files/cacheFile.web';
import { type ImageFile, type ImageWork, targetSize } from './imageSizes';

export async function processImage(uri: string, work: ImageWork): Promise<ImageFile> {
  // Decoding applies the picture's own orientation mark.
  const source = await createImageBitmap(await loadBlob(uri));
  const turn = work.rotate ?? 0;
  const sideways = turn % 180 !== 0;
  // The target is worked out from the turned sides: with a turn of 90 and a maxSide of 1000, a
  // 4000x3000 source counts as 3000x4000 and gets a 750x1000 canvas.
  const turned = sideways
    ? { width: source.height, height: source.width }
    : { width: source.width, height: source.height };
  const size = targetSize(turned, work) ?? turned;
  const canvas = document.createElement('canvas');
  canvas.width = size.width;
  canvas.height = size.height;
  const paper = canvas.getContext('2d');
  if (!paper) throw new Error('This browser has no canvas to draw on');
  const type = work.format === 'png' ? 'image/png' : 'image/jpeg';
  // JPEG has no transparency, so without a white ground see-through parts would turn black.
  if (type === 'image/jpeg') {
    paper.fillStyle = '#ffffff';
    paper.fillRect(0, 0, size.width, size.height);
  }
  paper.translate(size.width / 2, size.height / 2);
  paper.rotate((turn * Math.PI) / 180);
  // Drawing happens in the turned axes, so the sides swap back: the 750x1000 canvas takes a
  // 1000x750 drawing.
  const [width, height] = sideways ? [size.height, size.width] : [size.width, size.height];
  paper.drawImage(source, -width / 2, -height / 2, width, height);
  source.close();
  const encoded = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, work.quality));
  if (!encoded) throw new Error('The browser could not encode the picture');
  return { uri: await storeInCache(encoded), ...size };
}

export async function imageSize(uri: string): Promise<{ width: number; height: number }> {
  const picture = await createImageBitmap(await loadBlob(uri));
  const { width, height } = picture;
  picture.close();
  return { width, height };
}
