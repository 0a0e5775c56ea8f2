import type { PickedImage } from '@/media/picked';
import { processImage } from '@/platform/pictures/images';

/** The page turned a quarter turn clockwise, as a new file. */
export async function rotatePage(page: PickedImage): Promise<PickedImage> {
  return { ...page, ...(await processImage(page.uri, { rotate: 90, quality: 1 })) };
}
