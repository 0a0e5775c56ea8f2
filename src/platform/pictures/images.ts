import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { fileAddress } from '../files/phoneFile';
import { wholeFile } from '../files/wholeFile';
import { type ImageFile, type ImageWork, targetSize } from './imageSizes';

/** Turns, resizes and re-encodes a picture into a new file of the cache folder; rejects when it can't be read. */
export async function processImage(uri: string, work: ImageWork): Promise<ImageFile> {
  const reading = ImageManipulator.manipulate(fileAddress(uri));
  if (work.rotate) reading.rotate(work.rotate);
  let picture = await reading.renderAsync();
  try {
    const size = targetSize(picture, work);
    if (size) {
      const full = picture;
      picture = await ImageManipulator.manipulate(full).resize(size).renderAsync();
      full.release();
    }
    const format = work.format === 'png' ? SaveFormat.PNG : SaveFormat.JPEG;
    const { uri: saved, width, height } = await picture.saveAsync({ compress: work.quality, format });
    return { uri: wholeFile(saved), width, height };
  } finally {
    // A camera picture takes some 50 MB of memory until it is let go.
    picture.release();
  }
}

/** The size as the picture is seen, its orientation mark applied. */
export async function imageSize(uri: string): Promise<{ width: number; height: number }> {
  const picture = await ImageManipulator.manipulate(fileAddress(uri)).renderAsync();
  const { width, height } = picture;
  picture.release();
  return { width, height };
}
